import { assembleDataForPower } from './charts';

test('a day has only its own points, however far away the others are', () => {
  const [zeroClock, nextZeroClock] = [1_782_079_200, 1_782_165_600];
  const times = [-1, zeroClock - 60, zeroClock + 3600, nextZeroClock, nextZeroClock + 60, 1e21];
  const points = times.map((dateTime, seq) => ({ dateTime, generationPower: 500, seq }));
  const day = assembleDataForPower(points, [], { zeroClock, nextZeroClock });
  expect(day.chartData['generationPower']?.datas.map(({ x }) => x)).toEqual([3600, 86_400]);
  expect(day.sequenceDataList.map(({ seqId }) => seqId)).toEqual([2, 3]);
});

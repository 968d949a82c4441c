import { createReadLock } from './readLock';

test('a label in view at the start triggers one action, and another one after it was away', async () => {
  let time = 0;
  const lock = createReadLock(() => time);
  const reads: string[] = [];
  let finish = () => {};
  const act = (text: string) => () => {
    reads.push(text);
    return new Promise<boolean>((resolve) => {
      finish = () => resolve(true);
    });
  };
  const see = (text: string, at: number) => {
    time = at;
    return lock.read(text, act(text));
  };

  const first = see('A', 1000);
  await see('A', 1200);
  await see('B', 1300);
  expect(reads).toEqual(['A']);
  // The label was out of sight while people read why it was refused.
  time = 9000;
  finish();
  await first;

  // Still in sight after the refusal.
  await see('A', 10_000);
  await see('A', 12_000);
  // It is not read again after a photo either, for which people have left the camera.
  const photo = lock.run(act('photo'));
  time = 20_000;
  finish();
  await photo;
  await see('A', 20_500);
  expect(reads).toEqual(['A', 'photo']);
  void see('A', 24_000);
  expect(reads).toEqual(['A', 'photo', 'A']);
});

test('a label whose action led to nothing is read again if people keep aiming at it', async () => {
  let time = 0;
  const lock = createReadLock(() => time);
  const giveUp = jest.fn(async () => false);
  for (time = 1000; time < 8000; time += 200) await lock.read('A', giveUp);
  expect(giveUp).toHaveBeenCalledTimes(3);
  // While something covers the camera, people are not aiming.
  for (; time < 20_000; time += 200) lock.hold('A');
  await lock.read('A', giveUp);
  expect(giveUp).toHaveBeenCalledTimes(3);
});

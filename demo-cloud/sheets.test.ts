import sharp from 'sharp';
import { drawSheet } from './sheets';
import { readDrawing } from './world/drawings';

test('finds each label on a photo in its field, and nothing on a photo without the marks', async () => {
  const sheet = await drawSheet(['340101000', null, '340102000', ...Array(44).fill(null), '340103000']);
  const photo = await sharp(sheet).rotate(4, { background: '#654' }).jpeg().toBuffer();
  const labels = await readDrawing(photo);
  expect(labels?.sort((a, b) => Number(a.sn) - Number(b.sn))).toEqual([
    { sn: '340101000', column: 0, row: 0 },
    { sn: '340102000', column: 2, row: 0 },
    { sn: '340103000', column: 7, row: 5 },
  ]);
  expect(
    await readDrawing(await sharp(sheet).extract({ left: 0, top: 0, width: 1200, height: 1130 }).toBuffer()),
  ).toBeNull();
});

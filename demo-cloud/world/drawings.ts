import { readFileSync } from 'node:fs';
import { prepareZXingModule, type ReadResult, readBarcodes } from 'zxing-wasm/reader';
import { state } from '../state';
import { giveId } from './roofPlans';

/** The sheet for the labels of optimizers, arranged like the panels. Measures are those of its picture. */
export const SHEET = {
  width: 1600,
  height: 1130,
  columns: 8,
  rows: 6,
  /** Upper left corner of the grid, and the size of a field. */
  grid: { x: 160, y: 150, width: 160, height: 150 },
  /** Centres of the codes that mark the sheet in a photo. */
  marks: { A1: [80, 80], A2: [1520, 80], A3: [80, 1050], A4: [1520, 1050] },
} as const;

export interface Label {
  sn: string;
  /** From 0. */
  column: number;
  row: number;
}

interface Drawing {
  houseId: string;
  labels: Label[];
}
const drawings = state(() => new Map<string, Drawing>());

export const findDrawing = (id: string): Drawing | undefined => drawings.current.get(id);
export function keepDrawing(drawing: Drawing): number {
  const id = giveId();
  drawings.current.set(String(id), drawing);
  return id;
}

const middle = ({ position: { topLeft: a, bottomRight: b } }: ReadResult) => ({
  x: (a.x + b.x) / 2,
  y: (a.y + b.y) / 2,
});

let isReady = false;
function prepare() {
  if (isReady) return;
  const { buffer } = new Uint8Array(readFileSync(require.resolve('zxing-wasm/reader/zxing_reader.wasm')));
  prepareZXingModule({ overrides: { wasmBinary: buffer } });
  isReady = true;
}

/** Finds the labels on a photographed drawing. Returns null unless the photo shows all four marks. */
export async function readDrawing(photo: Buffer): Promise<Label[] | null> {
  prepare();
  const codes = await readBarcodes(new Uint8Array(photo), { formats: ['QRCode'], maxNumberOfSymbols: 60 });
  const findMark = (name: string) => codes.find(({ text }) => text === name);
  const [topLeft, topRight, bottomLeft, last] = Object.keys(SHEET.marks).map(findMark);
  if (!topLeft || !topRight || !bottomLeft || !last) return null;
  const origin = middle(topLeft);
  const from = (code: ReadResult) => {
    const { x, y } = middle(code);
    return { x: x - origin.x, y: y - origin.y };
  };
  const [across, down] = [from(topRight), from(bottomLeft)];
  const area = across.x * down.y - across.y * down.x;
  const { grid, marks } = SHEET;
  return codes
    .filter(({ text }) => !(text in marks))
    .map((code) => {
      const { x, y } = from(code);
      const right = (x * down.y - y * down.x) / area;
      const below = (across.x * y - across.y * x) / area;
      const [left, top] = marks.A1;
      return {
        sn: code.text,
        column: Math.floor((left + right * (marks.A2[0] - left) - grid.x) / grid.width),
        row: Math.floor((top + below * (marks.A3[1] - top) - grid.y) / grid.height),
      };
    });
}

import { applyPalette, GIFEncoder, quantize } from 'gifenc';

const KEEP = 1;
/** Fainter pixels count as transparent. */
const VISIBLE = 10;

/**
 * Packs frames of RGBA pixels into a GIF. Its pixels are either opaque or transparent, so all frames share one
 * outline, and soft edges are mixed with the colour of the `card` below. Later frames only contain the changes,
 * which keeps the files small.
 */
export function encodeGif(
  frames: Uint8Array[],
  width: number,
  height: number,
  delay: number,
  card: readonly number[],
) {
  const count = width * height;
  const isShown = new Uint8Array(count);
  for (const frame of frames) {
    for (let i = 0; i < count; i++) if (frame[i * 4 + 3]! >= VISIBLE) isShown[i] = 1;
  }
  for (const frame of frames) {
    for (let i = 0; i < frame.length; i += 4) {
      const cover = frame[i + 3]! / 255;
      for (let k = 0; k < 3; k++) frame[i + k] = Math.round(frame[i + k]! * cover + card[k]! * (1 - cover));
      frame[i + 3] = 255;
    }
  }

  // A few frames are enough to find all colours of a loop.
  const samples = [0, 0.3, 0.5, 0.8].map((share) => frames[Math.floor(share * frames.length)]!);
  const colours = quantize(Buffer.concat(samples), 127);
  const clear = colours.length;
  const palette = [...colours, [0, 0, 0]];

  const indexed = frames.map((frame) => applyPalette(frame, colours));
  const gif = GIFEncoder();
  for (let at = 0; at < indexed.length; ) {
    const pixels = indexed[at]!;
    const before = indexed[at - 1];
    const changes = pixels.map((pixel, i) => (isShown[i] && pixel !== before?.[i] ? pixel : clear));
    // A frame lasts until something changes.
    let next = at + 1;
    while (next < indexed.length && Buffer.compare(indexed[next]!, pixels) === 0) next += 1;
    gif.writeFrame(changes, width, height, {
      palette: before ? undefined : palette,
      delay: delay * (next - at),
      transparent: true,
      transparentIndex: clear,
      dispose: KEEP,
    });
    at = next;
  }
  gif.finish();
  return gif.bytes();
}

/**
 * Types for the calls that turn RGBA frames into a GIF: `quantize` finds a palette, `applyPalette`
 * gives each pixel its index, and the encoder collects frames until `finish`, after which `bytes`
 * returns the file.
 */
declare module 'gifenc' {
  type Colour = number[];
  type FrameOptions = {
    palette?: Colour[];
    delay?: number;
    transparent?: boolean;
    transparentIndex?: number;
    dispose?: number;
  };
  export function quantize(rgba: Uint8Array, maxColours: number): Colour[];
  export function applyPalette(rgba: Uint8Array, palette: Colour[]): Uint8Array;
  export function GIFEncoder(): {
    writeFrame(pixels: Uint8Array, width: number, height: number, options: FrameOptions): void;
    finish(): void;
    bytes(): Uint8Array;
  };
}

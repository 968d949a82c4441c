import { fitPicture } from './pictures';

test.each([
  // A picture from the camera is cropped to the square in its middle.
  [
    [4000, 3000],
    [400, 400, true],
    [500, 0, 3000, 3000],
    [400, 400],
  ],
  [
    [3000, 4000],
    [400, 400, true],
    [0, 500, 3000, 3000],
    [400, 400],
  ],
  // Small ones keep their size.
  [
    [300, 200],
    [400, 400, true],
    [50, 0, 200, 200],
    [200, 200],
  ],
  [
    [4000, 3000],
    [1000, 1000, false],
    [0, 0, 4000, 3000],
    [1000, 750],
  ],
  [
    [1001, 333],
    [800, 400, true],
    [167, 0, 666, 333],
    [666, 333],
  ],
] as const)(
  '%p in %p',
  ([width, height], [maxWidth, maxHeight, cropping], [x, y, cropWidth, cropHeight], size) => {
    expect(fitPicture({ width, height }, { width: maxWidth, height: maxHeight, cropping })).toEqual({
      crop: { originX: x, originY: y, width: cropWidth, height: cropHeight },
      size: { width: size[0], height: size[1] },
    });
  },
);

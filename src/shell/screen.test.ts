import { expect, test } from 'vitest';
import { sizeInPage } from './screen';

test.each([
  ['upright', 360, 640, 1080, false, [1080, 1920]],
  ['a screen that says its width as if it lay on its side', 360, 640, 1920, true, [1080, 1920]],
  ['parts of a pixel', 411, 731, 1080, false, [1080, 1921]],
])('the phone tells its size in units of its own: %s', (_, devWidth, devHeight, screenWidth, isTurned, size) => {
  expect(sizeInPage({ devWidth, devHeight, statBarHeight: 24 }, screenWidth, isTurned)).toEqual(size);
});

import { expect, test } from 'vitest';
import type { StagePage } from '../../../page';
import { getValidImageSrc, ParsePathImg, replaceImgName } from './imageAddresses';

test("finds a repository's image from any page", () => {
  (window as unknown as StagePage).repository = '../demo';
  expect(ParsePathImg('http://other/projects/demo/images/logos/tea.png')).toBe('../demo/images/logos/tea.png');
  expect(ParsePathImg('images/tea.png')).toBe('images/tea.png');
  expect(getValidImageSrc('50% #1 tea.png')).toBe('50%25%20%231%20tea.png');
});

test('pictures of another look of the menus', () => {
  expect(replaceImgName('images/mm_refresh.png', '_3')).toBe('images/mm_refresh_3.png');
  expect(replaceImgName('url("a.b/mm.png")', '_3')).toBe('url("a.b/mm_3.png")');
});

import { expect, test } from 'vitest';
import type { StagePage } from '../../../page';
import { getValidImageSrc, ParsePathImg } from './imageAddresses';

test("finds a repository's image from any page", () => {
  (window as unknown as StagePage).repository = '../demo';
  expect(ParsePathImg('http://other/projects/demo/images/logos/tea.png')).toBe('../demo/images/logos/tea.png');
  expect(ParsePathImg('images/tea.png')).toBe('images/tea.png');
  expect(getValidImageSrc('50% #1 tea.png')).toBe('50%25%20%231%20tea.png');
});

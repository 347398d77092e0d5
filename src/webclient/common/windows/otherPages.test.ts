import { expect, test } from 'vitest';
import { readablePage } from './otherPages';

test('a page of another origin stays unread, whatever its frames are called', async () => {
  const frame = document.createElement('iframe');
  frame.setAttribute('sandbox', 'allow-scripts'); // its origin is nobody's
  const names = ['name', 'location', 'document'];
  frame.srcdoc = names.map((name) => `<iframe name="${name}"></iframe>`).join('');
  document.body.append(frame);
  await expect.poll(() => frame.contentWindow?.length).toBe(names.length);
  expect(readablePage(frame.contentWindow)).toBeUndefined();
  expect(readablePage(window)).toBe(window);
});

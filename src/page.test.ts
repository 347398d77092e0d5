import { expect, test } from 'vitest';
import { pageWith, type StagePage } from './page';

test('a frame whose server does not answer is no stage', async () => {
  const frame = document.createElement('iframe');
  const loaded = new Promise((resolve) => frame.addEventListener('load', resolve, { once: true }));
  frame.src = 'http://127.0.0.1:9/';
  document.body.append(frame);
  await loaded;
  expect(pageWith<StagePage>(frame.contentWindow, 'GetElementWithId')).toBeUndefined();
});

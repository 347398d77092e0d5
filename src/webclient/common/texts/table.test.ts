import { expect, test } from 'vitest';
import { page } from '../../../page';
import { english } from './english';
import { spanish } from './spanish';
import './table';

test('the page has its texts by number and name, and sends them as a list', () => {
  expect([page.ML[361], page.ML['361'], page.ML.Stage, page.lang]).toEqual(['Image', 'Image', 'Dashboard', 'BE']);
  const sent: string[] = JSON.parse(JSON.stringify(page.ML));
  expect(sent).toHaveLength(1108);
  expect(sent).not.toContain(null);
});

test.each([english, spanish])('texts that wizards edit hold what they replace ($lang)', (texts) => {
  for (const steps of [texts[635], texts[636], texts[639]]) expect(steps).toMatch(/^[^2]* 2\b/);
  expect(texts[177]).toContain(texts[171]);
  expect(texts[852]).toMatch(/_XWSDASHNAME_.*_XWSGPODASHNAME_/);
});

test("a frame without a language script reads its parent's very table", async () => {
  const frame = document.createElement('iframe');
  const script = new URL('./table.ts', import.meta.url).href;
  frame.srcdoc = `<script type="module">import ${JSON.stringify(script)};</script>`;
  const loaded = new Promise((resolve) => frame.addEventListener('load', resolve, { once: true }));
  document.body.append(frame);
  await loaded;
  const { ML, lang } = frame.contentWindow as unknown as typeof page;
  expect(ML).toBe(page.ML);
  expect(lang).toBe('BE');
});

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

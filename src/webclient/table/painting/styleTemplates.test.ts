/*
 * Looks up template pictures by key and compares their paths, at the keys where the naming
 * changes.
 */
import { expect, test } from 'vitest';
import { getFDimLTemplatesExts, getTemplateIndex, getTemplateValue, styleTemplates } from './styleTemplates';

test('templates and their pictures', () => {
  const { aTableTemplatesKeys, aTableTemplatesImgs, aTableTemplatesSels, aFDimTemplatesImgs } = styleTemplates;
  // Keys go in as texts and are found among numbers. The file numbers skip 4, so key 9 leads to
  // table-5 and key 24 to table-20.
  const pictures = [0, 1, 5, 6, 9, 24].map((key) =>
    getTemplateValue(aTableTemplatesImgs, getTemplateIndex(aTableTemplatesKeys, String(key))),
  );
  expect(pictures).toEqual([
    'images/small_sheet_0.gif',
    'images/small_sheet.gif',
    'images/small_sheet_5.gif',
    'images/wiz/table-1.png',
    'images/wiz/table-5.png',
    'images/wiz/table-20.png',
  ]);
  expect(aTableTemplatesSels.slice(0, 3)).toEqual([
    'images/small_sheet_sel_0.gif',
    'images/small_sheet_sel.gif',
    'images/small_sheet_sel_2.gif',
  ]);
  expect(aFDimTemplatesImgs[0]).toBe('images/small_sheet_0.gif');
  // 17 lies past the last key, 16, and gives an empty text.
  expect(['10', 12, 17].map(getFDimLTemplatesExts)).toEqual(['png', 'gif', '']);
});

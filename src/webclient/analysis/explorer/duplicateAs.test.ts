/*
 * Checks the branch that getDuplicateAsStruct builds from the catalogue of functions, for an
 * analysis and for a report. Both tests get the top level through withFrameSet, which sets the
 * texts and a stubbed parent window first, because the branch is built from them at the moment of
 * the call.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { english } from '../../common/texts/english';
import type { ExplorerItem } from '../workspace/explorerTree/explorerTree';
import { getDuplicateAsStruct } from './duplicateAs';

afterEach(() => vi.unstubAllGlobals());

function withFrameSet(bAsReport: boolean): ExplorerItem[] {
  page.ML = english;
  const alarms = { aAlarmKeys: [5], aAlarmDescs: ['Low <b>'], aAlarmImgs: ['images/low.gif'] };
  // The flag and the three alarm lists are read from here; the lists belong together by position,
  // so key 5 has the description and picture at index 0.
  vi.stubGlobal('parent', { name: '', bAsReport, ...alarms });
  return [...(getDuplicateAsStruct().item ?? [])];
}
const named = (items: readonly ExplorerItem[] | undefined, text: string) => items?.find((item) => item.text === text);

test('a function carries its key, and folders open instead of being dragged', () => {
  const functions = withFrameSet(false);
  expect(functions[0]).toMatchObject({ id: 'DUP_XWCOMMA_0', text: 'Normal', im0: '../../../images/Duplic-Normal.gif' });
  expect(named(functions, 'Percentage')).toMatchObject({ id: 'DUP_XWCOMMA_1' });
  expect(named(functions, 'Percentage')?.item).toBeUndefined();

  const bar = named(named(functions, 'Variation')?.item, 'Bar');
  expect(bar?.item?.map(({ id, im0 }) => [id, im0])).toEqual([
    ['DUP_XWCOMMA_11_XWCOMMA_0_XWCOMMA_1', '../../../images/dvppbar.gif'],
    ['DUP_XWCOMMA_11_XWCOMMA_999_XWCOMMA_1', '../../../images/dvpybar.gif'],
  ]);
  // Function 20 and alarm 5 make the key "20,5", whose comma becomes _XWCOMMA_. The description
  // arrives escaped, since labels are markup.
  expect(named(functions, 'Alert formatting')?.item).toEqual([
    expect.objectContaining({ id: 'DUP_XWCOMMA_20_XWCOMMA_5', text: 'Low &lt;b&gt;', im0: '../../../images/low.gif' }),
  ]);
  expect(page.aNoDragElements).toMatchObject({ DUP: 'DUP', 825: '825', '11,1': '11,1' });
});

test('reports have fewer functions', () => {
  // "Variation" is missing because its key 11 lies above 10 and is not in IN_REPORTS.
  expect(withFrameSet(true).map(({ text }) => text)).toEqual([
    'Normal',
    'Percentage',
    'Average',
    'Maximum',
    'Minimum',
    'Standard Deviation',
    'Accumulated',
    'Accumulated %',
    'Ranking',
    'Status',
    'Median',
    'Count',
    'Target',
    'Start',
    'Alert formatting',
  ]);
});

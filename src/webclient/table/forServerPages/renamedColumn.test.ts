import { expect, test } from 'vitest';
import { columnOf, tableOf } from '../model/testTable';

test('a renamed column keeps the handle in its header', () => {
  const table = tableOf({ nId: '3\tJan', sName: 'Sales & <b>more</b>', bShowPeriodTitle: false });
  table.EscId = 'TD1';
  document.body.innerHTML =
    '<table id="TableTD1"><tr><th thcolid="3_XWTab_Jan">Old <img class="handle"></th><th thcolid="4">Other</th></table>';
  table._SetHTMLColName(columnOf(table, '3\tJan'));
  const headers = Array.from(document.querySelectorAll('th'), (cell) => cell.innerHTML);
  expect(headers).toEqual(['Sales &amp; &lt;b&gt;more&lt;/b&gt; <img class="handle">', 'Other']);
});

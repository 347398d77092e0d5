import { expect, test } from 'vitest';
import { page } from '../../../page';
import { cJovrelTable } from '../../table/model/table';
import { setTableScroll } from './scrolling';

test('frozen columns stay beside their rows when images make these higher', async () => {
  const painted = (copy: string, columns: number) =>
    `<div id="DivScrollH${copy}"><table width=${columns * 80}><thead><tr>${'<th>head</th>'.repeat(columns)}</tr></thead>
    <tbody id="BT${copy}">${`<tr>${'<td>cell</td>'.repeat(columns)}</tr>`.repeat(5)}</tbody></table></div>`;
  Object.assign(page, { bLoading: 1, IsEAS: 1 });
  page.oEASJovrelTable = Object.assign(new cJovrelTable(), { bEAS: true });
  const place = 'position:absolute;top:0;height:300px;overflow:auto';
  document.body.innerHTML = `<div id="TDN0" style="${place};width:300px">${painted('', 6)}</div>
    <div id="TDN0_FreezeDims" style="${place};display:none">${painted('_FreezeDims', 1)}</div>`;
  setTableScroll();
  document.getElementById('TDN0')?.scrollTo({ left: 90 });
  const tops = (copy: string) =>
    Array.from(document.querySelectorAll(`#BT${copy} tr`), (row) => row.getBoundingClientRect().top);
  await expect.poll(() => tops('_FreezeDims')[4]).toBe(tops('')[4]);

  const cell = document.querySelectorAll('#BT td')[9];
  const picture = '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="60"/>';
  cell?.replaceChildren(Object.assign(new Image(), { src: `data:image/svg+xml,${encodeURIComponent(picture)}` }));
  await expect.poll(() => cell?.clientHeight).toBeGreaterThan(50);
  await expect.poll(() => tops('_FreezeDims')[4]).toBe(tops('')[4]);
});

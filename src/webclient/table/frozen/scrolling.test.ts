import { beforeEach, expect, test } from 'vitest';
import '../../../look/styles/tables.css';
import { page } from '../../../page';
import { cJovrelTable } from '../model/table';
import { setStageTableScroll } from './scrolling';
import { setTableHeaderHeightResize } from './zoom';

const COLUMNS = 6;
const ROWS = 40;

/** A table of 80 pixels wide and 20 pixels high cells, its first column frozen. */
function painted(copy: string, columns: number): string {
  const cells = (tag: string, row: string) =>
    Array.from({ length: columns }, (_, column) => `<${tag}>${row}${column}</${tag}>`).join('');
  const rows = Array.from({ length: ROWS }, (_, row) => `<tr height=${row ? 20 : 30}>${cells('td', `${row}.`)}</tr>`);
  return `<div id="DivScrollHTD1${copy}" style="height:100%;${copy ? '' : 'overflow:hidden auto;width:495px'}">
    <table cellspacing=0 cellpadding=0 width=${columns * 80} style="table-layout:fixed">
    ${'<col width=80>'.repeat(columns)}<thead id="HTD1${copy}"><tr height=${copy ? 20 : 25}>${cells('th', 'head ')}</tr></thead>
    <tbody id="BTTD1${copy}" style="background-color:white">${rows.join('')}
    <tr height=20 bTotal=1>${cells('td', 'total ')}</tr></tbody></table></div>`;
}

beforeEach(() => {
  page.bLoading = 1;
  const table = Object.assign(new cJovrelTable(), { EscId: 'TD1', bFixedTotal: 1, bShowTotal: true });
  page.oEASJovrelTable = { TD1: table };
  const place = 'position:absolute;left:20px;top:30px;height:200px';
  document.body.innerHTML = `<div id="DTD1" dimswidth=80 style="${place};width:300px;overflow:auto;scrollbar-width:none">
    ${painted('', COLUMNS)}</div><div id="DTD1_FreezeDims" class="frozenColumns" style="${place}">${painted('_FreezeDims', 1)}</div>`;
  setStageTableScroll('TD1');
  return () => {
    setTableHeaderHeightResize('TD1');
    document.body.replaceChildren();
  };
});

async function scroll(id: string, to: ScrollToOptions, moved = id): Promise<void> {
  const scrolled = new Promise((done) => {
    document.getElementById(moved)?.addEventListener('scroll', () => setTimeout(done), { once: true });
  });
  document.getElementById(id)?.scrollTo(to);
  await scrolled;
}

/** What a person reads at the corners and in the middle of the table's box. */
function seen(): (string | undefined)[] {
  const places = [
    [25, 35],
    [200, 35],
    [25, 100],
    [25, 225],
    [200, 225],
  ] as const;
  return places.map(([x, y]) => document.elementFromPoint(x, y)?.textContent);
}

test('head, first column and total stay in view', async () => {
  expect(seen()).toEqual(['head 0', 'head 2', '1.0', 'total 0', 'total 2']);
  await scroll('DivScrollHTD1', { top: 200 });
  expect(seen()).toEqual(['head 0', 'head 2', '11.0', 'total 0', 'total 2']);
  await scroll('DTD1', { left: 160 });
  expect(seen()).toEqual(['head 0', 'head 4', '11.0', 'total 0', 'total 4']);
  await scroll('DTD1_FreezeDims', { top: 400 }, 'DivScrollHTD1');
  expect(seen()).toEqual(['head 0', 'head 4', '21.0', 'total 0', 'total 4']);
});

test('frozen columns that would fill the box scroll with the others', async () => {
  document.getElementById('DTD1')?.setAttribute('dimswidth', '220');
  await scroll('DTD1', { left: 160 });
  expect(seen()).toEqual(['head 2', 'head 4', '1.2', 'total 2', 'total 4']);
});

test('frozen columns stay beside their rows when images make these higher', async () => {
  const cell = document.querySelectorAll('#BTTD1 td')[4 * COLUMNS + 3];
  await scroll('DTD1', { left: 160 });
  const picture = '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="60"/>';
  cell?.replaceChildren(Object.assign(new Image(), { src: `data:image/svg+xml,${encodeURIComponent(picture)}` }));
  const tops = (copy: string) =>
    Array.from(document.querySelectorAll(`#BTTD1${copy} tr`), (row) => row.getBoundingClientRect().top);
  await expect.poll(() => cell?.clientHeight).toBeGreaterThan(50);
  await expect.poll(() => tops('_FreezeDims')[9]).toBe(tops('')[9]);
});

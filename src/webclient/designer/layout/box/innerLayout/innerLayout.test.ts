import { expect, test } from 'vitest';
import { drawing } from '../../../../../surroundings/drawing/drawing';
import { oGauge } from '../../../../chart/gauges/gauge';
import { cJovrelTable } from '../../../../table/model/table';
import { setTableWithId } from '../../../../table/model/tablesOfPage';
import { layOut } from '../../testLayout';
import { adjustComponentChildren, type BoxChange } from './innerLayout';

/** A component of this size with such parts, laid out after a change; tells how its parts lie. */
function adjust(
  id: string,
  [width, height]: [number, number],
  markup: string,
  change: BoxChange = 'adjustmentsize',
  INFO = {},
) {
  layOut({ [id]: [0, 0, width, height] }, { INFO });
  const divOrig = document.getElementById(id) as HTMLElement;
  divOrig.innerHTML = markup;
  adjustComponentChildren(id, { divOrig }, change);
  const lies = ({ style: { left, top, width, height } }: HTMLElement) =>
    [left, top, width, height].map(Number.parseFloat);
  return (parts: string) => Array.from(document.querySelectorAll<HTMLElement>(parts), lies);
}

const no = Number.NaN;

test('a value, a picture and a link fill their boxes, and the buttons of an operand stay at its right edge', () => {
  const table = '<table></table>';
  expect(adjust('115_1', [200, 60], `${table}${table}`)('table')).toEqual([
    [no, no, 200, 60],
    [no, no, no, no],
  ]);
  expect(adjust('20_1', [200, 60], '<img alt="">')('img')).toEqual([[no, no, 200, 60]]);
  expect(adjust('110_1', [200, 60], `<img alt="">${table}`)('img, table')).toEqual([
    [no, no, 200, 60],
    [no, no, 200, 60],
  ]);
  const bordered = adjust(
    '120_1',
    [90, 30],
    '<div style="box-sizing:content-box;border:1px solid;padding:0 4px"></div>',
  );
  expect(bordered('#DivDash > * > div')).toEqual([[no, no, 80, 28]]);
  const operand = '<font style="left:10px"></font><img id="OPE1_B" style="width:15px" alt="">';
  expect(adjust('141_1', [200, 60], operand)('font, img')).toEqual([
    [10, no, 190, no],
    [185, no, 15, no],
  ]);
});

test.each<[string, BoxChange, boolean, [number, number], number, number[][]]>([
  [
    'across',
    'adjustmentsize',
    true,
    [205, 20],
    33,
    [
      [0, 0, 67, 20],
      [67, 0, 138, 20],
    ],
  ],
  [
    'upwards',
    'adjustmentheight',
    false,
    [20, 200],
    25,
    [
      [0, 0, 9, 150],
      [0, 150, 9, 50],
    ],
  ],
  [
    'upwards, wider',
    'adjustmentwidth',
    false,
    [20, 200],
    25,
    [
      [0, 0, 20, 9],
      [0, 5, 20, 9],
    ],
  ],
  [
    'spread',
    'dist_hor',
    true,
    [205, 20],
    33,
    [
      [0, 0, 9, 9],
      [5, 0, 9, 9],
    ],
  ],
])('the halves of a progress bar that runs %s', (_, change, isHorizontal, size, value, expected) => {
  const second = isHorizontal ? 'left:5px;top:0' : 'left:0;top:5px';
  const halves = ['left:0;top:0', second].map((place) => `<table style="${place};width:9px;height:9px"></table>`);
  const INFO = { '100_1': [0, 0, 0, 0, isHorizontal ? '1' : '0'] }; // flags come as texts, too
  layOut({ '100_1': [0, 0, ...size] }, { INFO });
  const divOrig = document.getElementById('100_1') as HTMLElement;
  divOrig.innerHTML = halves.join('');
  divOrig.dataset.value = String(value);
  adjustComponentChildren('100_1', { divOrig }, change);
  const parts = Array.from(divOrig.children as HTMLCollectionOf<HTMLElement>, ({ style }) =>
    [style.left, style.top, style.width, style.height].map(Number.parseFloat),
  );
  expect(parts).toEqual(expected);
});

test('period filters: the cells of a table share its height, and the buttons of a range lie behind the first ones', () => {
  const rows = '<tr><td></td></tr>'.repeat(4);
  const cells = adjust('120_1', [90, 105], `<table data-periodtype="1"><tbody>${rows}</tbody></table>`)('td');
  expect(cells.map(([, , , height]) => height)).toEqual([25, 25, 25, 25]);
  const line = (range: string) =>
    ['LB', 'BG', 'RB'].map(
      (part) => `<div id="P_${part}${range}" ${range && 'data-rango="1"'} style="width:20px"></div>`,
    );
  const lies = adjust('120_1', [90, 30], [...line(''), ...line('2')].join(''))('#DivDash > * > div');
  expect(lies.map(([left]) => left)).toEqual([no, no, 90, 111, 131, 221]);
});

test('a dimension filter has its members below its header', () => {
  const header = '<font class="DLDivDef" style="display:block;height:20px"></font>';
  const icons = '<img id="IMFD_1" alt=""><img id="ILFD_1" alt="">';
  const lies = adjust('140_1', [150, 200], `${header}${icons}<div><table></table></div>`);
  expect(lies('#DivDash > * > div, font, table')).toEqual([
    [no, no, 134, 20],
    [no, no, 150, 182],
    [no, no, 150, no],
  ]);
  expect(lies('img').map(([left]) => left)).toEqual([109, 132]);
});

test('gauges and wheels keep their form', () => {
  const gauge = Object.assign(new oGauge(), { index: 1, Style: 180, min: 0, max: 280, bMedidor: true });
  Object.assign(window, { oGauges: { GAU1: gauge } });
  const parts = '<div></div><div id="GAU1"></div>';
  const drawnWidth = () => drawing.chartIn('gaugeScale_1')?.width;
  expect(adjust('175_1', [200, 90], parts)('#DivDash > *, #DivDash > * > :first-child')).toEqual([
    [0, 0, 200, 110],
    [no, no, 200, 110],
  ]);
  expect(drawnWidth()).toBe(200);
  gauge.Style = 360;
  expect(adjust('175_1', [200, 120], parts, 'adjustmentheight')('#DivDash > *')).toEqual([[0, 0, 120, 120]]);
  expect(drawnWidth()).toBe(120);
  expect(adjust('175_1', [200, 120], parts, 'adjustmentwidth')('#DivDash > *')).toEqual([[0, 0, 200, 200]]);
  expect([drawnWidth(), gauge.max]).toEqual([200, 280]);
});

test('a table fills its component and scrolls there', () => {
  setTableWithId('TD1', Object.assign(new cJovrelTable(), { bAdjustTable: false }));
  const lies = adjust('155_1', [400, 200], '<div id="DTD1"><div data-width="700"><table></table></div></div>');
  expect(lies('#DTD1, #DTD1 > div, table')).toEqual([
    [no, no, 400, 200],
    [no, no, no, 200],
    [no, no, 700, no],
  ]);
  expect((document.querySelector('#DTD1 > div') as HTMLElement).style.overflow).toBe('auto');
});

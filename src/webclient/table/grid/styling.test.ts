import { expect, test } from 'vitest';
import { JOVRELColor } from '../model/rowColour';
import { cBIFLXCell } from './cell';
import { cBIFLXTable } from './grid';

test('the style text of a cell', () => {
  const cell = Object.assign(new cBIFLXCell(), { FontBold: true, Alignment: 1 });
  expect(cell._get_Style(false, false, '', true, 'FFFFFF')).toBe(
    'FONT-FAMILY:calibri;FONT-SIZE:12px;COLOR:#000000;FONT-WEIGHT: bold;TEXT-ALIGN:center;',
  );
  const stage = 'EEEEEE';
  const white = 'BACKGROUND-COLOR:rgba(255, 255, 255, 1);';
  const backgrounds: [colour: string, isHeader: boolean, stage: string, style: string][] = [
    ['FFFFFF', false, stage, white],
    ['EEEEEE', false, stage, ''],
    ['EEEEEE', true, stage, white],
    ['000000', false, stage, white],
    ['000000', false, '', ''],
    ['transparent', false, stage, 'BACKGROUND-COLOR:transparent;'],
  ];
  for (const [BackColor, isHeader, stage, style] of backgrounds) {
    const text = Object.assign(new cBIFLXCell(), { BackColor })._get_Style(false, isHeader, '', true, stage);
    expect(/BACKGROUND[^;]*;/.exec(text)?.[0] ?? '', `${BackColor} on ${stage}`).toBe(style);
  }
});

test('the picture and the pointer of a cell', () => {
  const cell = Object.assign(new cBIFLXCell(), { Picture: '../images/up.png', EAS: 'DDRow(event)' });
  expect(cell._get_Style(false, false, '../')).toContain('BACKGROUND-IMAGE: url(../images/up.png);cursor:pointer;');
  cell.Picture = 'up (2).png';
  expect(cell._get_Style(true, false, '../', false)).toContain(
    'url(../images/up%20%282%29.png); BACKGROUND-REPEAT: no-repeat; BACKGROUND-POSITION: center center;TEXT-ALIGN',
  );
});

function coloured(values: Partial<cBIFLXCell>): { grid: cBIFLXTable; cell: cBIFLXCell } {
  const grid = new cBIFLXTable();
  const [cell] = grid.cells[0]?.Col ?? [];
  if (!cell) throw new Error('a new grid has a cell');
  Object.assign(cell, values);
  return { grid, cell };
}

test('a row takes from a format what it says, and knows whether it has colours of its own', () => {
  const { grid, cell } = coloured({ BackColor: 'FF0000', bSetBackColor: true, FontBold: true, FontItalic: true });
  grid._set_row_style(0, Object.assign(new JOVRELColor(), { BackColor: 'FFFFFF', FontItalic: 2 }));
  expect(cell).toMatchObject({ BackColor: 'FFFFFF', bSetBackColor: false, FontBold: true, FontItalic: false });
  grid._set_row_style(0, { FontBold: 2 });
  expect(cell).toMatchObject({ FontBold: false, FontName: 'calibri' });
  grid._set_row_style(0, ['00FF00', 0, '0000FF'], true); // it has no colour of stripes
  expect(cell).toMatchObject({ BackColor: 'FFFFFF', bPautado: false, ForeColor: '0000FF', bSetForeColor: true });
  grid._set_row_style(0, JSON.parse('["","0","","0","0","1","arial","CCCCCC"]'), true); // as pages may write it
  expect(cell).toMatchObject({ BackColor: 'CCCCCC', bPautado: true, FontUnderline: true, FontName: 'arial' });
  grid._set_row_style_options(0, ['00FF00', 20, 'FF00FF'], false, true);
  expect(cell).toMatchObject({ BackColor: '00FF00', FontSize: 12, ForeColor: '0000FF' });
});

test('stripes leave the text colour of alarms that show and of conditional formats', () => {
  for (const [values, showAlarms, colour] of [
    [{ Alarms: '7' }, true, '000000'],
    [{ Alarms: '7' }, false, '0000FF'],
    [{ Alarms: '-1' }, true, '0000FF'],
    [{ bApplyDynProp: true }, false, '000000'],
  ] as const) {
    const { grid, cell } = coloured({ ...values, BackColor: 'FF0000' });
    grid._set_row_guideline(0, 'CCCCCC', 'stripe.png', '0000FF', showAlarms, -1, false);
    expect(cell).toMatchObject({ ForeColor: colour, BackColor: 'FF0000', Picture: 'stripe.png' });
  }
});

/*
 * Checks that formulas keep their meaning while the values they name are copied, renamed, given
 * another indicator or deleted. The tests send commands through `carryOut` and read the result
 * from the draft, which they share, so each one begins anew.
 */
import { beforeEach, expect, test } from 'vitest';
import { columnsIn, tableDefinition } from '../dashboards/tableDefinition';
import { carryOut } from './commands';
import { beginAnew, componentWith, draft, openDesign, opened } from './design';

beforeEach(beginAnew);

const run = (target: string, option: string, value = '') =>
  carryOut({ target, option, value, form: new URLSearchParams() });

test('on another dashboard, a copied value brings along what it is worked out from', () => {
  run('115_1', 'CalcCell', '0_XWSep__XWSep__XWSep_[Target] - [Units]_XWSep_#,##0');
  run('115_1', 'COPY');
  const units = { id: '115_1', left: 0, top: 0, width: 90, height: 90, indicators: [12] };
  openDesign({ ...opened(), key: 701, design: { ...draft(), components: [units] } });
  run('10,10', 'Paste');
  // The list has to match in length too: [Target] comes along as a hidden value, while [Units] is
  // already there and isn't brought again.
  expect(draft().components).toMatchObject([units, { id: '115_2' }, { id: '115_3', indicators: [14], isHidden: true }]);
});

test('a value shows the indicator that is chosen for it, whatever it was worked out from', () => {
  run('115_1', 'CalcCell', ['0', '', '', '[Units] * 2', '#,##0'].join('_XWSep_'));
  run('115_1', 'Indicator', '13');
  expect(componentWith('115_1')).toMatchObject({ indicators: [13], formula: undefined });
});

test('formulas go on with a value that is renamed, shows another indicator, or is deleted', () => {
  // The small letter in [target] is meant: names in formulas match whatever their case.
  run('115_1', 'CalcCell', ['0', '', '', '[target] - [Units]', '#,##0'].join('_XWSep_'));
  const table = componentWith('155_1');
  if (table) table.definition = tableDefinition({}, [{ nId: 1, sFormula: '{(2) Amount} / [Target]' }]);
  const formulas = () => [componentWith('115_1')?.formula, columnsIn(table?.definition ?? '')[0]?.sFormula];

  run('115_4', 'Name', 'Plan');
  expect(formulas()).toEqual(['[Plan] - [Units]', '{(2) Amount} / [Plan]']);
  run('115_2', 'Indicator', '13');
  expect(formulas()[0]).toBe('[Plan] - [Cost]');

  // Formulas still name this value, so it is only hidden. It is gone once the formula is off and
  // the table and chart are deleted.
  run('115_4', 'Delete');
  expect(componentWith('115_4')).toMatchObject({ isHidden: true, text: 'Plan' });
  run('115_1', 'CalcCellDisabled');
  run('155_1', 'Delete');
  run('170_1', 'Delete');
  expect(draft().components.filter(({ id }) => id === '115_4')).toEqual([]);
});

/** Dialogs for what is worked out: new columns and rows, the formula of a value and its conditional formats. */
import { page } from '../../../page';
import { FT_CELDAPLUS } from '../../common/components/componentTypes';
import { isDesigning } from '../../common/pageKind';
import '../../common/texts/table';
import '../../common/valuesOfEveryPage';
import '../../data/stageState/tables';
import { PLACES } from '../../common/components/componentSettings';
import { addDynProp, formatsOfColumn } from '../../menus/columnDialogs/conditionalFormats';
import { addCalColumn } from '../../menus/columnDialogs/formula';
import { aimAt } from '../../stage/tableCommands/target';
import { LOADED } from '../../table/model/arrival';
import { tableWithId } from '../../table/model/tablesOfPage';
import { settingsOf } from '../layout/components';
import { type Choice, designedVariables, designer, type MenuComponent, tableOf, takeBack } from './changeComponent';

const NEW = 0;
const NO_KIND = '';

export const formulas: Readonly<Record<string, Choice>> = {
  ADDCALC(component) {
    const tableId = tableOf(component);
    if (offerOperands(tableId, page.aTDOperators[tableId])) addCalColumn(NEW, '', NO_KIND, '', '', false);
  },
  ADDCALCROW(component) {
    const tableId = tableOf(component);
    const operands = page.aTDOperators[`${tableId}_Rows`];
    if (offerOperands(tableId, operands)) addCalColumn(NEW, '', NO_KIND, '', '', false, 'CalcRow');
  },
  CalcCell: calculateValue,
  DynProps: formatValue,
};

/** Without any, there is nothing to work out. A table that has its data tells the dialog itself what it has. */
function offerOperands(tableId: string, operands: unknown[] | undefined): boolean {
  if (!operands && tableWithId(tableId)?.nDataFromGJD !== LOADED) return false;
  page.ccOperators = operands ?? [];
  const variables = designedVariables();
  if (isDesigning() && variables.length > 0) page.ccVariables = variables;
  aimAt(tableId);
  return true;
}

/** Of other values, by their variables. One that is worked out already shows its indicator again. */
function calculateValue({ id }: MenuComponent): void {
  const variables = designedVariables();
  if (variables.length === 0) return;
  const { formula = '', name, format = '', isCalculated } = settingsOf(id, PLACES.value);
  page.ccOperators = [];
  page.ccVariables = variables.filter((variable) => variable !== `[${name}]`);
  if (isCalculated) takeBack(id, 'CalcCellDisabled');
  else addCalColumn(NEW, page.ML[240], NO_KIND, String(formula), String(format), false, 'CalcCell');
}

function formatValue({ id }: MenuComponent): void {
  const [, number = ''] = id.split('_');
  const { name: stored, picture } = settingsOf(id, PLACES.value);
  const name = String(stored ?? '');
  const formats = formatsOfColumn(designer.aCompsInfo?.FILTER[`${id}_DP`] ?? '', number, name);
  addDynProp(number, FT_CELDAPLUS, [[number, name, '', formats, picture]], designedVariables());
}

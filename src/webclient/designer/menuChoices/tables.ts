/** What menus change in a table: its dimensions, what it shows and how its rows look. */
import { isDesigning } from '../../common/pageKind';
import { WHOLE_TABLE } from '../../menus/drops/targets';
import { setMenuTarget } from '../../menus/menuTarget';
import { cubeOf } from '../../menus/tableContents';
import { TDEAS } from '../../menus/tableToolbar/tableToolbar';
import { changeTable } from '../../stage/tableCommands/changeTable';
import { setJovrelTable2 } from '../../stage/tables/dataArrival';
import { LOADED } from '../../table/model/arrival';
import { tableWithId } from '../../table/model/tablesOfPage';
import { type Choice, change, changeDesign, type MenuComponent, tableOf } from './changeComponent';

/** What stands behind the key is the value. */
const set =
  (word: string): Choice =>
  (component, value) =>
    change(component, word, value);

/** For readers the table does it by itself, when it has its data. */
const turn =
  (word: string): Choice =>
  (component) => {
    if (isDesigning()) changeDesign(component.id, word);
    else changeTable(tableOf(component), word, '');
  };

export const tableChoices: Readonly<Record<string, Choice>> = {
  Excel: (component) => TDEAS(`Excel${tableOf(component)}`),
  ShowDetail: turn('ShowDetail'),
  ShowHiddenCols: turn('ShowHiddenCols'),
  ShowRowSubtotal: turn('ShowRowSubtotal'),
  ShowZeros: turnZeros,
  SumRows: turn('SumRows'),
};

export const tableChoicesWithDetail: Readonly<Record<string, Choice>> = {
  'DIM,': (component, dimension) => change(component, 'AddDim', `${cubeFor(component)},${dimension}_XWS_0_XWS_`),
  'DPD,': (component) => change(component, 'DelPiv'),
  GrpR: set('GrpR'),
  'PIV,': (component, dimension) => change(component, 'AddPiv', `${cubeFor(component)},${dimension},`),
  RowSize: set('RowSize'),
  SHOWCOL_: (component, column) => changeTable(tableOf(component), 'SHOWCOL', column),
  ShowHiddenCols_(component, column) {
    aimMenusAt(component);
    changeTable(tableOf(component), 'ShowHiddenCols', column);
  },
  ShowTotalPivotRight: set('ShowTotalPivotRight'),
  SrtS: set('SrtS'),
  'TEM,': set('Template'),
  WordWrap: set('WordWrap'),
};

/** What the menus and dialogs of columns do next is for the table as a whole. */
export function aimMenusAt(component: MenuComponent): void {
  setMenuTarget({ type: WHOLE_TABLE, id: WHOLE_TABLE, tableId: tableOf(component) });
}

/** -1 for none. */
export function cubeFor(component: MenuComponent): unknown {
  return cubeOf(tableOf(component)) || -1;
}

function turnZeros(component: MenuComponent): void {
  const tableId = tableOf(component);
  const table = tableWithId(tableId);
  if (isDesigning() || table?.nDataFromGJD !== LOADED) {
    change(component, 'ShowZeros');
    return;
  }
  table.bShowZeros = !table.bShowZeros;
  table._updateInputMD();
  setJovrelTable2(tableId);
}

/** Dimensions and indicators that are dropped on a table become columns of it. */
import { type AnalysisPage, page, pageWith } from '../../../../page';
import { call } from '../../../common/attempt';
import { pressHere } from '../../../common/dragging/pointer';
import { popUpQuickMenu } from '../../../common/menus/quickMenu';
import { isAnalysis } from '../../../common/pageKind';
import { readablePage } from '../../../common/windows/otherPages';
import { parentPage } from '../../../common/windows/parentPage';
import '../../../common/texts/table';
import type { Key } from '../../../data/catalogue/cubes';
import '../../../stage/tableCommands/target';
import { Is_TD } from '../../../table/model/ids';
import { addCalColumn } from '../../columnDialogs/formula';
import { type Drop, type DropColumn, refused, send } from '../drop';

const NEW_COLUMN = 0;
const PLAIN_FORMULA = 1;

/** The data is "3,5": cube and dimension. Tables take only dimensions of their own cube. */
export function addDimension(data: string, column: DropColumn, word: string, title?: string): Drop {
  if (Number.parseInt(data, 10) !== Number(page.nCube)) return refused;
  return {
    title,
    carryOut() {
      const value = `${data}_XWS_${column}`;
      send(word, word === 'AddDim' ? `${value}_XWS_${markedRows()}` : value);
    },
  };
}

/** The data is "3,11_XW_12": cube and indicators, or "OPE,4": an operand. */
export function addIndicator(data: string, _column: DropColumn, word: string, title?: string): Drop {
  const [, keys = ''] = data.split(',');
  return { title, carryOut: () => send(word, keys) };
}

/** Which indicator is asked for in a menu. */
export function addChosenIndicator(_data: string, _column: DropColumn, _word: string, title?: string): Drop {
  if (!isPivotTable()) return refused;
  return {
    title,
    carryOut(drop) {
      const press = drop ? pressHere(drop) : (window.event as MouseEvent);
      if (isAnalysis()) call(window, { AddIndMenu: [press] });
      else getMenuIndicators(press);
    },
  };
}

export function addCalculatedColumn(_data: string, _column: DropColumn, _word: string, title?: string): Drop {
  if (!isPivotTable()) return refused;
  return { title, carryOut: () => addCalColumn(NEW_COLUMN, '', PLAIN_FORMULA, '', '', false) };
}

/** The indicators of the table's cube, as the explorer beside the dashboard lists them. */
export function getMenuIndicators(press = window.event as MouseEvent): void {
  const explorer = readablePage(Reflect.get(parentPage() ?? {}, 'treeFrame')) as IndicatorLists | undefined;
  const { [page.nCube]: keys } = explorer?.aIndKeys ?? {};
  const { [page.nCube]: names } = explorer?.aIndNames ?? {};
  if (page.bCompServer || !(Number(page.nCube) > 0) || !keys || !names) return;
  popUpQuickMenu(press, getIndSelected, [...keys], [page.ML[122], ...names]);
}

export function getIndSelected(indicator: Key): void {
  addIndicator(`${page.nCube},${indicator}`, 0, 'AddInd').carryOut?.();
}

/** By the key of the cube. */
interface IndicatorLists {
  aIndKeys?: Record<Key, readonly Key[] | undefined>;
  aIndNames?: Record<Key, readonly string[] | undefined>;
}

/** The table's number on a dashboard. */
export function getNIdTable(): number {
  return Number.parseInt(page.TDOption.replace('Option', '').replace('TD', ''), 10);
}

/** Whether the table can have any column: those that show periods in a fixed order can't. */
export function isPivotTable(): boolean {
  return isAnalysis() || Is_TD(page.TDOption);
}

/** A new dimension splits only the rows that are ticked. */
function markedRows(): string {
  return pageWith<AnalysisPage>(window, 'GetMarkedDims')?.GetMarkedDims() ?? '';
}

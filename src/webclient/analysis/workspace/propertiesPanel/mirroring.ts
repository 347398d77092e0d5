/** What a menu has changed shows in the controls of the open panel, too. */
import { page } from '../../../../page';
import * as codes from '../../../table/model/codes';
import { analysisTable } from '../../../table/model/tablesOfPage';
import { onDuplicatedColumn } from '../../page/singlePageLayout';
import '../../page/singlePageValues';
import '../../page/sharedValues';
import { choose, type PropertiesPage, pageIn, tickBox } from './hostedPage';
import { showEasPropsLayout, shownWindow } from './showing';
import { TABLE } from './subjects';

/** In the list of functions, those of a group stand behind its key. */
const GROUPS: readonly [group: number, masks: readonly number[]][] = [
  [128, [1, 26]],
  [132, [6, 33]],
  [133, [7, 34]],
  [825, [8, 9]],
  [568, [28, 29, 30, 31, 32]],
];
const SINGLE_MASKS = [0, 2, 3, 4, 5, 12, 13, 17, 18, 19, 36];

const VALUE_COLUMNS: readonly (number | undefined)[] = [
  codes.NFT_Indicator,
  codes.NFT_Calculated,
  codes.NFT_Indicator_Column,
];

/** After each choice in the menus of the table and its columns. */
export function updatePropValues(choice: string): void {
  const table = analysisTable();
  const shown = shownWindow();
  if (!choice || !table || !shown) return;
  const hosted = pageIn(shown);
  if (hosted) mirror(hosted, choice);
  if (choice === 'HIDE') hideEASColumn();
  else if (choice.startsWith('DUP,')) onDuplicatedColumn();
}

/** The panel may have shown the hidden column, and the properties of the table list what it shows. */
export function hideEASColumn(_column?: number | string): void {
  const isOpen = page.cellEasProps?.isCollapsed() === false;
  shownWindow()?.close?.();
  page.aWinsIdLoaded[TABLE] = false;
  showEasPropsLayout();
  if (isOpen) page.cellEasProps?.expand();
}

function mirror(hosted: PropertiesPage, choice: string): void {
  const table = analysisTable();
  const column = table?.aColumns[page.nColAction];
  const [word, ...details] = choice.split(',');
  const isOfValues = VALUE_COLUMNS.includes(column?.nType);
  if (word === 'SumRows') {
    tickBox(hosted, 'ckShowTotal', Boolean(table?.bShowTotal));
    hosted.ckShowTotalClick?.();
  } else if (/^Order[0-3]$/.test(choice)) {
    const order = Number(choice.at(-1));
    choose(hosted, 'cmbOrder', (order % 2) + 1);
    choose(hosted, 'cmbOrderByKey', order < 2 ? 0 : 1);
  } else if (word === 'SEE' && isOfValues) mirrorFunction(hosted, details);
  else if (word === 'TOT' && isOfValues) choose(hosted, 'cmbTotal', details[0] ?? '');
  else if (word === 'GrafCol' && isOfValues) tickBox(hosted, 'ckChart', Boolean(column?.bPlotted));
}

function mirrorFunction(hosted: PropertiesPage, [mask = '', base = '', form = base && '0']: readonly string[]): void {
  const [group] = GROUPS.find(([, masks]) => masks.includes(Number(mask))) ?? [];
  if (group !== undefined) {
    choose(hosted, 'cmbShowAs', group);
    choose(hosted, 'cmbShowAs2', mask);
  } else if (Number(mask) === codes.NFM_Comparative) {
    choose(hosted, 'cmbShowAs', mask);
    choose(hosted, 'cmbShowAs2', form);
    choose(hosted, 'cmbShowAs3', base);
  } else if (SINGLE_MASKS.includes(Number(mask))) choose(hosted, 'cmbShowAs', mask);
}

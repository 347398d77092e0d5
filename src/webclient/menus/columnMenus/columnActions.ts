/** What the choices in the menus of columns and rows do. */
import { page } from '../../../page';
import { isDesigning } from '../../common/pageKind';
import { sendWith } from '../../common/requests/forms';
import { parentPage } from '../../common/windows/parentPage';
import type { Key } from '../../data/catalogue/cubes';
import { StageNW } from '../../stage/posts/newWindows';
import { EASParamsNW } from '../../stage/tableCommands/analysisPage';
import { changeTable } from '../../stage/tableCommands/changeTable';
import { commandTable } from '../../stage/tableCommands/commandsForServer';
import { aimAt } from '../../stage/tableCommands/target';
import { AddVisibility } from '../columnDialogs/visibilityRule';
import { type MenuTarget, menuTarget } from '../menuTarget';
import { cubeOf, indicatorOf } from '../tableContents';
import { TDEAS } from '../tableToolbar/tableToolbar';
import { editColumnFilter, editing, titleOf } from './editing';
import { SetHiddenPivsElems } from './hiddenPivots';
import { configureTrend, seeColumnAs } from './seeAs';
import { VisCol } from './shownRows';
import { askForTitle } from './textDialog';

type Action = (target: MenuTarget) => void;
type DetailedAction = (target: MenuTarget, detail: string) => void;

/** These go to the server as they are, with the column or row. */
const PLAIN_COMMANDS = [
  'HideRow',
  'DelRow',
  'DelCol',
  'SHOWKEYS',
  'ShowColImages',
  'SHOWPIVDET',
  'SHOWPIVTOTLEFT',
  'UseFilterDates',
  'SHOWBACKADVANCE',
  'SHOWADVANCEVALUE',
  'ADVANCETOPLEVEL',
  'ShowPeriodTitle',
  'ShowSubtotalPivotRight',
];

const actions = new Map<string, Action>([
  ...PLAIN_COMMANDS.map(
    (word) => [word, ({ id, tableId }: MenuTarget) => commandTable(tableId, word, `${id}`)] as const,
  ),
  ...Object.entries(editing),
  ...Object.entries({
    GrafCol: ({ id, tableId }) => changeTable(tableId, 'GrafCol', `${id}`),
    HIDE: ({ id, tableId }) => changeTable(tableId, 'HIDE', `${id}`),
    SubTotal: ({ id, tableId }) => commandTable(tableId, 'SubDim', `${id}`),
    Order0: (target) => sortRows(target, 'ORDER,0,0'),
    Order1: (target) => sortRows(target, 'ORDER,0,1'),
    Order2: (target) => sortRows(target, 'ORDER,1,0'),
    Order3: (target) => sortRows(target, 'ORDER,1,1'),
    ColTitle: (target) => rename(target, 'ColTitle'),
    RowTitle: (target) => rename(target, 'RowTitle'),
    SetHiddenPivsElems: () => SetHiddenPivsElems(),
    AddVisibility: ({ id, tableId }) => AddVisibility(tableId, id, ''),
    CONFIGTREND: () => configureTrend(),
    GENINFO_DESCR: showIndicatorInformation,
    'DPD,': ({ id, tableId }) => commandTable(tableId, 'DelPiv', `${id}`),
    'DPS,': ({ id, tableId }) => commandTable(tableId, 'SubPiv', `${id}`),
  } satisfies Record<string, Action>),
]);

/** Choices that go on: with a number, a key or a name. */
const detailedActions: Readonly<Record<string, DetailedAction>> = {
  'TOT,': ({ id, tableId }, type) => changeTable(tableId, 'ColTotal', `${id},${type}`),
  'CMP,': ({ id, tableId }, comparison) => commandTable(tableId, 'CompPeriods', `${id},${comparison},`),
  'SEE,': (target, mask) => seeColumnAs(target, 'SeeAs', mask),
  'DUP,': (target, mask) => seeColumnAs(target, 'DuplicateAs', mask),
  'CHART,': drawColumn,
  VDynProp_: ({ id }, rule) => VisCol(id, rule),
  Visibility_: ({ id, tableId }, rule) => AddVisibility(tableId, id, rule),
  ColAlarm: ({ id, tableId }, alarm) => commandTable(tableId, 'ColAlarm', `${id},${alarm}`),
  ColTCFilter: editColumnFilter,
  'PIV,': ({ id, tableId }, dimension) => {
    commandTable(tableId, 'AddPiv', `${page.arrTCPivotCub[tableId]},${dimension},${id}`);
  },
  EditionMode: (_, tableId) => TDEAS(`EditionMode${tableId}`),
};

/** The key of a choice. A number is a dimension that takes the place of the column's. */
export function colAction(choice: Key): void {
  const target = menuTarget();
  aimAt(target.tableId);
  if (typeof choice === 'number') {
    commandTable(target.tableId, 'ChangeDim', `${cubeOf(target.tableId)},${choice}_XWS_${target.id}`);
    return;
  }
  const action = actions.get(choice);
  if (action) {
    action(target);
    return;
  }
  const beginning = Object.keys(detailedActions).find((each) => choice.startsWith(each));
  if (beginning) detailedActions[beginning]?.(target, choice.slice(beginning.length));
}

/** The server may have to do it, and knows tabs in the ids of clones by another word than the painted table. */
function sortRows({ id, tableId, clone }: MenuTarget, order: string): void {
  const column = clone === undefined ? id : `${id}|${clone.replaceAll('_XWTab_', '_XWSChr9_')}`;
  changeTable(tableId, 'ORDER', `${order},${column}`);
}

function rename(target: MenuTarget, option: 'ColTitle' | 'RowTitle'): void {
  const title = titleOf(target, option === 'RowTitle');
  if (title !== undefined) askForTitle(target, option, title);
}

/** In a dashboard that is being edited the chart becomes part of it; otherwise it opens as an analysis. */
function drawColumn({ id, tableId }: MenuTarget, kind: string): void {
  const value = `${kind}_XWSep_${id}`;
  if (parentPage()?.bDashEditionMode) commandTable(tableId, 'CHARTCOLGalleryScs', value);
  else EASParamsNW('CHARTCOLGallery', value);
}

/** What the server knows about the column's indicator, in a window of its own. */
function showIndicatorInformation(target: MenuTarget): void {
  const indicator = indicatorOf(target);
  if (indicator === undefined) return;
  const EASMD = `2,${cubeOf(target.tableId)},DSSxDIM,GENINFO_DESCR,${indicator}`;
  sendWith({ EASMD }, () => StageNW(`${isDesigning() ? '' : '../../'}gen_info.php`));
}

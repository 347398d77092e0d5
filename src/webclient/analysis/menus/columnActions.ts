/** What the choices in the menu of a column do. */

import { page } from '../../../page';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { isInApp } from '../../common/pageContext';
import { isSet } from '../../common/values/flags';
import type { Key } from '../../data/catalogue/cubes';
import { SetConfigAdvance } from '../../menus/columnDialogs/progressBars';
import { ColFilter } from '../../menus/columnDialogs/unfilteredDimensions';
import { AddVisibility } from '../../menus/columnDialogs/visibilityRule';
import { type MenuTarget, menuTarget } from '../../menus/menuTarget';
import { analysisTable } from '../../table/model/tablesOfPage';
import { StageNW } from '../drillNavigation/windows';
import { frameSet } from '../page/frameSet';
import '../page/sharedValues';
import { EASParams } from '../requests/sameWindow';
import { CheckCB, GetDialogValues } from '../rows/tickingSeveral';
import { updatePropValues } from '../workspace/propertiesPanel/mirroring';
import { changeAnalysis } from './changeAnalysis';
import { editColumn, editTableFilter } from './editing';
import { seeColumnAs } from './seeAs';
import { VisCol } from './shownRows';

type Action = (target: MenuTarget) => void;

/** These go to the server as they are, with the column. */
const PLAIN_COMMANDS = [
  'SHOWKEYS',
  'SHOWPIVDET',
  'SHOWPIVTOTLEFT',
  'ShowColImages',
  'SHOWBACKADVANCE',
  'SHOWADVANCEVALUE',
  'ADVANCETOPLEVEL',
];

const actions = new Map<string, Action>([
  ...PLAIN_COMMANDS.map((word) => [word, ({ id }: MenuTarget) => EASParams(word, `${id}`)] as const),
  ...Object.entries({
    SubTotal: ({ id }) => EASParams('SubDim', `${id}`),
    GrafCol: ({ id }) => changeAnalysis('GrafCol', `${id}`),
    Order0: ({ id }) => changeAnalysis('ORDER', `ORDER,0,0,${id}`),
    Order1: ({ id }) => changeAnalysis('ORDER', `ORDER,0,1,${id}`),
    Order2: ({ id }) => changeAnalysis('ORDER', `ORDER,1,0,${id}`),
    Order3: ({ id }) => changeAnalysis('ORDER', `ORDER,1,1,${id}`),
    HIDE: ({ id }) => changeAnalysis('HIDE', `${id}`),
    DelCol: removeColumn,
    ColFilter: ({ id }) => ColFilter(id),
    CONFIGADVANCEPOS: () => SetConfigAdvance('CONFIGADVANCEPOS'),
    CONFIGADVANCENEG: () => SetConfigAdvance('CONFIGADVANCENEG'),
    CheckAll: () => CheckCB(-1),
    UnCheckAll: () => CheckCB(0),
    CheckFirst: () => GetDialogValues(490, 'CheckFirst'),
    CheckLast: () => GetDialogValues(491, 'CheckLast'),
    FilterTable: editTableFilter,
    GENINFO_DESCR: showIndicatorInformation,
  } satisfies Record<string, Action>),
]);

/** Choices that go on: with a number, a key or a name. */
const detailedActions: Readonly<Record<string, (target: MenuTarget, detail: string) => void>> = {
  'TOT,': ({ id }, type) => changeAnalysis('ColTotal', `${id},${type}`),
  'CMP,': ({ id }, comparison) => EASParams('CompPeriods', `${id},${comparison},`),
  'CHART,': ({ id }, kind) => EASParams('CHARTCOLGallery', `${kind}_XWSep_${id}`),
  SHOWCOL_: (_, id) => EASParams('SHOWCOL', id),
  Visibility_: ({ id, tableId }, rule) => AddVisibility(tableId, id, rule),
};

/** The key of a choice. A number is a dimension that takes the place of the column's. */
export function colAction(choice: Key): void {
  const target = menuTarget();
  if (typeof choice === 'number') EASParams('ChangeDim', `${page.nCube},${choice}_XWS_${target.id}`);
  else if (choice.startsWith('VDynProp_')) VisCol(target.id, choice);
  else {
    const done = carryOut(choice, target);
    if (done) updatePropValues(done); // the panel beside the table follows
  }
}

/** What is done, or nothing while that waits for an answer. */
function carryOut(choice: string, target: MenuTarget): string | undefined {
  if (/^(?:DUP|SEE),/.test(choice)) return seeColumnAs(choice, target.id);
  if (editColumn(choice, target)) return choice;
  const beginning = Object.keys(detailedActions).find((each) => choice.startsWith(each));
  if (beginning) detailedActions[beginning]?.(target, choice.slice(beginning.length));
  else actions.get(choice)?.(target);
  return choice;
}

/** The phone app removes it from an analysis of the data that it holds; otherwise the server does. */
function removeColumn({ id }: MenuTarget): void {
  if (isInApp() && isSet(frameSet()?.bUploadData)) analysisTable()?._easdrop('DelCol', `${id}`);
  else EASParams('DelCol', `${id}`);
}

/** What the server knows about the column's indicator, in a window of its own. */
function showIndicatorInformation({ id }: MenuTarget): void {
  const cube = fieldWithId('EASCube')?.value;
  const column = analysisTable()?.aColumns[id];
  if (cube === undefined || !column) return;
  setFieldValue('EASMD', `2,${cube},DSSxDIM,GENINFO_DESCR,${column.nKey}`);
  StageNW('gen_info.php');
  setFieldValue('EASMD', fieldWithId('EASMDBack')?.value ?? '');
}

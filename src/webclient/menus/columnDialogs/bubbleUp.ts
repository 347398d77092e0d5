/** Alarms of a dimension's members, which show already in the rows above them. */
import { page } from '../../../page';
import { isAnalysis } from '../../common/pageKind';
import { readablePage } from '../../common/windows/otherPages';
import { parentPage } from '../../common/windows/parentPage';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import '../../data/dataPage/sharedValues';
import '../../data/periods/settings';
import { columnSetting, tableSetting } from '../../data/stageState/tableSettings';
import type { ColumnId } from '../../table/model/ids';
import { type MenuTarget, menuTarget } from '../menuTarget';
import { cubeOf } from '../tableContents';
import { alarmsOfIndicator, dimensionsOfIndicator } from './indicatorFacts';
import { clientPage, type Dialog, openDialog, sendCommand, tableOf } from './openDialog';

declare module '../../../page' {
  interface PageState {
    /** The dimensions of the table that a dialog is about, or of the analysis: ",4,7,". */
    sDims?: unknown;
    /** The colours of the repository's alarms, beside their keys. */
    aAlarmBKGC?: readonly string[];
    aAlarmFC?: readonly string[];
  }
}

export function BubbleUp(id: ColumnId): void {
  const target = { ...menuTarget(), id };
  const column = tableOf(target)?.aColumns[id];
  if (isAnalysis() && !column) return;
  if (!isAnalysis()) describeTable(target.tableId);
  const saved = isAnalysis() ? column?.sBubbleUp : columnSetting(target.tableId, id, 'bubbleUp');
  const kept = [id] as const;
  askForBubbleUp(target, readBubbleUp(String(saved ?? '')), { kept, onAnswer: dcb_BubbleUp_utils });
}

/** Whoever asks has said before which table it is about. */
export function askForBubbleUp<Kept extends readonly unknown[]>(
  target: MenuTarget,
  { type, dimension, alarms, isSet }: SavedBubbleUp,
  asked: Pick<Dialog<Kept, string>, 'kept' | 'onAnswer' | 'onCancel'>,
): void {
  const { aAlarmKeys, aAlarmDescs, aAlarmBKGC, aAlarmFC } = alarmCatalogue();
  const { nCube, sDims, bNFTPeriod, sTBPeriod_Key } = page;
  const [names, keys, arePeriods] = [page.aDimNames, page.aDimKeys, page.aDimIsPeriod].map((list) => [
    ...(list[nCube] ?? []),
  ]);
  openDialog({
    address: clientPage('bubbleup_prop.php'),
    size: [600, 450],
    given: [
      'Bubble Up',
      window,
      nCube,
      sDims,
      names,
      keys,
      aAlarmKeys,
      aAlarmDescs,
      aAlarmBKGC,
      aAlarmFC,
      dimension,
      type,
      alarms,
      isSet,
      bNFTPeriod,
      alarmsOfIndicator(target),
      arePeriods,
      dimensionsOfIndicator(target) ?? [],
      sTBPeriod_Key,
    ],
    ...asked,
  });
}

export function dcb_BubbleUp_utils(answer: string, kept: readonly [column: ColumnId]): void {
  sendCommand(kept, 'BubbleUp', `${kept[0]}_XWS_${answer}`);
}

/** The page of an analysis says this of its only table. */
function describeTable(tableId: string): void {
  Object.assign(page, {
    nCube: cubeOf(tableId),
    sDims: tableSetting(tableId, 'dimensions') ?? '',
    bNFTPeriod: tableSetting(tableId, 'hasPeriodColumn') ?? 0,
    sTBPeriod_Key: tableSetting(tableId, 'periodKey') ?? -1,
  });
}

/** An analysis has them in the page around it, a dashboard in the explorer beside it: that may still have to load. */
function alarmCatalogue(): Partial<typeof page> {
  const around: Partial<typeof page> = parentPage() ?? {};
  const explorer: Partial<typeof page> | undefined = readablePage(Reflect.get(around, 'treeFrame'));
  return !isAnalysis() && explorer?.aAlarmKeys ? explorer : around;
}

interface SavedBubbleUp {
  type: number;
  dimension: Key;
  /** By their keys. The first place says whether all alarms count. */
  alarms: (boolean | number)[];
  isSet: boolean;
}

/** "5,0%#AS#%3%#AS#%7#tipo#1": a dimension and whether only some alarms count, these, and how they show. */
function readBubbleUp(text: string): SavedBubbleUp {
  if (!text) return { type: 0, dimension: -1, alarms: [true], isSet: false };
  const [chosen = '', type = ''] = text.split('#tipo#');
  const [first = '', ...keys] = chosen.split('%#AS#%');
  const [dimension = '', flag = ''] = first.split(',');
  const alarms: (boolean | number)[] = [Number.parseInt(flag, 10) === 0];
  for (const key of keys.map((each) => Number.parseInt(each.replaceAll(',', ''), 10))) if (key) alarms[key] = key;
  return { type: Number.parseInt(type, 10), dimension: Number.parseInt(dimension, 10), alarms, isSet: true };
}

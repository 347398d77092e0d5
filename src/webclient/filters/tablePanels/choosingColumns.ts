/** What a person ticks in a panel decides which columns of its table show. */
import { addActions } from '../../common/actions/allowedCalls';
import { callOwn } from '../../common/components/ownFunctions';
import { logFailure } from '../../common/log';
import { measureColumns } from '../../stage/columnChoice/measureColumns';
import { paintedCopies, showColumns, sourceOf } from '../../stage/columnChoice/paintedColumns';
import { ExecTDShowCol } from '../../stage/columnChoice/showChosenColumns';
import { refreshTableCharts } from '../../stage/tables/charts';
import { change } from '../../table/commands/commandParts';
import { setStageTableScroll } from '../../table/frozen/scrolling';
import { LOADED } from '../../table/model/arrival';
import { tableWithId } from '../../table/model/tablesOfPage';
import { boxWithId, tick } from '../dimension/tickBoxes';
import { SHTF } from './choosingRows';
import { COLUMNS } from './columnItems';

/** With no column left, or a click on "All", every column shows. */
export function SHTColF(tableId: string, box: HTMLInputElement): void {
  const all = boxWithId(`tf_all_${tableId}_${COLUMNS}`);
  const boxes = measureColumns(tableId).map(({ id }) => [id, boxWithId(`tf_${tableId}_${id}_${COLUMNS}`)] as const);
  const showsAll = box === all || !boxes.some(([, each]) => each?.checked);
  if (showsAll) for (const [, each] of boxes) tick(each);
  tick(all, false);
  const shown = Object.fromEntries(boxes.flatMap(([id, each]) => (each ? [[id, each.checked]] : [])));

  const table = tableWithId(tableId);
  // What the server paints may have names over several columns. Those of pivot clones are not among the boxes.
  const isFromServer = table !== undefined && table.nDataFromGJD !== LOADED;
  const hasSharedNames = isFromServer && !table.bIndRows && table.bShowIndGroups && table.nPivots === 0;
  if (!hasSharedNames) {
    SHTableColFilter(tableId, shown);
    return;
  }
  const ids = Object.entries(shown).flatMap(([id, isShown]) => (isShown ? Number(id) : []));
  ExecTDShowCol(tableId, ids.sort((one, other) => one - other).join());
}

/** Shows and hides columns, by their ids, with their pivot clones and in the table's charts. */
export function SHTableColFilter(tableId: string, shown: Readonly<Record<string, boolean>>): void {
  try {
    const table = tableWithId(tableId);
    for (const [id, isShown] of Object.entries(shown)) {
      const column = table?.aColumns[id];
      if (table && column) change(table, column, { bVisible: isShown, bHiddenChart: !isShown });
    }
    const painted = new Set<string>();
    for (const id of paintedCopies(tableId)) {
      showColumns(id, (column) => {
        painted.add(sourceOf(column));
        return shown[sourceOf(column)];
      });
      setStageTableScroll(id);
    }
    const isFilledHere = table?.nDataFromGJD === LOADED;
    const isMissing = Object.entries(shown).some(([id, isShown]) => isShown && !painted.has(id));
    if (isFilledHere && isMissing) {
      table._paintTable();
      SHTF(tableId, null);
    }
    if (isFilledHere) refreshTableCharts(tableId);
    else if (table) callOwn(`paintTableForJS_${tableId}`);
  } catch (error) {
    logFailure('SHTableColFilter', error);
  }
}

addActions({ SHTColF });

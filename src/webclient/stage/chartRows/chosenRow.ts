/** A click on a row of a table shows that row in the table's chart and gauge. */
import { page } from '../../../page';
import { EASParamsJS } from '../../chart/requests/requests';
import { addActions } from '../../common/actions/allowedCalls';
import '../../common/menus/settings';
import { markSelectedRow } from '../../common/looks/rowHighlight';
import { onlyOnServer } from '../../common/requests/onServer';
import { NOT_REQUESTED } from '../../table/model/arrival';
import { Is_TD } from '../../table/model/ids';
import { tableWithId } from '../../table/model/tablesOfPage';
import { myLog } from './log';
import {
  askForHotPoints,
  kinds,
  type PictureKind,
  pictureOf,
  remember,
  showHotPoints,
  stopWaiting,
} from './serverPictures';

declare module '../../../page' {
  interface PageState {
    /** The clicks that came while the server was still drawing. */
    iCancelled_Call_fSyncCompJS: number;
  }
}
page.iCancelled_Call_fSyncCompJS ??= 0;

/** From then on whoever clicks again and again ends the waiting. */
const PATIENCE = 3;

addActions({ fSyncCompJS });

export function fSyncCompJS(row: HTMLElement): void {
  if (!page.bLoading || isWaiting()) return;
  const [number, level] = ['trNoF', 'trLevel'].map((name) => row.getAttribute(name));
  const tableId = row.closest('table')?.id.replace(/^Table|_FreezeDims$/g, '');
  if (!number || !level || !tableId) return;
  const table = tableWithId(tableId);
  if (table && table.nDataFromGJD !== NOT_REQUESTED) {
    EASParamsJS('CHARTRowFilter', number, table);
    return;
  }
  const isTotal = level === '0' && Is_TD(tableId);
  for (const kind of ['CHART_', 'GAU_'] as const) showPicture(kind, { tableId, number, level, isTotal, row });
}

/** The click is lost then. */
function isWaiting(): boolean {
  const waiting = (['CHART_', 'GAU_'] as const).find((kind) => page[kinds[kind].timer] !== 0);
  if (!waiting) return false;
  page.iCancelled_Call_fSyncCompJS++;
  if (page.iCancelled_Call_fSyncCompJS >= PATIENCE) stopWaiting(waiting);
  return true;
}

interface ClickedRow {
  tableId: string;
  number: string;
  level: string;
  /** The total stands for the whole table. */
  isTotal: boolean;
  row: HTMLElement;
}

function showPicture(kind: PictureKind, { tableId, number, level, isTotal, row }: ClickedRow): void {
  const { image, name } = pictureOf(tableId, kind) ?? {};
  if (!image) return;
  const { drawn, hotPoints } = kinds[kind];
  const file = `temp/${name}${isTotal ? '' : `_R${number}`}`;
  const place = isTotal ? '0' : number;
  // Other figures have a picture with another name, and its rows are still to be drawn.
  const isDrawn = page[drawn][tableId]?.[place] === `${file}.png`;
  if (!isDrawn) delete page[hotPoints][tableId]?.[place];
  if (!isTotal && !isDrawn && kind === 'CHART_') myLog(`Asking for Chart TR=${number}  Level=${level}`);
  const query = `filenameimg=${name}&trNoF=${number}${kind === 'GAU_' ? '&bGauge=1' : ''}`;
  const address = isDrawn ? `${file}.png` : `../../getimagecharttablerow.php?${query}`;
  image.src = isTotal ? `${file}.png` : onlyOnServer(address);
  const markup = page[hotPoints][tableId]?.[place];
  if (markup === undefined) askForHotPoints(tableId, isTotal ? '' : number, kind, file);
  else showHotPoints(tableId, kind, markup);
  remember(page[drawn], tableId, place, `${file}.png`);
  markSelectedRow(row, tableId);
}

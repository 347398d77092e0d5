/** Shows the chosen ones of a table's columns with values. The choice is for the moment: the server never learns of it. */
import { page } from '../../../page';
import { callOwn } from '../../common/components/ownFunctions';
import { GetElementWithId } from '../../common/elements';
import { logFailure } from '../../common/log';
import type { Key } from '../../data/catalogue/cubes';
import '../../data/stageState/components';
import { tableSetting } from '../../data/stageState/tableSettings';
import { setStageTableScroll } from '../../table/frozen/scrolling';
import { LOADED } from '../../table/model/arrival';
import { tableWithId } from '../../table/model/tablesOfPage';
import { refreshTableCharts } from '../tables/charts';
import { setJovrelTable2 } from '../tables/dataArrival';
import { measureColumns } from './measureColumns';
import { columnOf, JOINT, paintedCopies, partsIn, showColumns, sourceOf } from './paintedColumns';

/** By the id of a column, or of a pivot clone, in the forms in which it is looked up. */
export type VisibleColumns = Readonly<Record<string, true>>;

/** What lines add to a column, and to the table, in pixels. */
const LINE = 3;
const BORDER = 5;

/**
 * Shows these columns, "3,5", and hides the others with values. In a table with pivots it names their clones: the column,
 * "-" and the members, joined by tabs; "#XWMenos#" stands for a "-" in these.
 */
export function ExecTDShowCol(tableId: string, columns: Key): void {
  try {
    const table = tableWithId(tableId);
    const isFilledHere = table?.nDataFromGJD === LOADED;
    const hasPivots = Number(tableSetting(tableId, 'nPivots') ?? 0) > 0;
    const visible = readColumns(String(columns), hasPivots);
    if (page.bOffline && table && isFilledHere) {
      setJovrelTable2(tableId, false, visible);
      table._updateInputMD();
      return;
    }
    const measures = new Set(measureColumns(tableId).map(({ id }) => id));
    if (measures.size === 0) return;
    for (const id of paintedCopies(tableId)) {
      showColumns(id, (column) => (measures.has(sourceOf(column)) ? column in visible : undefined));
      if (id === tableId && !hasPivots) fitGroupNames(tableId, visible);
      fitWidth(tableId, id, measures);
      setStageTableScroll(id);
    }
    if (isFilledHere) refreshTableCharts(tableId);
    else if (table) callOwn(`paintTableForJS_${tableId}`);
  } catch (error) {
    logFailure('ExecTDShowCol', error);
  }
}

function readColumns(columns: string, hasPivots: boolean): VisibleColumns {
  const entries = columns.split(',').filter(Boolean);
  const ids = entries.flatMap((entry) => {
    const [source = '', ...members] = entry.split('-').map((part) => part.replaceAll('#XWMenos#', '-'));
    if (!hasPivots || members.length === 0) return source;
    const clone = `${source}\t${members.join('-')}`;
    return [source, clone, clone.replace(/\t$/, '').replaceAll('\t', JOINT)]; // some end with another tab
  });
  return Object.fromEntries(ids.map((id) => [id, true]));
}

/** The name of a group spans those of its columns that show. Each has its own span in an attribute. */
function fitGroupNames(tableId: string, visible: VisibleColumns): void {
  for (const cell of partsIn(`H${tableId}`, 'th[colsids]')) {
    const members = cell.getAttribute('colsids')?.split('_') ?? [];
    const spans = members.map((id) => (id in visible && Number(cell.getAttribute(`colid_${id}`))) || 0);
    const span = spans.reduce((sum, each) => sum + each, 0);
    cell.style.display = span > 0 ? '' : 'none';
    if (span > 0) cell.setAttribute('colspan', String(span));
  }
}

/** A table that the server has given a width gets that of the columns which show. */
function fitWidth(tableId: string, paintedId: string, measures: ReadonlySet<string>): void {
  const [box, content, ...links] = [tableSetting(tableId, 'widths') ?? []].flat(2).map(Number);
  if (!box || !content || box < 0 || content < 0) return;
  let width = BORDER;
  for (const col of partsIn(`Table${paintedId}`, 'col[colid]')) {
    const source = sourceOf(columnOf(col));
    const own = col.style.display === 'none' ? 0 : Number.parseFloat(col.getAttribute('width') ?? '') || 0;
    const hasLine = measures.has(source) || links.includes(Number(source));
    if (own > 0) width += own + (hasLine ? LINE : 0);
  }
  GetElementWithId(`Table${paintedId}`)?.setAttribute('width', `${width}px`);
  const rows = GetElementWithId(`DivScrollH${paintedId}`);
  if (rows) rows.style.width = `${width + Math.max(box - content, 0)}px`;
}

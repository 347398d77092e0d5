/** Shows in the cells of tables the small pictures that the server has drawn for them. */
import { page } from '../../../page';
import { attempt, call } from '../../common/attempt';
import { clearFailure, markFailed } from '../../common/components/componentMarks';
import { GetElementWithId } from '../../common/elements';
import { isDesigning } from '../../common/pageKind';
import { failureOf } from '../../common/requests/failureText';
import '../../common/pageContext';
import '../../common/texts/table';
import '../../common/valuesOfEveryPage';
import { onlyOnServer } from '../../common/requests/onServer';
import type { Key } from '../../data/catalogue/cubes';
import { columnSetting, tableSetting } from '../../data/stageState/tableSettings';
import { JOINT } from '../columnChoice/paintedColumns';
import { pivotColumns } from './pivotMembers';
import { copiesWithPictures, type PaintedCopy, tablesWithPictures } from './tables';

/** Where the export finds a page whose pictures lie beside it. */
export const BESIDE_PICTURES = '../../../';

interface Kind {
  /** Stands in the names of a column's pictures. */
  name(column: Key): string;
  height: string;
  width: string;
}

/** By what the values of a column are seen as. */
const KINDS: Readonly<Record<number, Kind>> = {
  35: { name: (column) => `_trend_ColC${column}`, height: '39px', width: '115px' },
  37: { name: () => '_gauge', height: 'auto', width: 'auto' },
  38: { name: (column) => `_bullet_ColC${column}`, height: 'auto', width: 'auto' },
};

export function loadGraphTrend(): void {
  for (const tableId of tablesWithPictures()) attempt({ loadGraphTrend: () => showPicturesOf(tableId) });
  if (page.bExportDash) call(window, { returnExportDash: [] });
}

function showPicturesOf(tableId: string): void {
  clearFailure([tableId]);
  const columns = [tableSetting(tableId, 'columns') ?? []].flat() as Key[];
  const members = pivotColumns(tableId);
  for (const copy of copiesWithPictures(tableId)) {
    const rows = rowsOf(copy);
    for (const column of columns) {
      const kind = KINDS[Number(columnSetting(tableId, column, 'seenAs'))];
      const keys = copy.id === tableId ? members.map((member) => column + member) : [String(column)];
      if (kind) for (const row of rows) for (const key of keys) showPicture(copy, row, key, kind, column);
    }
  }
}

/** The numbers of those that have pictures. Where a table shows as cards, several of its rows share one of the page. */
function rowsOf({ id, hasTotals }: PaintedCopy): string[] {
  const body = GetElementWithId(`BT${id}`);
  const rows = body?.querySelectorAll(body.hasAttribute('vcm') ? 'tr [trNoF]' : 'tr[trNoF]') ?? [];
  return Array.from(rows).flatMap((row) => {
    const isLeftOut = !hasTotals && row.getAttribute('bTotal') === '1';
    return (!isLeftOut && row.getAttribute('trNoF')) || [];
  });
}

function showPicture({ id, fileName }: PaintedCopy, row: string, key: string, kind: Kind, column: Key): void {
  const place = `${id}_R${row}_C${key}`;
  const usual = GetElementWithId(place);
  const element = usual ?? (key.includes(JOINT) ? GetElementWithId(place + JOINT) : null);
  if (!element) return;
  const name = kind.name(column);
  const address = onlyOnServer(`${folder()}${fileName}${name}_R${row}C${key}${usual ? '' : JOINT}.png`);
  if (element.parentElement) DisableOnClick(element.parentElement, name);
  if (!(element instanceof HTMLImageElement)) {
    element.style.backgroundImage = `url("${CSS.escape(address)}")`;
    return;
  }
  const { height, width } = kind;
  Object.assign(element.style, { height, width, visibility: '' });
  element.onerror = () => {
    element.style.visibility = 'hidden';
    markFailed([id], failureOf());
  };
  element.src = address;
}

function folder(): string {
  if (page.bExportDash && page.jsDir === BESIDE_PICTURES) return '';
  return page.jsDir === '' || isDesigning() ? `${page.repository}/temp/` : 'temp/';
}

/** Trends lead on to more; gauges and bullets do not. */
export function DisableOnClick(element: Element, name: string): void {
  if (name.includes('_trend_')) return;
  element.removeAttribute('onclick');
  const style = element.getAttribute('style');
  if (style) element.setAttribute('style', style.replace(/pointer/gi, 'default'));
}

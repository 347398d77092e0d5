/** The designer's list of components has their boxes too: the property pages begin with these values. */
import type { StagePage } from '../../../../page';
import { getChartDefault } from '../../../chart/definition/defaults';
import {
  FT_ANF,
  FT_BANNER,
  FT_CELDAPLUS,
  FT_CHART,
  FT_DIMENSION,
  FT_ENLAZADOR,
  FT_GAUGE,
  FT_HTML,
  FT_IMAGE,
  FT_LINE,
  FT_MAP,
  FT_OPERANDO,
  FT_OPERANDO_DIVISOR,
  FT_PANEL,
  FT_PHYS_TABLE,
  FT_PROGRESSBAR,
  FT_SPINPERIODO,
} from '../../../common/components/componentTypes';
import { getID_Component } from '../../../common/components/designedIds';
import { tableWithId } from '../../../table/model/tablesOfPage';
import { typeIn } from '../components';
import type { Box } from './boxes';

/** By type: the place of left in a component's properties. Top, width and height come right behind it. */
const PLACES: Readonly<Record<number, number>> = {
  [FT_LINE]: 0,
  [FT_PANEL]: 0,
  [FT_GAUGE]: 1,
  [FT_HTML]: 2,
  [FT_IMAGE]: 4,
  [FT_OPERANDO]: 8,
  [FT_OPERANDO_DIVISOR]: 8,
  [FT_MAP]: 8,
  [FT_BANNER]: 10,
  [FT_SPINPERIODO]: 16,
  [FT_DIMENSION]: 18,
  [FT_PROGRESSBAR]: 19,
  [FT_ENLAZADOR]: 24,
  [FT_ANF]: 29,
  [FT_PHYS_TABLE]: 29,
  [FT_CELDAPLUS]: 33,
};
/** Of a table: whether it is as large as what it shows. */
const FITS_CONTENT = 35;

/** Types without a place keep their box in a record, which the others may have besides. */
export function updateSizePositionInMD(
  left: number,
  top: number,
  width: number,
  height: number,
  component: string,
  changesSize = false,
): void {
  const { INFO } = (window as unknown as StagePage).aCompsInfo ?? {};
  const values = [left, top, width, height];
  if (!INFO || !component || values.some((value) => value === undefined || value === null)) return;
  const type = typeIn(component);
  if (changesSize && isTable(type)) keepSize(component);
  if (type === FT_CHART) placeChart(component, values);

  const entry: unknown = INFO[component];
  const place = PLACES[type];
  if (typeof entry === 'string') {
    if (place !== undefined) Object.assign(INFO, { [component]: withBox(entry.split('_'), place, values).join('_') });
  } else if (Array.isArray(entry)) {
    if (place !== undefined && !isNamedGauge(type, entry)) withBox(entry, place, values);
    if (changesSize && isTable(type)) entry[FITS_CONTENT] = 0;
    const { objectdata } = entry as { objectdata?: Box };
    if (objectdata) Object.assign(objectdata, { left, top, width, height });
  }
}

export function isTable(type: number): boolean {
  return type === FT_ANF || type === FT_PHYS_TABLE;
}

function withBox(properties: unknown[], place: number, values: readonly number[]): unknown[] {
  return Object.assign(properties, Object.fromEntries(values.map((value, index) => [place + index, value])));
}

/** The server may keep the name of a gauge where its box would go. */
function isNamedGauge(type: number, [, nameOrLeft]: readonly unknown[]): boolean {
  return type === FT_GAUGE && typeof nameOrLeft === 'string' && Number.isNaN(Number(nameOrLeft));
}

/** A table that somebody has resized no longer fits itself to its content. */
function keepSize(component: string): void {
  const table = tableWithId(getID_Component(component));
  if (table) table.bAdjustTable = false;
}

/** A chart's place is the beginning of its definition, which its table has. */
function placeChart(component: string, values: readonly number[]): void {
  const table = tableWithId(component.replace(`${FT_CHART}_`, 'TD'));
  if (!table) return;
  const definition = (table.GraphMD || getChartDefault()).split(',');
  table.GraphMD = [...values, ...definition.slice(values.length)].join();
}

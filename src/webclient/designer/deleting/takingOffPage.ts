/** Takes a component off the page, and out of everything that the page knows of it. The server is told separately. */
import { page } from '../../../page';
import '../../chart/gauges/gauge';
import {
  FT_ANF,
  FT_CELDAPLUS,
  FT_CHART,
  FT_CHARTCELL,
  FT_DIMENSION,
  FT_GAUGE,
  FT_MAP,
  FT_OPERANDO,
  FT_OPERANDO_DIVISOR,
  FT_PHYS_TABLE,
} from '../../common/components/componentTypes';
import { getFT_Component, getID_Component } from '../../common/components/designedIds';
import '../../data/stageState/components';
import '../../data/stageState/tables';
import { keepTableSetting, tableSetting } from '../../data/stageState/tableSettings';
import '../../maps/model/map';
import type { cJovrelTable } from '../../table/model/table';
import '../../table/model/table/filterPanel';
import { tableWithId } from '../../table/model/tablesOfPage';
import '../components/metadata';
import { partsOf } from '../layout/committing/filterParts';
import { numberIn, settingsOf, typeIn } from '../layout/components';
import type { MovingObject } from '../layout/selectionFrame/movingObject';
import '../layout/selectionState';
import { PLACES, placeOf } from '../../common/components/componentSettings';

/** By its frame, or by the id of its element. A selected component isn't any more. */
export function deleteComp(selection: MovingObject | null | undefined, elementId?: string): void {
  const id = elementId ?? selection?.divOrig?.id;
  const component = id && getFT_Component(id);
  const frame =
    selection ?? framesOfSelection().find(({ divOrig }) => divOrig && getFT_Component(divOrig.id) === component);
  if (frame) release(frame);
  if (!id || !component) return;
  const place = page.aCompsStg.indexOf(component);
  if (place >= 0) page.aCompsStg.splice(place, 1);
  if (isKeptForChart(component)) {
    hideTable(component);
    return;
  }
  REMOVALS[typeIn(component)]?.(component, id);
  forget(component);
  document.getElementById(id)?.remove();
}

function framesOfSelection(): MovingObject[] {
  return [page.oMovingObject, ...Object.values(page.aMovingObject)].filter((frame) => frame !== null);
}

/** The main selection stays, unless it is this one. */
function release(selection: MovingObject): void {
  const { oMovingObject: main, oDivOrigValid, aMovingObject: others } = page;
  selection.releaseMovingObject();
  for (const [key, frame] of Object.entries(others)) if (frame === selection) others[key] = null;
  if (main === selection) return;
  page.oMovingObject = main;
  page.oDivOrigValid = oDivOrigValid;
}

const REMOVALS: Readonly<Record<number, (component: string, elementId: string) => void>> = {
  [FT_DIMENSION]: (component, elementId) => {
    delete page.aDimColDataTableFilter[elementId];
    delete page.aMetaFilters[elementId];
    for (const [, part] of partsOf(component)) part.remove();
  },
  [FT_OPERANDO]: removeParts,
  [FT_OPERANDO_DIVISOR]: removeParts,
  [FT_ANF]: removeTable,
  [FT_PHYS_TABLE]: removeTable,
  [FT_CHART]: removeChart,
  [FT_CHARTCELL]: (component) => {
    turnOff(`${FT_CELDAPLUS}_${numberIn(component)}`, PLACES.value.showsChart);
  },
  [FT_MAP]: removeMap,
  [FT_GAUGE]: (component) => {
    delete page.oGauges[`GAU${numberIn(component)}`];
  },
};

function removeParts(_component: string, elementId: string): void {
  for (const part of elementsOf(elementId)) part.remove();
}

/** What the server's page has told of a table, by its id. */
const OF_TABLES = [
  'aMetaTD',
  'aIndKeysLevel',
  'aIndNamsLevel',
  'aDimsKeysOrig',
  'aColIndK',
  'aIndAlarms',
  'aDimsInd',
  'aColsEdit',
  'aStyle_Col',
  'aDimColDataTableFilter',
];

function removeTable(component: string): void {
  const tableId = getID_Component(component);
  for (const name of OF_TABLES) Reflect.deleteProperty(Object(Reflect.get(page, name)), tableId);
  for (const field of elementsOf(tableId)) if (field instanceof HTMLInputElement) field.value = '';
  document.getElementById(`DivScrollH${tableId}_FreezeDims`)?.parentElement?.remove();
}

/** A table with a chart goes on feeding it. */
function isKeptForChart(component: string): boolean {
  return Boolean(tableOf(component)?.bChart);
}

function hideTable(component: string): void {
  const element = document.getElementById(component);
  if (element) Object.assign(element.style, { visibility: 'hidden', display: 'none' });
  const table = tableOf(component);
  if (table) table.Visible = false;
}

function tableOf(component: string): cJovrelTable | undefined {
  return [FT_ANF, FT_PHYS_TABLE].includes(typeIn(component)) ? tableWithId(getID_Component(component)) : undefined;
}

function removeChart(component: string): void {
  const tableId = `TD${numberIn(component)}`;
  const table = tableWithId(tableId);
  if (!table?.Visible) return;
  Object.assign(table, { bChart: false, GraphMD: '' });
  forgetDrawing(tableId);
}

/** The menu of a table without chart or view offers new ones, and can't hide the table: nothing else shows it. */
function forgetDrawing(tableId: string): void {
  keepTableSetting(tableId, 'hasChart', 0);
  keepTableSetting(tableId, 'view', '');
  turnOff(getFT_Component(`D${tableId}`), PLACES.table.drawsChart);
}

function turnOff(component: string, setting: Parameters<typeof placeOf>[0]): void {
  const settings = page.aCompsInfo.INFO?.[component];
  if (settings) settings[placeOf(setting)] = 0;
}

/** With the table that feeds it, unless that shows too, itself or as a chart. */
function removeMap(component: string): void {
  const tableId = String(settingsOf(component, PLACES.map).table ?? '');
  const table = tableWithId(tableId);
  const number = numberIn(component);
  const names = [`MapReg${number}`, `MAP${number}`, table?.sMAP_ID].flatMap((name) => name || []);
  for (const name of names) delete page.oXylarMaps[name];
  for (const id of Object.keys(page.aMetaTD)) if (names.includes(String(tableSetting(id, 'view')))) forgetDrawing(id);
  if (table && !table.Visible && !table.bChart) Reflect.deleteProperty(Object(page.oEASJovrelTable), tableId);
}

/** Gauges and banners have an entry for each indicator besides, and filters have lists of their own. */
function forget(component: string): void {
  const { INFO = {}, SYNC = {}, FILTER = {}, BLOCKED = {} } = page.aCompsInfo;
  const ofIndicator = new RegExp(`^${component}_\\d+$`);
  for (const entries of [INFO, FILTER]) {
    for (const key of Object.keys(entries)) if (ofIndicator.test(key)) delete entries[key];
  }
  for (const entries of [INFO, SYNC, FILTER, BLOCKED]) delete entries[component];
  for (const list of ['_G', '_All']) delete SYNC[component + list];
  delete FILTER[`${component}_DP`];
}

/** Those whose ids begin with this one, but not with that of a component with a longer number: "TD1" is not "TD12". */
function elementsOf(id: string): Element[] {
  const found = [...document.querySelectorAll(`[id^="${CSS.escape(id)}"]`)];
  return found.filter((element) => !/^\d/.test(element.id.slice(id.length)));
}

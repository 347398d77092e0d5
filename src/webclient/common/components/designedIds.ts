/** The designer numbers the components of each type: the pivot table "TD3", in the element "DTD3", is "155_3" there. */
import {
  FT_ANF,
  FT_CHART,
  FT_CHARTCELL,
  FT_DIMENSION,
  FT_LINE,
  FT_MAP,
  FT_OPERANDO,
  FT_OPERANDO_DIVISOR,
  FT_PHYS_TABLE,
  FT_PROGRESSBAR,
  LAST_PIVOT_TABLE,
} from './componentTypes';

/** By how the id of an element begins. The first that fits counts. */
const ELEMENTS: readonly (readonly [beginning: string, type: number])[] = [
  ['FDIM', FT_DIMENSION],
  ['HFD_', FT_DIMENSION],
  ['DDFD_', FT_DIMENSION],
  ['OPE', FT_OPERANDO],
  ['OPD', FT_OPERANDO_DIVISOR],
  ['PGB', FT_PROGRESSBAR],
  ['CHARTTD', FT_CHART],
  ['CHARTCELLP', FT_CHARTCELL],
  ['MapReg', FT_MAP],
  ['MAP', FT_MAP],
];

/** Only where nothing but the number follows: "CHART_TD1" is a part of one. */
const WHOLE: Readonly<Record<string, number>> = { CHART: FT_CHART, LINE: FT_LINE };

/** How the ids begin by which the page's scripts know components. */
const SCRIPTED: Readonly<Record<string, string>> = {
  [FT_ANF]: 'TD',
  [FT_DIMENSION]: 'FDIM',
  [FT_MAP]: 'MAP',
  [FT_OPERANDO]: 'OPE',
  [FT_OPERANDO_DIVISOR]: 'OPD',
};

/** The component of an element, by its id. An id that is the component's own comes back. */
export function getFT_Component(elementId: string): string {
  const [, table] = /^(?:DTD|jovrelTable_TD)(\d+)/.exec(elementId) ?? [];
  if (table) {
    const number = Number(table);
    return number > LAST_PIVOT_TABLE ? `${FT_PHYS_TABLE}_${number - LAST_PIVOT_TABLE}` : `${FT_ANF}_${number}`;
  }
  const [, whole = '', count] = /^(CHART|LINE)(\d+)$/.exec(elementId) ?? [];
  if (count) return `${WHOLE[whole]}_${count}`;
  if (elementId.startsWith('SH')) return elementId.slice('SH'.length); // a filter that shows as a table
  const [beginning = '', type] = ELEMENTS.find(([each]) => elementId.startsWith(each)) ?? [];
  return type === undefined ? elementId : `${type}_${elementId.slice(beginning.length)}`;
}

/** The id by which the page's scripts know a component: "TD105" is the chronological table "82_5". */
export function getID_Component(component: string): string {
  const [type = '', number] = component.split('_');
  if (number === undefined) return component;
  if (Number(type) === FT_PHYS_TABLE) return `TD${Number(number) + LAST_PIVOT_TABLE}`;
  const beginning = SCRIPTED[type];
  return beginning === undefined ? component : beginning + number;
}

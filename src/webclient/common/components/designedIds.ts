/** The designer numbers the components of each type: the pivot table "TD3", in the element "DTD3", is "155_3" there. */
import { GetElementWithId } from '../elements';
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

/** How the ids of the elements begin that show components; the number follows. Of several for one, the first counts. */
const ELEMENTS: ReadonlyMap<string, number> = new Map([
  [`SH${FT_DIMENSION}_`, FT_DIMENSION], // shown as a table, which may have the others inside
  ['HFD_', FT_DIMENSION],
  ['DDFD_', FT_DIMENSION],
  ['FDIM', FT_DIMENSION],
  ['OPE', FT_OPERANDO],
  ['OPD', FT_OPERANDO_DIVISOR],
  ['PGB', FT_PROGRESSBAR],
  ['LINE', FT_LINE],
  ['CHART', FT_CHART],
  ['CHARTTD', FT_CHART],
  ['CHARTCELLP', FT_CHARTCELL],
  ['MAP', FT_MAP],
  ['MapReg', FT_MAP],
]);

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
  const [, beginning = '', number] = /^(\D+)(\d.*)$/.exec(elementId) ?? [];
  const type = ELEMENTS.get(beginning);
  if (type) return `${type}_${number}`;
  return elementId.replace(/^SH/, '');
}

/** What shows a component, and is selected and moved for it: its own element, or one with another name. */
export function elementOf(component: string): HTMLElement | null {
  const [own, number = ''] = component.split('_');
  const others = [...ELEMENTS].flatMap(([beginning, type]) => (type === Number(own) ? beginning + number : []));
  return [component, ...others].map(GetElementWithId).find((element) => element !== null) ?? null;
}

/** The id by which the page's scripts know a component: "TD105" is the chronological table "82_5". */
export function getID_Component(component: string): string {
  const [type = '', number] = component.split('_');
  if (number === undefined) return component;
  if (Number(type) === FT_PHYS_TABLE) return `TD${Number(number) + LAST_PIVOT_TABLE}`;
  const beginning = SCRIPTED[type];
  return beginning === undefined ? component : beginning + number;
}

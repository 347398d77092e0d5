/** Builds the panels beside tables, and the lists of members that filter the dashboard. */
import { page } from '../../../page';
import { create } from '../../../surroundings/ui/create';
import { componentOf } from '../../common/components/componentIds';
import { GetElementWithId } from '../../common/elements';
import { hasDesignerScripts } from '../../common/pageKind';
import { type TableSetting, tableSetting } from '../../data/stageState/tableSettings';
import '../../stage/lifeCycle/initialize';
import { setStageAllTableScroll } from '../../table/frozen/scrolling';
import { LOADED } from '../../table/model/arrival';
import { tableWithId } from '../../table/model/tablesOfPage';
import { getTableColFilterInfo } from './columnItems';
import { isList, isListSettingOn, LIST, listSetting, type Rules } from './owners';
import { lookOfList, lookOfTablePanel, type PanelLook, PLAIN_PANEL } from './panelLook';
import { askForRelation } from './relation';
import { getTableFilterInfo } from './rowItems';
import { addSearch } from './search';

/** All of the page when it starts; the panels of one table or list when that has changed. Nothing is ticked then. */
export function initializeTableFilterMD(owner: string | null = null): void {
  if (owner !== null) {
    build(owner);
    return;
  }
  for (const tableId of Object.keys(page.aMetaTD)) if (build(tableId)) page.bReExecTab = true;
  for (const list of Object.keys(page.aMetaFilters)) build(list);
}

/** Whether the owner has a panel. */
function build(owner: string): boolean {
  if (isList(owner)) return page.aMetaFilters[owner] !== undefined && buildList(owner);
  const tableId = componentOf(owner);
  if (!page.aMetaTD[tableId]) return false;
  const rows = textSetting(tableId, 'rowPanel');
  const columns = textSetting(tableId, 'columnPanel');
  if (rows) createTableFilterComp(owner, rows);
  if (columns && owner === tableId) createTableColFilterComp(tableId, columns);
  // A table that fills itself is about to be painted, and sets its head up then.
  if (owner === tableId && tableWithId(tableId)?.nDataFromGJD !== LOADED) setStageAllTableScroll(tableId);
  return Boolean(rows || columns);
}

function textSetting(tableId: string, name: TableSetting): string {
  return String(tableSetting(tableId, name) ?? '');
}

function buildList(owner: string, filter = listSetting(owner, LIST.terms), given?: string): boolean {
  const look = lookOfList(owner, given);
  const isNew = !GetElementWithId(look.id);
  fill(look, getTableFilterInfo(owner, undefined, filter));
  if (isNew && isListSettingOn(owner, LIST.hasSearch)) addSearch(look, place);
  setTimeout(askForRelation, 1, owner);
  return true;
}

/**
 * The panel for rows; `filter` is that of a list. What a table can show instead has panels of its own, and the one that is
 * needed is shown later.
 */
export function createTableFilterComp(owner: string, description: string, rules?: Rules, filter?: string): void {
  if (isList(owner)) {
    const given = description.startsWith(`${owner},`) ? description.slice(owner.length + 1) : undefined;
    buildList(owner, filter, given || undefined);
    return;
  }
  const look = lookOfTablePanel(description);
  const tableId = componentOf(owner);
  if (owner === tableId) fill(look, getTableFilterInfo(tableId, rules));
  for (const variant of textSetting(tableId, 'variants').split(',').filter(Boolean)) {
    const id = `${tableId}_${variant}`;
    if (owner !== tableId && owner !== id) continue;
    const box = { ...look.box, display: 'none' };
    fill({ ...look, id: `${look.id}_${id}`, box }, getTableFilterInfo(id, rules));
  }
}

export function createTableColFilterComp(tableId: string, description: string): void {
  fill(lookOfTablePanel(description), getTableColFilterInfo(tableId));
}

/** A panel without its items, which the caller puts into the page. The search of a list goes there by itself. */
export function getDivComponentTF(description: readonly string[], owner = ''): HTMLElement {
  if (!isList(owner)) return newPanel(lookOfTablePanel(description.join()));
  const [id, ...givenPlace] = description;
  const look = lookOfList(owner, givenPlace.join() || undefined, id);
  if (isListSettingOn(owner, LIST.hasSearch)) addSearch(look, place);
  return newPanel(look);
}

function newPanel({ id, box, text }: PanelLook): HTMLElement {
  const panel = create('div', 'filterPanel');
  panel.id = id;
  const given = Object.entries({ ...box, ...text }).filter(([, value]) => value);
  Object.assign(panel.style, PLAIN_PANEL, Object.fromEntries(given));
  return panel;
}

function fill(look: PanelLook, items: string): void {
  const known = GetElementWithId(look.id);
  const panel = known ?? newPanel(look);
  const { scrollTop } = panel;
  panel.innerHTML = items;
  const list = panel.querySelector('ul');
  if (list) Object.assign(list.style, look.text);
  if (known) panel.scrollTop = scrollTop;
  else place(panel);
}

/** The designer keeps components in its own element. */
function place(element: HTMLElement): void {
  const holder = hasDesignerScripts() ? GetElementWithId('DivDash') : document.body;
  if (hasDesignerScripts()) element.setAttribute('sGoPar', '0');
  holder?.append(element);
}

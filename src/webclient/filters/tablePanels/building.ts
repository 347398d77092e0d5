/** Builds the panels beside tables, and the lists of members that filter the dashboard. */
import { page } from '../../../page';
import { create } from '../../../surroundings/ui/create';
import { componentOf } from '../../common/componentIds';
import { GetElementWithId } from '../../common/elements';
import { hasDesignerScripts } from '../../common/pageKind';
import { type TableSetting, tableSetting } from '../../data/stageState/tableSettings';
import '../../stage/lifeCycle/initialize';
import { setStageAllTableScroll } from '../../table/frozen/scrolling';
import { LOADED } from '../../table/model/arrival';
import { tableWithId } from '../../table/model/tablesOfPage';
import { getTableColFilterInfo } from './columnItems';
import { isList, LIST, listSetting } from './owners';
import { lookOfList, lookOfTablePanel, type PanelLook } from './panelLook';
import { askForRelation } from './relation';
import { getTableFilterInfo } from './rowItems';
import { addSearch } from './search';

/** All of the page when it starts; the panels of one table or list when that has changed. Nothing is ticked then. */
export function initializeTableFilterMD(owner: string | null): void {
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
  const setting = (name: TableSetting) => String(tableSetting(tableId, name) ?? '');
  const [rows, columns] = [setting('rowPanel'), setting('columnPanel')];
  if (rows) createTableFilterComp(owner, tableId, rows, setting('variants').split(','));
  if (columns && owner === tableId) createTableColFilterComp(tableId, columns);
  // A table that fills itself is about to be painted, and sets its head up then.
  if (owner === tableId && tableWithId(tableId)?.nDataFromGJD !== LOADED) setStageAllTableScroll(tableId);
  return Boolean(rows || columns);
}

function buildList(owner: string): boolean {
  const look = lookOfList(owner);
  const isNew = !GetElementWithId(look.id);
  fill(look, getTableFilterInfo(owner, listSetting(owner, LIST.terms)));
  if (isNew && listSetting(owner, LIST.hasSearch)) addSearch(look, place);
  setTimeout(askForRelation, 1, owner);
  return true;
}

/** What the table can show instead has panels of its own. The one that is needed is shown later. */
function createTableFilterComp(owner: string, tableId: string, description: string, variants: readonly string[]): void {
  const look = lookOfTablePanel(description);
  if (owner === tableId) fill(look, getTableFilterInfo(tableId));
  for (const variant of variants.filter(Boolean)) {
    const id = `${tableId}_${variant}`;
    if (owner !== tableId && owner !== id) continue;
    const box = { ...look.box, display: 'none' };
    fill({ ...look, id: `${look.id}_${id}`, box }, getTableFilterInfo(id));
  }
}

function createTableColFilterComp(tableId: string, description: string): void {
  fill(lookOfTablePanel(description), getTableColFilterInfo(tableId));
}

function fill({ id, box, text }: PanelLook, items: string): void {
  const list = create('ul', 'list-filter');
  Object.assign(list.style, text);
  list.innerHTML = items;
  const known = GetElementWithId(id);
  if (known) {
    const { scrollTop } = known;
    known.replaceChildren(list);
    known.scrollTop = scrollTop;
    return;
  }
  const panel = create('div', 'filterPanel', list);
  panel.id = id;
  Object.assign(panel.style, box);
  place(panel);
}

/** The designer keeps components in its own element. */
function place(element: HTMLElement): void {
  const holder = hasDesignerScripts() ? GetElementWithId('DivDash') : document.body;
  if (hasDesignerScripts()) element.setAttribute('sGoPar', '0');
  holder?.append(element);
}

/** The form in which authors choose the attributes that their dashboard offers as filters. */
import { page } from '../../../../page';
import type { PickList } from '../../../../surroundings/ui/pickList';
import { ui } from '../../../../surroundings/ui/ui';
import '../../../common/texts/table';
import { changeStage, NOTED } from '../details/changing';
import { note } from '../details/renewal';
import '../detailTabs';
import { attributesOf, modelNames, namesOf } from './attributes';

/** Where the dashboard's own entry has the model that shows first, and what was chosen. */
const MODEL = 8;
const CHOSEN = 17;

/** `stage`: the entry of the dashboard itself among those of its components. */
export function attachFilterForm(stage: readonly unknown[] | null | undefined): void {
  const tab = page.detailTabbar?.cells('details_filters');
  const model = stage?.[MODEL] ?? null;
  const stored = stage?.[CHOSEN] ?? null;
  if (!tab || model === null || stored === null) return;
  const { 90: save, 169: modelLabel, 233: search, 669: attributes, pop_filters: filters } = page.ML;
  const form = document.createElement('div');
  form.className = 'popupFilters';
  const models = modelChoice(String(model));
  const label = document.createElement('label');
  label.append(modelLabel, models);
  form.append(label);
  const lists = ui.twoLists(form, {
    available: { id: 'grdListMain', title: attributes },
    chosen: { id: 'grdListAssoc', title: filters },
    search,
  });
  const { available, chosen } = lists;
  const offerOthers = () => filterFillGrid(available, chosen, models);
  for (const id of String(stored).split(',')) addChosen(chosen, id);
  offerOthers();
  models.addEventListener('change', offerOthers);
  lists.on('choose', (ids) => {
    for (const id of ids) addChosen(chosen, id);
    offerOthers();
  });
  lists.on('remove', (ids) => {
    for (const id of ids) chosen.remove(id);
    offerOthers();
  });
  const button = document.createElement('button');
  Object.assign(button, { id: 'btnSave', type: 'button', textContent: save });
  button.addEventListener('click', () => {
    const ids = chosen.ids().join();
    if (changeStage('save_globaldims', ids, NOTED)) note('filters', ids);
  });
  form.append(button);
  tab.content.replaceChildren(form);
}

/** Offers what the chosen model has and nobody has chosen yet. */
export function filterFillGrid(available: PickList, chosen: PickList, models: Pick<HTMLSelectElement, 'value'>): void {
  available.clear();
  for (const [id, name] of attributesOf(models.value)) if (!chosen.has(id)) available.add(id, ...withIcon(name));
}

/** What the person can't see any more is left out, and what is there already. */
function addChosen(chosen: PickList, id: string): void {
  const names = namesOf(id);
  if (names && !chosen.has(id)) chosen.add(id, ...withIcon(names.join(' - ')));
}

function modelChoice(first: string): HTMLSelectElement {
  const choice = document.createElement('select');
  Object.assign(choice, { id: 'cmbTabla', required: true });
  const models = [...modelNames()].sort(([, one], [, other]) => one.localeCompare(other));
  for (const [key, name] of models) choice.add(new Option(name, key));
  choice.value = first;
  return choice;
}

function withIcon(name: string): (Node | string)[] {
  const icon = document.createElement('template');
  icon.innerHTML = page.strIconDim ?? '';
  return [icon.content, name];
}

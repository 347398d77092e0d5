/** Takes a dimension's choice back: in the control that shows it, or else in the master filter itself. */
import { type ComboPage, page, pageWith, type StagePage } from '../../../page';
import { addActions } from '../../common/actions/allowedCalls';
import { nameInIds } from '../../common/components/namesInIds';
import { fieldWithId, GetElementWithId, setFieldValue, textOf } from '../../common/elements';
import { sameKey } from '../../common/values/sameKey';
import { getMultLanFrase } from '../../common/values/translatedNames';
import type { Key } from '../catalogue/cubes';
import { getDimensionName } from '../catalogue/dimensionNames';
import { dimensionIn } from '../catalogue/equivalentDimensions';
import { getDimFName } from '../filterText/dimensions';
import { NO_FILTER } from '../filterText/terms';
import { listsOf } from '../stageState/components';
import { fieldsOfEntries, hasMasterFilter } from './entries';

const stage = window as unknown as StagePage;

/** The term is "XWSREMOVE", and the description says that all members count. */
export function removerMasterFilterElement(cube: Key, dimension: Key, term: string, description: string): void {
  for (const source of Object.keys(stage.aBISyncTo ?? {})) {
    if (!source.startsWith('DIM')) continue;
    if (showsDimension(source, cube, dimension) && chooseAll(source, term, description)) return;
    if (chooseAllInPanel(source, cube, dimension)) return;
  }
  writeParameter(`paramDim_${cube}_${dimension}`, NO_FILTER, page.ML[333]); // a link may have passed it on
  tickAllInList(cube, dimension);
  const names = getDimFName(cube, dimension);
  pageWith<StagePage>(window, 'setMF')?.setMF('ENL', term, names, null, String(dimension), [description], cube, 'ENL');
  removeCurrentMF(cube, dimension, term);
}
addActions({ removerMasterFilterElement });

/** Empties the filter of the table in which the dimension was chosen last. */
export function removeCurrentMF(cube: Key, dimension: Key, term: string): void {
  if (term !== NO_FILTER || !hasMasterFilter()) return;
  const field = fieldWithId('MasterFilter') ?? fieldWithId('MasterFilterSyncAut');
  const entry = fieldsOfEntries(field?.value ?? '').find(([itsCube, itsDimension]) => {
    return itsCube === String(cube) && itsDimension === String(dimension);
  });
  const filterId = entry?.[3] ?? '';
  if (!filterId.startsWith('TD') || fieldWithId('currentMF')?.value !== filterId) return;
  setFieldValue('currentMF', '');
  setFieldValue(filterId, '');
}

function writeParameter(name: string, term: string, description: string): void {
  setFieldValue(name, term);
  setFieldValue(`Desc${name}`, description);
}

/** Whether a dimension filter is for this dimension, or for the same one in another cube. */
function showsDimension(filter: string, cube: Key, dimension: Key): boolean {
  const itsCube = textOf(`${filter}_MD_C`);
  const itsDimension = textOf(`${filter}_MD_D`);
  if (!itsCube || !itsDimension) return false;
  if (itsCube === String(cube) && itsDimension === String(dimension)) return true;
  return sameKey(dimensionIn(cube, itsCube, itsDimension), dimension);
}

/** Has the filter choose all members, as a person would. True when it has a list, and so has seen to everything. */
function chooseAll(filter: string, term: string, description: string): boolean {
  const number = filter.slice('DIM'.length);
  writeParameter(textOf(`${filter}_MD_I`), term, description);
  // The list is made when it is first asked for.
  if (!GetElementWithId(`DataAll${number}`))
    pageWith<ComboPage>(Reflect.get(window, filter), 'ButtonClick')?.ButtonClick();
  const all = GetElementWithId(`DataAll${number}`);
  all?.click();
  const done = GetElementWithId(`DIMOk${number}`);
  if (done) {
    if (all instanceof HTMLInputElement) all.checked = true;
    done.click();
  }
  return Number.parseInt(textOf(`${filter}_count`), 10) > 0;
}

/** The field is that of a list, if one stands on the dashboard. */
function tickAllInList(cube: Key, dimension: Key): void {
  const list = document.querySelector(`img[id^="IAFD_"][cubeK="${cube}"][dimK="${dimension}"]`);
  if (list) pageWith<StagePage>(window, 'setMarkAllOptionDim')?.setMarkAllOptionDim(list.id.slice('IAFD_'.length));
}

/** The same in a panel with lists for several dimensions. */
function chooseAllInPanel(filter: string, cube: Key, dimension: Key): boolean {
  const panel = listsOf(filter);
  const [itsCube, dimensions] = page.aMetaFilters[panel] ?? [];
  if (!sameKey(itsCube, cube) || !String(dimensions).split(',').includes(String(dimension))) return false;
  clickAllInPanel(panel, cube, dimension);
  return true;
}

/** Clicks the box for all members of one dimension, as a person would. False: the panel has none. */
export function clickAllInPanel(panel: string, cube: Key, dimension: Key): boolean {
  const name = getMultLanFrase(getDimensionName(dimension, cube));
  const all = GetElementWithId(`tf_all_${panel}_${nameInIds(name)}`);
  all?.click();
  return all !== null;
}

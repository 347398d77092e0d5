/** The layers of a map: the list of them, and the fields in which one is changed. */
import { page } from '../../../../../page';
import { askYesNo } from '../../../../common/dialogs/askYesNo';
import { fieldWithId, GetElementWithId, setFieldValue } from '../../../../common/elements';
import { getCubeName } from '../../../../data/catalogue/cubeList';
import { keysIn, type LayerIndicator, layerText, readLayer } from './definition';
import { fill_Cols, roleOf } from './indicatorGrid';
import { chooseText, chosenText, listWith } from './lists';
import { cmbLayers_click } from './serverMaps';

declare module '../../../../../page' {
  interface PageState {
    /** The position of the layer that is being changed; -1 for a new one. */
    idxLayerList: number;
    /** What the steps to the data have told: indicators by "C7I12", and dimensions by key. */
    aIndsNames: Record<string, string>;
    aDimsNames: Record<string, string>;
  }
}
page.idxLayerList ??= -1;
page.aIndsNames ??= {};
page.aDimsNames ??= {};

const LIST = 'cmbLayersList';

/** Of the layer that is being changed. */
let current: readonly LayerIndicator[] = [];

export function AddLayer(): void {
  for (const id of ['txtLayer', 'txtCubo', 'txtDimension']) setFieldValue(id, '');
  for (const id of ['cmbLayers', 'cmbTipos', 'cmbColsRef']) {
    const list = listWith(id);
    if (list) list.selectedIndex = 0;
  }
  cmbLayers_click();
  showIndicators([]);
  page.idxLayerList = -1;
  showFields(true);
}

export function EditLayer(): void {
  const chosen = chosenLayer();
  if (!chosen) return;
  const { title, layer, type, column, indicators } = readLayer(chosen.value);
  page.idxLayerList = chosen.index;
  setFieldValue('txtLayer', title);
  chooseText('cmbLayers', layer);
  cmbLayers_click(); // else its column may be missing, and be lost when the layer is saved
  chooseText('cmbTipos', type);
  chooseText('cmbColsRef', column);
  const { cube, dimension } = keysIn(indicators[0]?.data ?? '');
  setFieldValue('txtCubo', cube && getCubeName(cube));
  setFieldValue('txtDimension', page.aDimsNames[dimension] ?? '');
  showIndicators(indicators);
  showFields(true);
}

export function LayerSave(): void {
  const layer = {
    title: fieldWithId('txtLayer')?.value ?? '',
    layer: chosenText('cmbLayers'),
    type: chosenText('cmbTipos'),
    column: chosenText('cmbColsRef'),
    indicators: current.map((indicator) => ({ ...indicator, role: roleOf(indicator.key) })),
  };
  const entry = new Option(`${layer.title} (${layer.layer})`, layerText(layer));
  const list = listWith(LIST);
  const changed = list?.options[page.idxLayerList];
  if (changed) changed.replaceWith(entry);
  else list?.add(entry);
  LayerCancel();
}

export function LayerCancel(): void {
  showFields(false);
  page.idxLayerList = -1;
}

export function DelLayer(): void {
  const chosen = chosenLayer();
  if (chosen) askYesNo({ title: '', message: `Desea Eliminar el Layer:${chosen.text}` }, () => chosen.remove());
}

/** Takes over what feeds the layer, and shows it. */
export function showIndicators(indicators: readonly LayerIndicator[]): void {
  current = indicators;
  const names = indicators.map(({ key, data }) => page.aIndsNames[`C${keysIn(data).cube}I${key}`] ?? key);
  fill_Cols(
    indicators.map(({ key }) => key),
    names,
    indicators.map(({ role }) => role),
  );
}

function chosenLayer(): HTMLOptionElement | undefined {
  const list = listWith(LIST);
  return list?.options[list.selectedIndex];
}

/** The fields take the place of the list. */
function showFields(isEditing: boolean): void {
  const list = GetElementWithId('LayerConfig');
  const fields = GetElementWithId('LayerEdith');
  if (list) list.style.display = isEditing ? 'none' : 'block';
  if (fields) fields.style.display = isEditing ? 'block' : 'none';
}

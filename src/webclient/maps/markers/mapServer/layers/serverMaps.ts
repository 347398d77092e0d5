/** The maps of the map server, with their layers and the columns of these. */
import { page } from '../../../../../page';
import { GetElementWithId } from '../../../../common/elements';
import { fillList, listWith } from './lists';

interface ServerMap {
  Name: string;
  Layers: readonly { Name: string; Cols: readonly string[] }[];
}

declare module '../../../../../page' {
  interface PageState {
    /** The server's page fills it. */
    ServerMapList: readonly ServerMap[];
  }
}
page.ServerMapList ??= [];

const BUTTONS = {
  botAdd: 'Añadir',
  botEdit: 'Editar',
  botEditData: 'Editar',
  botDel: 'Eliminar',
  botLayerSave: 'Guardar',
  botLayerCancel: 'Cancelar',
};

export function On_Start(): void {
  for (const [id, label] of Object.entries(BUTTONS)) {
    const button = GetElementWithId(id);
    if (button instanceof HTMLInputElement) button.value = label;
    else if (button) button.textContent = label;
  }
  fillList('cmbTipos', ['POINTS', 'RANGED']);
  fillList(
    'cmbMapas',
    page.ServerMapList.map(({ Name }) => Name),
  );
  cmbMapas_click();
}

/** Shows the layers of the chosen map, and the columns of the first one. */
export function cmbMapas_click(): void {
  const map = chosenMap();
  if (!map) return;
  fillList(
    'cmbLayers',
    map.Layers.map(({ Name }) => Name),
  );
  cmbLayers_click();
}

/** Shows the columns of the chosen layer. */
export function cmbLayers_click(): void {
  const layer = chosenMap()?.Layers[listWith('cmbLayers')?.selectedIndex ?? -1];
  if (layer) fillList('cmbColsRef', layer.Cols);
}

function chosenMap(): ServerMap | undefined {
  return page.ServerMapList[listWith('cmbMapas')?.selectedIndex ?? -1];
}

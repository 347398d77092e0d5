/** What the dialog with the layers of a map offers to its page by name. */

import { callOwn } from '../../../../common/components/ownFunctions';
import { closeDialog } from '../../../../common/dialogs/answering';
import { GetElementWithId } from '../../../../common/elements';
import { codeOf, ESCAPE } from '../../../../common/inputs/keys';
import { Get_Info } from './answer';
import { change_color_out, change_color_over, fill_Cols, set_color } from './indicatorGrid';
import { EditData } from './layerData';
import { AddLayer, DelLayer, EditLayer, LayerCancel, LayerSave } from './layerList';
import { getComboText, selectCombo } from './lists';
import { cmbLayers_click, cmbMapas_click, On_Start } from './serverMaps';

function cerrar(): void {
  closeDialog();
}

/** A question that is open takes the key first. */
function Close_Div(event: KeyboardEvent): void {
  if (codeOf(event) === ESCAPE && !event.defaultPrevented) cerrar();
}

/** What the page shows for a moment goes when the pointer moves on. */
function Add_Events(): void {
  const clear = () => callOwn('clear_Tempor');
  for (const event of ['mouseover', 'click']) GetElementWithId('id_div_padre_element')?.addEventListener(event, clear);
}

export const mapLayers = {
  AddLayer,
  Add_Events,
  Close_Div,
  DelLayer,
  EditData,
  EditLayer,
  Get_Info,
  LayerCancel,
  LayerSave,
  On_Start,
  cerrar,
  change_color_out,
  change_color_over,
  cmbLayers_click,
  cmbMapas_click,
  fill_Cols,
  getComboText,
  selectCombo,
  set_color,
};

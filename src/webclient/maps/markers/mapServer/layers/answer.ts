/** What the dialog answers: the chosen map and its layers, as the map server reads them. */

import { escapeMarkup } from '../../../../../surroundings/escapeMarkup';
import { closeDialog, setDialogReturnValue } from '../../../../common/dialogs/answering';
import { indicatorsText, readLayer } from './definition';
import { chosenText, listWith } from './lists';

export function Get_Info(): void {
  const layers = Array.from(listWith('cmbLayersList')?.options ?? [], ({ value }) => value);
  setDialogReturnValue(stateText(chosenText('cmbMapas'), layers, location.href));
  closeDialog();
}

/** @param layers as their definitions; `address` is that of the dialog, beside which the map's page lies */
export function stateText(map: string, layers: readonly string[], address: string): string {
  const [folder = ''] = address.split('mapdata_properties.php');
  return container(0, 'State', [
    leaf(3, 'MapMDF', map),
    leaf(3, 'Zoom', ''),
    leaf(3, 'IniX', ''),
    leaf(3, 'IniY', ''),
    leaf(3, 'JavaScript', `${folder}iframe.html`),
    container(3, 'LayersBI', layers.map(layerState)),
    container(3, 'LayersMDF', [container(6, 'LayerMDF', [leaf(8, 'LayerName', ''), leaf(8, 'IsVisible', 'true')])]),
  ]);
}

function layerState(definition: string): string {
  const { title, layer, type, column, indicators } = readLayer(definition);
  const columns = indicatorsText(indicators);
  return container(5, 'LayerBI', [
    leaf(8, 'LayerName', layer),
    leaf(8, 'LayerTitle', title),
    leaf(8, 'Type', type),
    leaf(8, 'IsVisible', 'true'),
    leaf(8, 'ColRef', column),
    leaf(8, 'ColTheme', 'colTheme'),
    leaf(8, 'RangeIniCfg', '0'),
    container(8, 'DataSet', [
      leaf(11, 'ColsDef', columns),
      leaf(11, 'ColsType', columns),
      container(11, 'Rows', [leaf(14, 'Row', 'GETDATA')]),
    ]),
  ]);
}

function leaf(indent: number, name: string, content: string): string {
  return `${' '.repeat(indent)}<${name}>${escapeMarkup(content)}</${name}>\n`;
}

function container(indent: number, name: string, parts: readonly string[]): string {
  const blanks = ' '.repeat(indent);
  return `${blanks}<${name}>\n${parts.join('')}${blanks}</${name}>\n`;
}

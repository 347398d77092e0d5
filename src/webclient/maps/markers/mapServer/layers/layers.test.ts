import { beforeEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { page } from '../../../../../page';
import { ui } from '../../../../../surroundings/ui/ui';
import type { WindowSet } from '../../../../../surroundings/ui/windows';
import { stateText } from './answer';
import { EditData } from './layerData';
import { AddLayer, DelLayer, EditLayer, LayerCancel, LayerSave } from './layerList';
import { mapLayers } from './published';
import { On_Start } from './serverMaps';

const DATA = 'C7,D10,PK4,PDActRel, -1,I';

beforeEach(() => {
  document.body.innerHTML = `
<select id="cmbMapas"></select><select id="cmbLayers"></select><select id="cmbTipos"></select><select id="cmbColsRef"></select>
<select id="cmbLayersList" size="4"></select><input id="txtLayer"><input id="txtCubo"><input id="txtDimension">
<div id="LayerConfig"></div><div id="LayerEdith"></div><div id="Columns"></div>
<div id="idJovrelGridSel"><input id="#name#_sel" value="#VALDEF#"><img src="images/transparent.gif"></div>`;
  const roads = { Name: 'Roads', Cols: ['Number'] };
  page.ServerMapList = [{ Name: 'Mexico', Layers: [{ Name: 'States', Cols: ['Key', 'Name'] }, roads] }];
  Object.assign(page, { aCubeIds: [7], aCubeNamesUser: ['Sales'], idxLayerList: -1 });
  On_Start();
});

const list = () => document.querySelector('#cmbLayersList') as HTMLSelectElement;
const field = (id: string) => document.getElementById(id) as HTMLInputElement;

/** Answers the steps one after the other, as people do. Closes the one after the last answer. */
function chooseData(...answers: string[]): string[] {
  const asked: string[] = [];
  const load = vi.fn((address: string) => asked.push(address));
  vi.spyOn(ui, 'windows').mockReturnValue({ open: () => ({ load, close: vi.fn() }) } as unknown as WindowSet);
  EditData();
  for (const answer of [...answers, undefined]) {
    page._dlgCallback?.(answer, null);
    page.objWDDialog?.close?.();
  }
  return asked;
}

const INDICATORS =
  '5_XWSepModal_Cube=7&Period=4&paramDate_1=ActRel, -1&Dimensions=10|12&DimsNames=Store|City&Indicators=11|12&IndsNames=R_XWAmp_D|Units';

test('a new layer keeps what feeds it, and shows it again when it is changed', () => {
  AddLayer();
  expect(chooseData('2_XWSepModal_Cube=7&DimsNames=A_XWAmp_B #1', INDICATORS)).toEqual([
    'new_ent_ana_1.php?sReportType=0&bAsReport=1&bAsModal=1&',
    'new_ent_ana_2.php?sReportType=0&bAsReport=1&bAsModal=1&Cube=7&DimsNames=A_XWAmp_B%20%231',
  ]);
  field('txtLayer').value = 'Sales | year';
  field('11_sel').value = 'coltheme';
  LayerSave();
  expect(list().options[0]).toMatchObject({
    text: 'Sales | year (States)',
    value: `Sales | year|States|POINTS|Key@Layer@${DATA}11,Tcoltheme@${DATA}12,Tdatos`,
  });

  list().selectedIndex = 0;
  EditLayer();
  expect([field('txtLayer').value, field('txtCubo').value, field('txtDimension').value]).toEqual([
    'Sales | year',
    'Sales',
    'Store',
  ]);
  expect(document.getElementById('Columns')?.textContent).toContain('R&D');
  const before = list().options[0]?.value;
  LayerSave();
  expect([list().options.length, list().options[0]?.value]).toEqual([1, before]);
});

test('whoever gives up leaves a layer and its data as they were', () => {
  list().add(new Option('A (Roads)', `A|Roads|RANGED|Number@Layer@${DATA}12,Tdatos`));
  list().selectedIndex = 0;
  EditLayer();
  chooseData('2_XWSepModal_Cube=7');
  expect(document.querySelectorAll('#Columns tr')).toHaveLength(1);
  LayerCancel();
  AddLayer();
  LayerSave();
  expect(Array.from(list().options, ({ text }) => text)).toEqual(['A (Roads)', '(States)']);
  EditLayer();
  LayerSave();
  expect(list().options[0]?.value).toBe(`A|Roads|RANGED|Number@Layer@${DATA}12,Tdatos`);
});

test('Escape leaves a question, and only then the dialog with all its layers', async () => {
  const close = vi.spyOn(window, 'close').mockReturnValue();
  document.body.onkeydown = mapLayers.Close_Div;
  list().add(new Option('A (Roads)', 'A|Roads|RANGED|Number@Layer@'));
  list().selectedIndex = 0;
  DelLayer();
  await userEvent.keyboard('{Escape}');
  expect([list().options.length, close.mock.calls.length]).toEqual([1, 0]);
  await userEvent.keyboard('{Escape}');
  expect(close).toHaveBeenCalledOnce();
});

test('the map server gets the map and its layers', () => {
  const layer = `R&D|Roads|RANGED|Number@Layer@${DATA}12,Tdatos`;
  const text = stateText('Mexico', [layer], 'https://bi.test/mapdata_properties.php?a=1');
  const state = new DOMParser().parseFromString(text, 'text/xml');
  const texts = Array.from(state.querySelectorAll('MapMDF, JavaScript, LayerBI *:not(:has(*))'), (element) => [
    element.tagName,
    element.textContent,
  ]);
  expect(texts).toEqual([
    ['MapMDF', 'Mexico'],
    ['JavaScript', 'https://bi.test/iframe.html'],
    ['LayerName', 'Roads'],
    ['LayerTitle', 'R&D'],
    ['Type', 'RANGED'],
    ['IsVisible', 'true'],
    ['ColRef', 'Number'],
    ['ColTheme', 'colTheme'],
    ['RangeIniCfg', '0'],
    ['ColsDef', `${DATA}12,Tdatos`],
    ['ColsType', `${DATA}12,Tdatos`],
    ['Row', 'GETDATA'],
  ]);
  expect(text).toContain('\n   <LayersBI>\n     <LayerBI>\n        <LayerName>Roads</LayerName>\n');
});

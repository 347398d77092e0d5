/** A small map server: it shows its map in a frame of a dashboard, with the layers that people choose in a dialog. */
import { sales } from '../business/cube';
import { languageOf, translated } from '../server/language';
import { Finished, globals, html, lines } from '../server/markup';
import type { PageRequest } from '../server/request';
import { phraseTable } from './catalogue';

/** What can be shown of its map. */
const MAPS = [
  {
    Name: 'España',
    Layers: [
      { Name: 'Comunidades', Cols: ['Clave', 'Nombre'] },
      { Name: 'Carreteras', Cols: ['Número'] },
    ],
  },
  { Name: 'Europa', Layers: [{ Name: 'Países', Cols: ['Código', 'Nombre'] }] },
];

/**
 * The keys become the option values and the names their labels, in this order, in the hidden
 * select at the end of the dialog.
 */
const ROLES = {
  datos: 'Datos',
  colref: 'Columna de referencia',
  coltheme: 'Tema',
  longitud: 'Longitud',
  latitud: 'Latitud',
};

/** In the frame. Its button has the dashboard load it again to be set up. */
export function mapServerPage(request: PageRequest): Finished {
  const language = languageOf(request);
  // Setting up starts only if the address has `loadWizard`, whatever its value; otherwise the list
  // keeps its one entry saying that there are no layers. `SHOW_LAYERS` is declared further down,
  // which works because it is read when a request comes, after the whole module has run. Wrapping
  // it in `Finished` puts the script in as it is, with its quotes and arrows intact.
  return html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8"><title>${translated('Map server', language)}</title>
<link rel="stylesheet" href="css/client.css">
<script>${new Finished(SHOW_LAYERS)}</script></head>
<body onload="${request.query.has('loadWizard') ? 'setUp()' : ''}">
<ul id="layers"><li>${translated('No layers', language)}</li></ul>
<button type="button" onclick="parent.MapData(frameElement.id, '', 'WIZARD', '')">${language.texts[473]}</button>
</body></html>`;
}

/**
 * The dialog's address is made absolute here because the parent, which opens it, may have another
 * base address. The answer is XML with one `MapMDF` and a `LayerBI` for each layer. A layer titled
 * "Rutas" with name "Carreteras" and type "T" on the map "España" is listed as "Rutas: España,
 * Carreteras, T". All items are built before `replaceChildren` runs, so if a layer lacks one of
 * its three parts, the error leaves the old list standing. Texts go in through `textContent`, so
 * markup in a title shows as plain characters.
 */
const SHOW_LAYERS = `
function setUp() {
  parent.openWindowDialog(new URL("mapdata_properties.php", location).href, [], null, 640, 520, function showLayers(answer) {
    const state = new DOMParser().parseFromString(answer, "text/xml");
    const map = state.querySelector("MapMDF").textContent;
    document.getElementById("layers").replaceChildren(...Array.from(state.querySelectorAll("LayerBI"), (layer) => {
      const item = document.createElement("li");
      const [name, title, type] = ["LayerName", "LayerTitle", "Type"].map((part) => layer.querySelector(part).textContent);
      item.textContent = title + ": " + [map, name, type].join(", ");
      return item;
    }));
  });
}`;

/** The dialog. Its texts are Spanish in every language, like those that the client puts there. */
export function mapLayersPage(request: PageRequest): Finished {
  const language = languageOf(request);
  // These two labels follow the language of the person, while the labels written into the page
  // below are fixed.
  const { 69: ok, 70: cancel } = language.texts;
  // The keys become names of global variables for the client's script. The three `aCube` lists run
  // in parallel: the same position in each is about the same model, so an entry added to one needs
  // its counterpart in the other two.
  const lists = {
    ServerMapList: MAPS,
    aCubeIds: [sales.key],
    aCubeNamesUser: [translated(sales.name, language)],
    aCubeTypes: [0],
  };
  // The scripts load in order, then the values are set, and `On_Start` runs once the page has
  // loaded, so it finds both. Two panels share the dialog: `LayerConfig` shows at first and
  // `LayerEdith` begins hidden. Buttons without a text here get none from the server. The ids and
  // the function names in the handlers are the link to the client's script and have to change
  // together with it.
  return html`<!DOCTYPE html>
<html lang="es"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>Capas del mapa</title>
<link rel="stylesheet" href="css/client.css">
<script src="js/${language.code}.js"></script>
<script src="js/mapData.js"></script>
<script>${lines([phraseTable(language), globals(lists)])}</script>
<style>
body { display: flex; flex-direction: column; box-sizing: border-box; height: 100vh; padding: 16px; }
main { flex: 1; overflow: auto; }
label, .field { display: flex; align-items: center; gap: 12px; margin-bottom: 8px; }
label span, .field span { flex: none; width: 90px; }
label :is(input, select) { flex: 1; min-width: 0; }
#cmbLayersList { width: 100%; height: 220px; }
.buttons { display: flex; gap: 8px; margin-top: 12px; }
.buttons.end { justify-content: flex-end; }
#Columns table { width: 100%; }
#Columns td { padding: 4px 8px; }
</style></head>
<body onload="On_Start()" onkeydown="Close_Div(event)">
<main>
<div id="LayerConfig">
<label><span>Mapa</span><select id="cmbMapas" onchange="cmbMapas_click()"></select></label>
<select id="cmbLayersList" size="8" aria-label="Capas"></select>
<div class="buttons"><button type="button" id="botAdd" onclick="AddLayer()"></button>
<button type="button" id="botEdit" onclick="EditLayer()"></button>
<button type="button" id="botDel" onclick="DelLayer()"></button></div>
<div class="buttons end"><button type="button" id="cancelButton" onclick="cerrar()">${cancel}</button>
<button type="submit" id="okButton" onclick="Get_Info()">${ok}</button></div>
</div>
<div id="LayerEdith" style="display:none">
<label><span>Título</span><input id="txtLayer"></label>
<label><span>Capa</span><select id="cmbLayers" onchange="cmbLayers_click()"></select></label>
<label><span>Tipo</span><select id="cmbTipos"></select></label>
<label><span>Columna</span><select id="cmbColsRef"></select></label>
<label><span>Cubo</span><input id="txtCubo" readonly></label>
<label><span>Dimensión</span><input id="txtDimension" readonly></label>
<div class="field"><span>Datos</span><button type="button" id="botEditData" onclick="EditData()"></button></div>
<div id="Columns"></div>
<div class="buttons end"><button type="button" id="botLayerCancel" onclick="LayerCancel()"></button>
<button type="submit" id="botLayerSave" onclick="LayerSave()"></button></div>
</div>
</main>
<div id="idJovrelGridSel" hidden><select id="#name#_sel" aria-label="Uso">${Object.entries(ROLES).map(
    ([role, name]) => html`<option value="${role}">${name}</option>`,
  )}</select></div>
</body></html>`;
}

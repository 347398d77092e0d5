/** The dialog for a place on a street map and how much around it counts, and the search for what lies there. */
import { region } from '../business/cube';
import { placesByKey } from '../business/places';
import { callbackReply } from '../server/callbackReply';
import { languageOf, translated } from '../server/language';
import { type Finished, html } from '../server/markup';
import type { PageRequest, Reply } from '../server/request';
import { dialogPage } from './dialog';

/** It stands in a window of the dashboard, whose map waits for the answer. */
export function radiusPage(request: PageRequest): Finished {
  const language = languageOf(request);
  const { form } = request;
  const places = region.members.map(({ key, name }) => {
    const [lng, lat] = placesByKey.get(key) ?? [0, 0];
    return html`<option value="${lat},${lng}">${name}</option>`;
  });
  const hidden = ['nCube', 'nDim', 'nDimCercana'].map(
    (name) => html`<input type="hidden" name="${name}" value="${form.get(name) ?? ''}">`,
  );
  return dialogPage(
    request,
    html`${hidden}
<label><span>${translated('Around', language)}</span><select id="place">${places}</select></label>
<label><span>km</span><input type="number" name="nRadio" min="0" max="5000" required value="${form.get('nRadio') ?? 1}"></label>`,
    SCRIPT,
  );
}

const SCRIPT = `
function ask() {
  document.getElementById("cancelButton").onclick = () => end("*");
}
function answer() {
  const [lat, lng] = document.getElementById("place").value.split(",");
  end(JSON.stringify({ ...Object.fromEntries(new FormData(document.forms[0])), optCenter: "auto", lat, lng }));
}
function end(chosen) {
  parent.sGoogleMapUpdate = chosen;
  parent.closeWDDialog_();
}`;

/** With another indicator, the place stays where it is. Nobody can search for anything near it here. */
export function radiusReply(request: PageRequest): Reply {
  const nothing = {
    img: '',
    search_distance: '',
    search_marker: '',
    search_eas: '',
    center_marker: '',
    center_eas: '',
  };
  return callbackReply(request, { info: { lat: 0, lng: 0, inf: '', ...nothing } });
}

/** The areas that people draw on street maps: the lists that maps show, and the dialogs about them. */
import { region } from '../business/cube';
import { callbackReply } from '../server/callbackReply';
import { languageOf, translated } from '../server/language';
import { type Finished, html } from '../server/markup';
import type { PageRequest, Reply } from '../server/request';
import { dialogPage } from './dialog';

interface Geofence {
  cerca: string;
  /** "37.4,-6|37.5,-5.9|…" */
  points: string;
  color: string;
  claAna: number;
  claDim: number;
  claDimElem: number;
}

/** What geofences are drawn for. */
const PURPOSES = { 1: 'Sales areas', 2: 'Deliveries' };

const OF_ALL = 'Península';

const stored: Geofence[] = [
  {
    cerca: OF_ALL,
    points: '44.1,-9.7|43.6,3.6|40.6,1.6|36.4,-0.9|35.8,-9.5',
    color: 'F59E0B',
    claAna: 1,
    claDim: region.key,
    claDimElem: 7,
  },
  {
    cerca: 'Puertos',
    points: '39.9,-0.9|39.9,0.2|37.3,-0.6|37.4,-1.9',
    color: '0D9488',
    claAna: 2,
    claDim: region.key,
    claDimElem: 17,
  },
];

export function geofencesReply(request: PageRequest): Reply {
  const { form } = request;
  const field = (name: string) => form.get(name) ?? '';
  if (field('pSaveGet') === 'get') {
    const cercas = stored.filter(({ claAna }) => claAna === Number(field('pAnaKey')));
    return callbackReply(request, { mapID: field('pMapID'), cercas });
  }
  const name = field('pCerca');
  const old = stored.findIndex(({ cerca }) => cerca === (field('pOldCerca') || name));
  if (name === OF_ALL && field('pSaveGet') === 'delete')
    return callbackReply(request, { error: true, errorDesc: `${name}: everybody uses this one.` });
  const changed = {
    cerca: name,
    points: field('pPoints'),
    color: field('pColor'),
    claAna: Number(field('pAnaKey')),
    claDim: Number(field('pDim')),
    claDimElem: Number(field('pFilter')),
  };
  stored.splice(old < 0 ? stored.length : old, old < 0 ? 0 : 1, ...(field('pSaveGet') === 'save' ? [changed] : []));
  return callbackReply(request, { error: false, errorDesc: '' });
}

/** Asks for its name and for what it belongs to, and stores it. */
export function geofencePage(request: PageRequest): Finished {
  const { query } = request;
  const language = languageOf(request);
  const kept = ['pCube', 'pDim', 'pColor', 'pPoints'].map(
    (name) => html`<input type="hidden" name="${name}" value="${query.get(name) ?? ''}">`,
  );
  const name = query.get('pCerca') ?? '';
  const members = region.members.map((member) => option(member.key, member.name, query.get('pFilter')));
  return dialogPage(
    request,
    html`
${kept}<input type="hidden" name="pOldCerca" value="${name}">
<p id="wrong" role="alert" hidden>${language.texts[785]}</p>
<label><span>${language.texts[74]}</span><input name="pCerca" value="${name}" required autofocus></label>
<label><span>${translated(region.name, language)}</span><select name="pFilter">${members}</select></label>
<label><span>${translated('Purpose', language)}</span><select name="pAnaKey">${purposes(request)}</select></label>`,
    SAVE,
  );
}

const SAVE = `
function ask() { document.title = ML[1057]; }
async function answer(button) {
  const fields = new URLSearchParams(new FormData(document.forms[0]));
  fields.set("pSaveGet", "save");
  const reply = await fetch("gmSaveCercas.php?jsonpCallback=saved", { method: "POST", body: fields }).catch(() => undefined);
  if (!reply?.ok) {
    document.getElementById("wrong").hidden = false;
    return;
  }
  setDialogReturnValue(["pAnaKey", "pDim", "pFilter", "pCerca"].map((name) => fields.get(name)).join("_XWSep_"));
  closeDialog(button);
}`;

/** Asks which geofences a map shows. */
export function geofenceChoicePage(request: PageRequest): Finished {
  const dimensions = request.query.get('pDim') ?? '';
  const purpose = translated('Purpose', languageOf(request));
  return dialogPage(
    request,
    html`<input type="hidden" id="dimensions" value="${dimensions}">
<label><span>${purpose}</span><select id="purpose">${purposes(request)}</select></label>`,
    `
function ask() { document.title = ML[1061]; }
function answer(button) {
  setDialogReturnValue(["purpose", "dimensions"].map((id) => document.getElementById(id).value).join("_XWSep_"));
  closeDialog(button);
}`,
  );
}

function purposes(request: PageRequest): Finished[] {
  const chosen = request.query.get('pAnalisis');
  return Object.entries(PURPOSES).map(([key, name]) => option(key, translated(name, languageOf(request)), chosen));
}

function option(key: string | number, name: string, chosen: string | null): Finished {
  return String(key) === chosen
    ? html`<option value="${key}" selected>${name}</option>`
    : html`<option value="${key}">${name}</option>`;
}

/** What a map has to know to show the geofences of the sales areas. */
export const withGeofences = { bCercasEnabled: true, sCercasKeyAna: 1, sCercasKeyDim: String(region.key) };

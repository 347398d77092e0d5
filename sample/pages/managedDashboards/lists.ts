/** The start page of the workspace, and the groups with the dashboards that people have designed. */
import { author } from '../../business/people';
import { groups } from '../../dashboards/dashboardList';
import { type Designed, leaveDesign, opened, savedDesigns, savedWith } from '../../designer/design';
import { pictureOf } from '../../designer/picture';
import { groupIn } from '../../designer/templates';
import { type Language, languageOf, translated } from '../../server/language';
import { type Finished, html, script } from '../../server/markup';
import { notFound, type PageRequest, type Reply } from '../../server/request';
import { repository } from '../catalogue';
import { pageInWorkspace } from './form';

export function homePage(request: PageRequest): Finished {
  leaveDesign(Number(request.form.get('nStage')));
  const language = languageOf(request);
  const { texts } = language;
  const group = `GST_${opened().group}`;
  return pageInWorkspace(request, {
    title: translated('Home', language),
    group,
    style: html`nav { display: flex; gap: 8px; margin-bottom: 24px; } nav button { display: flex; align-items: center; gap: 8px; }`,
    body: html`<h1>${translated('Your dashboards', language)}</h1>
<nav><button onclick="parent.addNewStage('${group}')"><img src="images/agregar.gif" alt="">${texts[50]}</button><button onclick="parent.showGroupsStages()"><img src="images/escenarios.png" alt="" width="16">${translated('All groups', language)}</button></nav>
<main id="dashboards"></main>`,
    script: script`
const tiles = ui.tiles(document.getElementById("dashboards"), ${texts[59]});
for (const tile of ${savedDesigns().map((each) => tileOf(each, language))}) tiles.add(tile);
tiles.on("select", edit);`,
  });
}

export function groupsPage(request: PageRequest): Finished {
  leaveDesign(Number(request.form.get('nStage')));
  const language = languageOf(request);
  const { texts } = language;
  const shown = groupIn(request.form.get('dashsgroupkey') ?? '');
  const all = groups().map(({ name }, index) => ({ key: index + 1, name: translated(name, language) }));
  const group = `GST_${shown}`;
  const designed = savedDesigns().filter((each) => each.group === shown);
  const buttons = [
    { id: 'new', label: texts[50], picture: 'images/agregar.gif' },
    { id: 'edit', label: texts[81], picture: 'images/open.gif', beginsGroup: true },
    { id: 'copy', label: texts[529], picture: 'images/copy.gif' },
    { id: 'move', label: texts[87], picture: 'images/mm_dashboardexplorer.png' },
    { id: 'delete', label: texts[193], picture: 'images/delete.gif' },
  ];
  const links = all.map(
    ({ key, name }) =>
      html`<button${key === shown ? html` aria-current="true"` : undefined} onclick="parent.showStagesGroup('GST_${key}')">${name}</button>`,
  );
  const targets = all.filter(({ key }) => key !== shown);
  return pageInWorkspace(request, {
    title: texts[59],
    group,
    style,
    body: html`<h1>${texts[59]}</h1><nav>${links}</nav><div id="toolbar"></div>
<form id="moving" hidden><label>${texts[679]} <select id="target">${targets.map(({ key, name }) => html`<option value="GST_${key}">${name}</option>`)}</select></label><button>${texts[87]}</button><button type="button" onclick="editCancel()">${texts[70]}</button></form>
<main id="dashboards"></main><p>${translated('No dashboards in this group yet', language)}</p>`,
    script: script`
parent.nGroupStageExpand = ${group};
const toolbar = ui.toolbar(document.getElementById("toolbar"), ${buttons});
objListDataViewStages = ui.tiles(document.getElementById("dashboards"), ${texts[59]});
const moving = document.getElementById("moving");
function editCancel() { moving.hidden = true; }
function enable(item) {
  for (const id of ["edit", "copy", "move", "delete"]) item ? toolbar.enableItem(id) : toolbar.disableItem(id);
  if (!item) editCancel();
}
function remove(item) {
  const { description } = objListDataViewStages.get(item);
  const buttons = [{ label: ML[699] }, { label: ML[698], warning: true, run() { parent.deleteDash(item); } }];
  parent.ui.ask({ title: ML[759], message: ML[193] + " " + description + "?", buttons });
}
const actions = {
  new: () => parent.addNewStage(${group}),
  edit,
  copy: () => parent.CopyDash(null),
  move() { moving.hidden = false; document.getElementById("target").focus(); },
  delete: remove,
};
toolbar.on("click", (id) => actions[id](objListDataViewStages.selected));
objListDataViewStages.on("select", enable);
objListDataViewStages.on("open", edit);
moving.addEventListener("submit", (event) => {
  event.preventDefault();
  parent.moveDash(${author.key}, document.getElementById("target").value);
});
for (const tile of ${designed.map((each) => tileOf(each, language))}) objListDataViewStages.add(tile);
enable();`,
  });
}

const style = html`
nav { display: flex; flex-wrap: wrap; gap: 4px; margin-bottom: 16px; border-bottom: 1px solid var(--line); }
nav button { border: 0; border-bottom: 2px solid transparent; border-radius: 0; background: none; color: var(--text-soft); }
nav [aria-current] { border-color: var(--accent); color: var(--accent-dark); font-weight: 700; }
#toolbar { margin-bottom: 16px; }
#moving:not([hidden]) { display: flex; align-items: center; gap: 8px; margin-bottom: 16px; }
#moving select { margin-left: 8px; }
main:has(label) + p { display: none; }
p { color: var(--text-soft); }`;

function tileOf({ key, design }: Designed, language: Language) {
  const name = translated(design.name, language);
  return {
    id: `STA,JOVREL_STAGE_${key}.php`,
    description: name,
    picture: `${repository}/images/dashboards/BS_${key}.png`,
    canRemove: true,
    tooltip: name,
    widthpic: 120,
  };
}

/** Drawn from the design as it was saved. */
export function dashboardPicture({ parts }: PageRequest): Reply {
  const designed = savedWith(Number(parts.stage));
  if (!designed) return notFound;
  const headers = { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'no-cache' };
  return { status: 200, headers, body: pictureOf(designed.design).text };
}

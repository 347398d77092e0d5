/** A dashboard in the designer, which changes it by commands. Some are answered with the whole page. */

import type { Dashboard } from '../dashboards/dashboard';
import { dashboardStyle } from '../dashboards/dashboardStyle';
import { type View, viewOf } from '../dashboards/view';
import { carryOut, type DesignCommand, takePeriodKind } from '../designer/commands';
import { typeOf } from '../designer/componentIds';
import { componentsInBoxes, inBox, insideBox, periodsAtFirst } from '../designer/components';
import { componentWith, type Design, type DesignedBox, draft, goOnWith, opened } from '../designer/design';
import { guestsOf } from '../designer/guests';
import { isUnknownHere, linkFrom } from '../designer/links';
import { hasTags } from '../designer/markupTexts';
import { linkedWith, metadataOf, nameOf, propertiesOf, renamed } from '../designer/metadata';
import {
  joinSlideShows,
  leaveSlideShows,
  type ShownSlides,
  shownSlideField,
  shownSlidesIn,
} from '../designer/slideShows';
import { beginFromTemplate } from '../designer/templates';
import { chosenLanguage, type Language, languageOf, rememberLanguage, translated } from '../server/language';
import { call, Finished, globals, html, lines, script } from '../server/markup';
import { type Answer, neverKept, type PageRequest, pageReply, redirect } from '../server/request';
import { cubeCatalogue, phraseTable, repository } from './catalogue';
import { exportCopy } from './copies';
import { makeCopy } from './managedDashboards/copying';
import { tellSaved } from './passingNote';
import { settingsIn } from './settings';
import {
  dataForm,
  designerForm,
  hiddenInputs,
  inputsOf,
  lists,
  menus,
  noComments,
  rights,
  settings,
  synchronisation,
} from './stage';

/** How far the dashboard is scrolled: the page that takes the place of this one stands there, too. */
const SCROLLED = 'scrolled';

/** Changes that the open page has made itself, or that don't show. So are all that it sends in the background. */
const NOTED = ['COPY', 'DB', 'Delete', 'DeleteChart'];

/** A copy is made here too. What the sample can't design is shown as its readers see it. */
export function designerPage(request: PageRequest): Answer {
  const { form, query } = request;
  if (form.get('CompOption') === 'EXPORTPHP') return (query.has('jsonpCallback') ? makeCopy : exportCopy)(request);
  const stage = Number(query.get('nStage') || form.get('nStage') || opened().key);
  if (form.get('CompOption') === 'NEWTEMPLATE') beginFromTemplate(form.get('idStageName') ?? '');
  else if (!goOnWith(stage) && stage > 0) return redirect(`${repository}/JOVREL_STAGE_${stage}.php`);
  const command = commandIn(form);
  const places = draft().components.map((component) => ({ component, left: component.left, top: component.top }));
  const added = carryOut(command);
  if (!command.option && form.has('paramDate_1_PK')) takePeriodKind(form);
  const moved = places.flatMap(({ component, left, top }) =>
    component.left === left && component.top === top ? [] : component,
  );
  const dropped = (owner: '' | 'parent.') => changedSlideShows(moved, shownSlidesIn(form), owner);
  if (command.option === 'Move') return pageReply(new Finished(`/*EVALINI*/${dropped('').text}/*EVALFIN*/`));
  const placed = ['MoveChart', 'multiselwizaction'].includes(command.option) ? dropped('parent.') : undefined;
  const isInBackground = ['0', 'false'].includes(form.get('bReload') ?? '');
  const isInFrame = query.has('update') || isInBackground;
  if (!isInFrame)
    return pageReply(wholePage(request, added?.id ?? form.get('selected') ?? ''), {
      ...neverKept,
      ...rememberLanguage(request),
    });
  if (command.value === 'Save') return reply([tellSaved(languageOf(request)), ...afterSave(command)]);
  if (command.option === 'dash_name') return reply([call('parent.parent.setDivDesHeaderDashName', draft().name)]);
  if (isInBackground) return reply([placed]);
  if (NOTED.includes(command.option)) return reply([]);
  const link = linkFrom(command.option, command.value);
  if (link && isUnknownHere(link))
    return reply([call('parent.parent.tell', translated('This server has nothing of the kind', languageOf(request)))]);
  const changed = componentWith(command.target);
  const isMarkup = changed && typeOf(changed.id) === 10 && hasTags(changed.text ?? '');
  if (command.option === 'Name' && changed && !isMarkup && ![115, 170].includes(typeOf(changed.id)))
    return reply([renamed(changed), tellPanel([changed], languageOf(request))]);
  if (changed && typeOf(changed.id) === 110) return reply([repainted(changed, request)]);
  if (added && !isPaintedWithPage(added)) return replyWith(added, request);
  return reply([added && call('parent.UpdateValue', 'selected', added.id), call('parent.StageSubmit')]);
}

/** The page learns what has left its slide show, and what has joined one. `owner`: whose functions it calls. */
function changedSlideShows(moved: readonly DesignedBox[], shown: ShownSlides, owner: '' | 'parent.'): Finished {
  const left = leaveSlideShows(draft().components).flatMap(([{ id, left, top, width, height }, show]) => [
    call(`${owner}updateGroupComponents`, show.id, id),
    call(`${owner}setCompInWorkArea`, left, top, width, height, id, false),
  ]);
  const joined = joinSlideShows(moved, draft(), shown).flatMap(([{ id }, show]) => [
    call(`${owner}UpdateAttribute`, id, 'data-slide', show.id),
    call(`${owner}UpdateAttribute`, id, 'data-activeslide', String(shown(show.id))),
    call(`${owner}UpdateAttribute`, show.id, 'data-groupcomponents', show.slides?.flat().join() ?? ''),
  ]);
  return new Finished([...left, ...joined].map(({ text }) => `${text};`).join('\n'));
}

function commandIn(form: URLSearchParams): DesignCommand {
  const [target = '', option = '', value = ''] = ['CompId', 'CompOption', 'CompNewValue'].map(
    (name) => form.get(name) ?? '',
  );
  return { target, option, value, form };
}

/** Tables, values and filters need more than an element. */
function isPaintedWithPage({ id }: DesignedBox): boolean {
  return ![176, 331].includes(typeOf(id));
}

/** The page is ready before it goes on: else it refuses the next step. */
export function reply(steps: readonly (Finished | undefined)[]): Finished {
  return html`<!DOCTYPE html><html><head><meta charset="utf-8"><title>Update</title></head><body><script>
parent.bLoading = 1;
${lines(steps)}
</script></body></html>`;
}

/** What the client asked for comes once all is saved. */
function afterSave({ target, form }: DesignCommand): Finished[] {
  if (form.get('dashsgroupkey') === 'Refresh,') return [call('parent.parent.refreshStage')];
  return [nextStep(target) ?? call('parent.parent.genDashThumbnail', opened().key)];
}

/** "GoStagesGroup,3" */
export function nextStep(text: string): Finished | undefined {
  const [step = '', detail = ''] = text.split(',');
  const steps: Partial<Record<string, Finished>> = {
    OpenPreviewStg: call('parent.OpenPreviewStg'),
    OpenNewStg: call('parent.OpenNewStg'),
    GoStageNotExported: call('parent.GoStageNotExported', detail),
    Stage: call('parent.Stage', /^\d+$/.test(detail) ? `JOVREL_STAGE_${detail}.php` : detail),
    gohome: call('parent.parent.continueShowHome'),
    GoStagesGroup: call('parent.parent.continueShowStagesGroup', detail),
    Close: call('parent.MainMenu', 18),
  };
  return steps[step];
}

/** The page learns of a new component before it gets its element. */
function replyWith(added: DesignedBox, request: PageRequest): Finished {
  const view = viewOf(dashboardOf(draft(), request), request);
  const [component] = inBox(added, draft().components, shownSlidesIn(request.form));
  return html`<!DOCTYPE html><html><head><meta charset="utf-8"><title>Update</title></head><body>${component?.markup(view)}<script>
${script`parent.aCompsStg.push(${added.id});
parent.aCompsInfo.BLOCKED[${added.id}] = 0;
parent.aCompsInfo.INFO[${added.id}] = ${propertiesOf(added, view.language, draft().components)};
parent.appendNewComponent(${added.id}, document.getElementById(${added.id}));
parent.bLoading = 1;
parent.selMovingObject(${added.id}, true);`}
</script></body></html>`;
}

/** For a component that is no more than its element. */
function repainted(changed: DesignedBox, request: PageRequest): Finished {
  const view = viewOf(dashboardOf(draft(), request), request);
  const [inside] = insideBox(changed, [changed]);
  const markup = inside?.markup(view).text.replaceAll('../../', '');
  return lines([
    script`parent.aCompsInfo.INFO[${changed.id}] = ${propertiesOf(changed, view.language, draft().components)};
parent.aCompsInfo.BLOCKED[${changed.id}] = ${Number(changed.isLocked ?? false)};
Object.assign(parent.aCompsInfo.SYNC, ${linkedWith([changed])});`,
    call('parent.UpdateHtml', changed.id, markup),
  ]);
}

function dashboardOf(designed: Design, { form }: PageRequest): Dashboard {
  const { name, width, height } = designed;
  return {
    key: opened().key,
    name,
    width,
    height,
    ...periodsAtFirst(designed),
    refillsInPlace: false,
    components: componentsInBoxes(designed, shownSlidesIn(form)),
  };
}

/** What is new is selected. */
function wholePage(request: PageRequest, added: string): Finished {
  const designed = draft();
  const view = viewOf(dashboardOf(designed, request), { ...request, form: withoutTables(request.form) });
  const { dashboard, language } = view;
  const { components, width, height } = dashboard;
  const selected = componentWith(added)?.id;
  const page = html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${translated(dashboard.name, language)}</title>
<link rel="stylesheet" href="css/client.css">${dashboardStyle}${designStyle}
<script src="js/${language.code}.js"></script>
<script src="js/designer.js"></script>
<script>
${lines([phraseTable(language), settings(view), rights(), noComments, menus(view), lists(view), cubeCatalogue(), globals(settingsIn(request)), inDesigner, metadataOf(designed, language)])}
function ap_showWaitMessage() {}
${tellPanel(designed.components, language)}
${tellWorkspace(translated(designed.name, language), request)}
${menusOfDesigner}
${synchronisation(dashboard)}
${noteScrolling}
${lines(components.map((component) => component.declare?.(view)))}
</script></head>
<body id="mybody" onload="Initialize(); OnStart(); restoreScnScroll(${script`${request.form.get(SCROLLED) ?? ''}`.text}); ${selected && script`releaseaMovObjs(true); selMovingObject(${selected}, true)`.text}">
<div class="ghost-select"></div>
<div id="DivDash" onclick="PaintComponent(event)" oncontextmenu="openMenuOf(event)" style="width:${width}px;height:${height}px${designed.colour ? `;background:#${designed.colour}` : ''}">
${components.map((component) => component.markup(view))}
</div>
<div id="winVPAdd"></div><img id="mainmenu" alt="" hidden><div id="waitDiv" hidden></div><div id="chartMasterInf"></div><ul id="div_loading_comps" hidden></ul>
<iframe id="frameUpdate" name="frameUpdate" hidden></iframe><iframe id="frameUpdateSave" name="frameUpdateSave" hidden></iframe>
${form(view, request)}
${designerForm}
${dataForm()}
<form id="filterform" name="filterform" method="post"><input type="hidden" id="filterparams" name="filterparams"></form>
<script>
${lines(components.map((component) => component.afterMarkup?.(view)))}
</script>
</body></html>`;
  return new Finished(page.text.replaceAll('../../', '')); // this page lies in the client's own folder
}

/** It may be about one of them, and show another name: from before a menu changed it, or one that was refused. */
function tellPanel(components: readonly DesignedBox[], language: Language): Finished {
  const names = components.map((component) => [component.id, translated(nameOf(component), language)]);
  return script`top.objWDDialog?.frame?.contentWindow?.showName?.(${Object.fromEntries(names)});`;
}

/** The workspace around this page shows the dashboard's name, whom it was given to, and its settings. */
function tellWorkspace(name: string, { form }: PageRequest): Finished {
  const { users, groups } = guestsOf(opened().key);
  const invited = (keys: readonly string[]) => Object.fromEntries(keys.map((key) => [key, true]));
  return script`function Start() {
  if (!parent.bWebDesigner || parent === window) return;
  parent.setDivDesHeaderDashName(${name});
  parent.history.replaceState(parent.history.state, "", ${`?nStage=${opened().key}`});
  parent.aAssocUsers = ${invited(users)};
  parent.aAssocGroups = ${invited(groups)};
  if (${form.get('CompOption') === 'RestoreStage'}) parent.setDetailsTabValues();
  if (${chosenLanguage(form) !== undefined}) {
    parent.bDashSaved = true; // the server keeps what is being designed: the browser needs not ask
    parent.location.reload();
  }
}`;
}

/** Of a component, or of the dashboard around it. */
const menusOfDesigner = script`function openMenuOf(event) {
  event.preventDefault();
  (event.target.closest('[sGoPar]') ? GetWDComponentMenu : GetStgMenu)(event);
}`;

const noteScrolling = script`addEventListener("scroll", () => {
  document.getElementById(${SCROLLED}).value = [scrollX, scrollY].map(Math.trunc).join("_XWSEP_");
});`;

/** Tables are as the server has them, whatever the page still holds. */
function withoutTables(form: URLSearchParams): URLSearchParams {
  return new URLSearchParams([...form].filter(([name]) => !/^TD\d+_/.test(name)));
}

const inDesigner = globals({
  bDesigner: true,
  bWebDesigner: true,
  sWhatOpt: 'webdesigner',
  sWhatSource: 'webdesigner',
  sCubes: '3',
  jsDir: '',
  proyDir: 'projects/demo/',
  bSeg_TBDrillDown: false,
});

const designStyle = html`<style>
body { background: var(--surface); }
#DivDash { position: relative; background: var(--ground); box-shadow: var(--shadow); }
.slides { box-sizing: border-box; border: 1px dashed var(--line); border-radius: 10px; }
/* Filters are selected, not opened. */
#DivDash :is(iframe, .memberList, .periods) { pointer-events: none; }
/* The client makes a map as large as its component, whose name stands there too. */
#DivDash > [sGoPar] > [id^="MAP"] { max-width: calc(100% - 24px); max-height: calc(100% - 48px); overflow: hidden; }
/* A title, a line or a value is as large as its component; several lists share it. */
#DivDash > [sGoPar] > :not([id], .memberList:not(:only-child)) { width: 100% !important; height: 100% !important; }
/* The client places what is around a view as if that were the component. */
#DivDash > [sGoPar] > :not([id]):has([id$="_paint"]) {
  left: 12px !important; top: 36px !important; width: calc(100% - 24px) !important; height: calc(100% - 48px) !important;
}
</style>`;

/** What goes with every command. */
function form(view: View, request: PageRequest): Finished {
  const slideShows = draft().components.filter(({ slides }) => slides);
  const ofCommand = ['CompId', 'CompOption', 'CompNewValue', 'dashsgroupkey', 'scrollAtAddComp'];
  const fields = {
    ...inputsOf(view),
    ...Object.fromEntries(ofCommand.map((name) => [name, ''])),
    ...Object.fromEntries(slideShows.map(({ id }) => [shownSlideField(id), String(shownSlidesIn(request.form)(id))])),
    nStage: String(opened().key),
    [SCROLLED]: request.form.get(SCROLLED) ?? '',
    bReload: '1',
    selected: '',
  };
  return html`<form id="ScenForm" name="ScenForm" method="post" action="loadeditstage.php">${hiddenInputs(fields)}</form>`;
}

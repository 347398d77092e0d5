/** The page of one dashboard, and the replies that bring it up to date in place. */
import { sales } from '../business/cube';
import { people } from '../business/people';
import { MONTHLY, periodKinds } from '../business/periods';
import type { Component, Dashboard } from '../dashboards/dashboard';
import { dashboardStyle } from '../dashboards/dashboardStyle';
import { withFilterOfTable, withPeriodOfTable, withPeriodsOfDashboard } from '../dashboards/dropped';
import { columnsOf, phonePlaces } from '../dashboards/pageColumns';
import { savedTables, sentTable } from '../dashboards/savedTables';
import { commanded } from '../dashboards/tableCommands';
import { tableIn } from '../dashboards/tableDefinition';
import { type Choice, inputsFor, type View, viewOf } from '../dashboards/view';
import { chosenLanguage, languageOfPage, rememberLanguage, translated } from '../server/language';
import { Finished, globals, html, lines, script } from '../server/markup';
import { type Answer, notFound, type PageRequest, pageReply } from '../server/request';
import { visitorOf } from '../server/visitor';
import { alarmLooks } from './alarmLooks';
import { reportsByIndicator } from './analysesAndReports';
import { lookTemplateLists } from './analysis/properties';
import { changedBy } from './analysis/words';
import { offeredTemplates } from './analysisTemplates/menu';
import { cubeCatalogue, dashboardOffered, dashboardValues, languageLists, phraseTable, repository } from './catalogue';
import { withChoices } from './choicesInApp';
import { copiesIn } from './copies';
import { iconMenu } from './iconMenu';
import { isPhone, screenWidth } from './phoneBrowser';
import { settingsIn } from './settings';
import { background, scaledHeight, settingsInApp, valuesInApp } from './stageInApp';
import { startingDashboard } from './startingDashboard';

/** The phone app asks with the choices in the address; a browser posts them. */
export function stagePage(request: PageRequest): Answer {
  return request.query.size > 0 ? stagePageInApp({ ...request, form: request.query }) : stagePageInBrowser(request);
}

function stagePageInBrowser(request: PageRequest): Answer {
  const dashboard = dashboardOf(request);
  return dashboard ? pageReply(wholePage(viewOf(dashboard, request), request), rememberLanguage(request)) : notFound;
}

/** One of the files that the app keeps. */
export function stageOnDevicePage(request: PageRequest): Answer {
  return stagePageInApp(withChoices(request));
}

function stagePageInApp(request: PageRequest): Answer {
  const dashboard = dashboardOf(request);
  if (!dashboard) return notFound;
  const fitting = dashboard.inColumns?.isForPhonesOnly ? dashboard : inColumns(dashboard);
  const view = viewOf({ ...fitting, isInApp: true }, request);
  return wholePage(view, request, settingsInApp(view, request));
}

/**
 * Opens another dashboard, which the posted form names. Of the old one its period and what the link passes on hold there,
 * and what is chosen in dimensions that the new one has a filter of, too: others nobody could see or take back. They wait
 * in its form for a dashboard that has one.
 */
export function openStage(request: PageRequest): Answer {
  const { DestStage = '', Stage = '', PrevStage = '', [WAITING]: before } = Object.fromEntries(request.form);
  const stage = /^JOVREL_STAGE_(\d+)\.php$/.exec(DestStage)?.[1] ?? '';
  const dashboard = dashboardFor(request, stage);
  const filters = dashboard ? filterFields(viewOf(dashboard, request)) : [];
  const kept = [...request.form].filter(([name]) => /^(FILTERS|paramDate_1|paramDate_1_PK)$/.test(name));
  const form = new URLSearchParams([...kept, ['PrevStage', Stage === DestStage ? PrevStage : Stage]]);
  const waiting = new URLSearchParams();
  for (const [name, value] of new Map([...new URLSearchParams(before), ...request.form].flatMap(fieldsIn)))
    if (name.startsWith('paramDim_') && value !== 'XWSREMOVE')
      (filters.includes(name) ? form : waiting).set(name, value);
  form.set(WAITING, waiting.toString());
  return stagePageInBrowser({ ...request, form, parts: { ...request.parts, stage } });
}

/** The field with what was chosen on earlier dashboards and has no filter on this one. It filters nothing. */
const WAITING = 'ChosenBefore';

/** The fields in which a dashboard's own filters keep what is chosen, also those that are not in sight. */
function filterFields(view: View): string[] {
  const { components, popupFilters = '' } = view.dashboard;
  const inSight = components
    .filter(({ filters }) => filters)
    .flatMap((filter) => Object.entries(filter.inputs?.(view) ?? {}).flatMap(fieldsIn));
  return [...inSight.map(([name]) => name), ...popupFilters.split(',').map((key) => `paramDim_${key}`)];
}

/** One for each dimension: a list over several has them in one, "paramDim_3_1,2". */
function fieldsIn([name, value]: readonly [string, string]): [name: string, value: string][] {
  const [, cube, dimensions] = /^paramDim_(\d+)_(\d+(?:,\d+)+)$/.exec(name) ?? [];
  if (!dimensions) return [[name, value]];
  const terms = value.split('_XWSep_');
  return dimensions.split(',').map((key, place) => [`paramDim_${cube}_${key}`, terms[place] || 'XWSREMOVE']);
}

/** A filter, a period or a table changed: only what depends on it is sent. The phone app begins the dashboard anew. */
export function stageUpdate(request: PageRequest): Answer {
  if (request.query.size > 0) return stagePage(request);
  const dashboard = dashboardOf(request);
  return dashboard ? refilled(dashboard.components, openView(dashboard, request)) : notFound;
}

/** Carries out a command to one table, which the posted form names. */
export function tableCommand(request: PageRequest): Answer {
  const form = new URLSearchParams(request.form);
  const dashboard = dashboardIn(request);
  const tableId = form.get('EASTD') ?? '';
  const table = dashboard?.components.find(({ id }) => id === tableId);
  if (!dashboard || !table) return notFound;
  const word = form.get(`${tableId}Option`) ?? '';
  const value = form.get(`${tableId}Value`) ?? '';
  if (word === 'EditionMode') return editionMode(tableId);
  const answer = table.answer?.(openView(dashboard, request), word, value);
  if (answer) return reply(answer.text.split('\n'));
  const before = sentTable(form, `${tableId}Solo_${dashboard.key}`);
  const change = ofTable[word] ?? ((definition, changed) => changedBy(definition, word, changed));
  form.set(`${tableId}_${dashboard.key}`, change(before, value));
  const followsMap = word === 'AddFilter' && /^_\d/.test(value);
  if (!followsMap) form.set(`${tableId}Menu`, 'RS'); // else the person has changed it, and can restore it
  return refilled([table], openView(dashboard, { ...request, form }));
}

/** What a dashboard gives its tables: they keep what they have of their own in their columns. */
const ofTable: Readonly<Record<string, (definition: string, value: string) => string>> = {
  AddFilter: withFilterOfTable,
  ChangePer: withPeriodInstead,
  PivPer: (definition, value) => changedBy(withPeriodsOfDashboard(definition), 'PivPer', value),
  RowNav: (definition, value) => commanded(definition, 'RowNav', value),
  SetPerActRel: withPeriodInstead,
  setChangePeriod: (definition, value) => changedBy(withPeriodsOfDashboard(definition), 'setChangePeriod', value),
};

/** Also of periods that have columns of their own. */
function withPeriodInstead(definition: string, value: string): string {
  return withPeriodOfTable(tableIn(definition).sPivotDates ? changedBy(definition, 'DelPiv', '') : definition, value);
}

/** Keeps a table as it is now, "TD1_12", or forgets what was kept: it is as designed again. */
export function saveTable(request: PageRequest): Answer {
  const form = new URLSearchParams(request.form);
  const dashboard = dashboardIn(request);
  const name = form.get('EASNewValue') ?? '';
  const table = dashboard?.components.find(({ id }) => name === `${id}_${dashboard.key}`);
  if (!dashboard || !table) return notFound;
  const [, definition = ''] = /^\d+,\d+,(.*)$/s.exec(sentTable(form, 'EASMD')) ?? [];
  if (form.get('EASOption') === 'Save') savedTables.set(name, definition);
  else savedTables.delete(name);
  form.delete(name);
  return refilled([table], openView(dashboard, { ...request, form }));
}

/** Somebody writes, changes or deletes a comment on a value: "XCELLP1_…" names it. */
export function commentCommand(request: PageRequest): Answer {
  return valueCommand(request, 'X');
}

/** Somebody has typed over a value or a note, whose field "CELL5_65" is named first. */
export function typedCommand(request: PageRequest): Answer {
  return valueCommand(request, '');
}

function valueCommand(request: PageRequest, beginning: string): Answer {
  const { form } = request;
  const dashboard = dashboardIn(request);
  const value = form.get('EASNewValue') ?? '';
  const cell = dashboard?.components.find(({ id }) => value.startsWith(`${beginning}${id}_`));
  const answer = dashboard && cell?.answer?.(openView(dashboard, request), form.get('EASOption') ?? '', value);
  return answer ? reply(answer.text.split('\n')) : notFound;
}

/** What shows on the page that posted its form, and goes on there. */
function openView(dashboard: Dashboard, request: PageRequest): View {
  return viewOf(dashboard, request, languageOfPage(request));
}

/** The one that posted its form. */
function dashboardIn(request: PageRequest): Dashboard | undefined {
  return dashboardFor(request, /^JOVREL_STAGE_(\d+)\.php$/.exec(request.form.get('Stage') ?? '')?.[1]);
}

/** Paints the table with handles to move its columns by, or without them again. */
function editionMode(tableId: string): Finished {
  const table = `oEASJovrelTable.${tableId}`;
  const isOn = `${table}.bEditionMode`;
  return reply([`${isOn} = !objUpd.${isOn};`, `${table}._paintTable();`, `setStageTableScroll('${tableId}');`]);
}

function refilled(components: readonly Component[], view: View): Finished {
  const refills = lines(components.map((component) => component.refill?.(view)));
  // Declaring a cell again empties the list of requests, so all are declared before any data are asked for.
  return reply([...refills.text.split('\n'), 'GroupFillCells();', 'initializeCellFill();']);
}

/** Each line changes the page that asked. */
function reply(changes: readonly string[]): Finished {
  return html`<!DOCTYPE html>
<html><head><meta charset="utf-8"><title>Update</title></head><body><script>
var objUpd = parent;
${new Finished([...changes, 'hidePogressPage();'].map((line) => `objUpd.${line}`).join('\n'))}
</script></body></html>`;
}

function dashboardOf(request: PageRequest): Dashboard | undefined {
  const { repository: name, stage } = request.parts;
  return repository.endsWith(`/${name}`) ? dashboardFor(request, stage) : undefined;
}

function dashboardFor(request: PageRequest, stage: string | undefined): Dashboard | undefined {
  const dashboard =
    dashboardOffered(request, Number(stage)) ?? copiesIn(request).find(({ key }) => key === Number(stage));
  return dashboard && isPhone(request) ? inColumns(dashboard) : dashboard;
}

function inColumns(dashboard: Dashboard): Dashboard {
  const { components, componentsOnPhone = components } = dashboard;
  return { ...dashboard, components: componentsOnPhone, isOnPhone: true, ...dashboard.inColumns };
}

function wholePage(view: View, request: PageRequest, inApp?: Finished): Finished {
  const { dashboard, language } = view;
  const { components } = dashboard;
  const isFitted = inApp !== undefined || isPhone(request);
  return html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8">${screenWidth(request)}<title>${translated(dashboard.name, language)}</title>
<link rel="stylesheet" href="../../css/client.css">${dashboardStyle}
<script src="../../js/${language.code}.js"></script>
<script src="../../js/stage.js"></script>
<script>
${lines([phraseTable(language), settings(view), rights(), noComments, menus(view), lists(view), cubeCatalogue(), globals(settingsIn(request)), inApp])}
if (aEscKeys.length === 0) { // no main page around it has told what else there is
${globals(dashboardValues(copiesIn(request), visitorOf(request)))}
}
function ap_showWaitMessage(id, mode) { document.getElementById(id).style.display = mode === 3 ? "block" : "none"; }
function Start() {}
function ExecTab() {}
function Export() {}
function leadTo(dashboard) { Stage("JOVREL_STAGE_" + dashboard + ".php"); }
function leadToAnalysis(key) { StageNW("../../openfav.php?key=" + key); }
${synchronisation(dashboard)}
${lines(components.map((component) => component.declare?.(view)))}
${offeredTemplates(components.map(({ id }) => id).filter((id) => id.startsWith('TD')))}
</script></head>
<body id="mybody" onload="Initialize()" onkeydown="keyDown(event)" onunload="parent_unload()"${dashboard.colour && html` style="background:#${dashboard.colour}"`}>
${inApp && background}
<div id="nStage" hidden>${addressOf(dashboard.key)}</div><div id="nStageDefault" hidden>${addressOf(startingDashboard(request))}</div>
<div id="waitDiv" style="display:none">${language.texts[231]}</div><div id="chartMasterInf"></div><div id="inputValueComment" style="position:absolute;z-index:300"></div><ul id="div_loading_comps" hidden></ul>
<div id="stage_size" style="position:absolute;left:${dashboard.width}px;top:${dashboard.height}px"></div>
${components.map((component) => component.markup(view))}
${isFitted ? undefined : iconMenu(language)}
${stageForm(view)}
${inApp && valuesInApp(inputsOf(view))}
${dataForm()}
${designerForm}
<form id="filterform" name="filterform" method="post"><input type="hidden" id="filterparams" name="filterparams"></form>
<form name="chart_session" method="post" action="../../chart_session.php"><input type="hidden" name="chart_source"></form>
${isFitted ? fittedToScreen(dashboard) : besideEachOther}${inApp && scaledHeight(dashboard)}
<script>
${lines(components.map((component) => component.afterMarkup?.(view)))}
</script>
</body></html>`;
}

/** What the designer is to open, or how a new dashboard is called. */
export const designerFields = html`<input type="hidden" id="idnStage" name="nStage"><input type="hidden" id="idCompOption" name="CompOption"><input type="hidden" id="idCompNewValue" name="CompNewValue"><input type="hidden" id="idStageName" name="idStageName"><input type="hidden" id="idGroupKey" name="idGroupKey"><input type="hidden" id="idImage" name="idImage">`;

/** Leads from a dashboard into the designer. */
export const designerForm = html`<form id="idNewStgForm" method="post" action="addnewstage.php">${designerFields}</form>`;

/** Three blocks need more room than that. */
const besideEachOther = html`<style>@media (max-width: 1240px) { :root { --tablet: 1 } }</style>`;

function fittedToScreen(dashboard: Dashboard): Finished | undefined {
  const { inColumns, isOnPhone } = dashboard;
  if (inColumns && (isOnPhone || !inColumns.isForPhonesOnly)) return columnsOf(inColumns);
  return dashboard.fitsPhones ? phonePlaces(dashboard) : undefined;
}

function addressOf(stage: number): string {
  return `JOVREL_STAGE_${stage}.php`;
}

export function settings({ dashboard, form, person }: View): Finished {
  return globals({
    nAuxStage: dashboard.key,
    repository,
    username: person.name,
    usermail: '',
    sLogginFromForApp: 'XYLAR',
    bMaySincFilters: dashboard.refillsInPlace,
    bReload: 0,
    bReloadTree: chosenLanguage(form) ? 1 : 0,
    sMsgErrorVersion: '',
    bSkeleton: false,
    bGotoExportPDF: false,
    bGotoExportPPT: false,
    bIsWDScs: 0,
    bWD: false,
    bOffline: dashboard.worksOffline ?? false,
    bMasterFilter: false,
    sMasterFilter: '',
    bMasterFilterSyncAut: dashboard.hasMasterFilter ?? false,
    sMasterFilterSyncAut: form.get('MasterFilterSyncAut') ?? '',
    sGDims: dashboard.popupFilters ?? '',
  });
}

export function rights(): Finished {
  return globals({
    bSeg_NF: true,
    bSeg_NFGeneral: true,
    bSeg_TBDrillDown: true,
    bSeg_NFPlantillas: true,
    bSeg_Excel: true,
    bSeg_PDF: true,
    bSeg_PPT: true,
    bHarlune: false,
    bColaborativeAnalisis: 0,
    ucfCERCAS_EDITION: true,
  });
}

/** Values that have room for comments offer them: see `valueWithComments`. */
export const noComments = script`aMenuConf[1025] = false;`;

export function menus({ dashboard, language }: View): Finished {
  const offered = periodKinds.filter(({ key }) => key === MONTHLY || !dashboard.showsMonths);
  return globals({
    ...languageLists(language),
    gaPeriodKeys: offered.map(({ key }) => key),
    gaPeriodDescs: offered.map(({ name }) => name),
    ...people,
    gsNoDataMsg: language.code === 'ES' ? 'Sin datos' : 'No data',
  });
}

/** Lists that no script of the client declares, most of them empty here. */
export function lists({ language }: View): Finished {
  return globals({
    aProperties: alarmLooks(language),
    ...lookTemplateLists(language),
    ...reportsByIndicator(language),
    enlazadores: [],
    pStatisticFile: '',
    aComCubeUserHier: {},
    aGbPerTypes: { [sales.key]: [] },
    aCPComms: {},
    aOtherCubeDimensions: {},
  });
}

/**
 * Filters reach everything that shows data, unless they say what. The page asks for its data split by all that follows a filter, so on
 * one with questions of its own nothing follows the filters that load it again anyway.
 */
export function synchronisation({ components, hasMasterFilter, questions }: Dashboard): Finished {
  const showing = components.filter(({ showsData }) => showsData).map(({ id }) => id);
  const painted = components.filter(({ isPainted }) => isPainted).map(({ id }) => id);
  const following = [...showing, ...painted];
  const reachedBy = components.flatMap(({ filters, narrows = [], showsData, reaches = following, spares }) => {
    const followers = questions && !showsData ? [] : reaches;
    const reached = [...narrows, ...followers].filter((id) => id !== filters && !spares?.includes(id));
    return filters ? [[`aBISyncTo[${JSON.stringify(filters)}]`, reached.join()]] : [];
  });
  const aSyncFilterComp = hasMasterFilter ? Object.fromEntries(showing.map((id) => [id, 1])) : {};
  return globals({ componentList: showing.join(), aSyncFilterComp, ...Object.fromEntries(reachedBy) });
}

/** What the client posts when the dashboard changes. */
function stageForm(view: View): Finished {
  const address = addressOf(view.dashboard.key);
  return html`
<form id="ScenForm" name="ScenForm" method="post" action="${address}">
${hiddenInputs(inputsOf(view))}
<input type="hidden" name="TargetTime"><input type="hidden" name="PageLanguage" value="${view.language.code}">
</form>`;
}

export function inputsOf(view: View): Record<string, string> {
  const popupFilters = view.dashboard.popupFilters?.split(',') ?? [];
  const controls: Record<string, string> = Object.assign(
    {},
    ...view.dashboard.components.map((component) => component.inputs?.(view)),
  );
  const lists = Object.keys(controls).filter((name) => /^paramDim_\d+_\d+,/.test(name)); // of several dimensions
  const listed = lists.flatMap((name) => name.split(/[_,]/).slice(2));
  const hasOwnField = ({ dimension: { key }, filter }: Choice) =>
    !listed.includes(String(key)) && (filter || popupFilters.includes(`${sales.key}_${key}`));
  const own = [
    'DestStage',
    'EASMD',
    'EASOption',
    'EASNewValue',
    'EASColors',
    'EASTD',
    'Variables',
    'BftUser',
    'CompOption',
    'CompNewValue',
  ];
  const others = ['FILTERS', 'SQL', 'key', 'bRep', 'inpUsageStat', 'MINIO_ACTION', 'currentMF', 'MasterFilterSyncAut'];
  return {
    Stage: addressOf(view.dashboard.key),
    PrevStage: view.form.get('PrevStage') ?? '',
    [WAITING]: view.form.get(WAITING) ?? '',
    ckid: '0',
    ...Object.fromEntries([...own, ...others].map((name) => [name, ''])),
    // The period holds also where no control shows it, and so does a filter that a link has passed on.
    ...(!controls.paramDate_1 && { paramDate_1: view.date, paramDate_1_PK: String(view.period.key) }),
    ...Object.assign({}, ...view.choices.filter(hasOwnField).map(inputsFor)),
    ...controls,
  };
}

/** What the client posts to ask for data. */
export function dataForm(): Finished {
  const names = ['pCube', 'pDims', 'pInds', 'pPeriod', 'pFilters', 'pCompId', 'pAtribs', 'pStageKey', 'pCombDims'];
  const more = ['pFormulas', 'bMayPeriods', 'pOperand', 'pComponentsFill', 'pStatisticFile', 'pExport', 'pAttDate'];
  return html`
<form id="fGJD" name="fGJD" method="post" action="../../data.php">
${hiddenInputs(Object.fromEntries([...names, ...more, 'pCPMd'].map((name) => [name, ''])))}
</form>`;
}

export function hiddenInputs(inputs: Readonly<Record<string, string>>): Finished[] {
  return Object.entries(inputs).map(
    ([name, value]) => html`<input type="hidden" id="${name}" name="${name}" value="${value}">`,
  );
}

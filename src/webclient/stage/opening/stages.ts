/** Ways from a page to a dashboard: in its place, in the window that opened it, or in a new one. */
import { type MainPage, page, type StagePage } from '../../../page';
import { addActions } from '../../common/actions/allowedCalls';
import { call } from '../../common/attempt';
import { askYesNo } from '../../common/dialogs/askYesNo';
import { isInApp, isInPhoneApp } from '../../common/pageContext';
import { isAnalysis } from '../../common/pageKind';
import { submitForm } from '../../common/requests/forms';
import { openerPage, readablePage } from '../../common/windows/otherPages';
import { parentPage } from '../../common/windows/parentPage';
import '../../common/texts/table';
import { mainUpdateUsageStats } from '../../common/requests/usageStatistics';
import { windowName } from '../../common/windows/windowName';
import type { Key } from '../../data/catalogue/cubes';
import '../../data/catalogue/dashboards';
import { positionOf } from '../../data/catalogue/keyedLists';
import { setIFrameAppDash } from '../insideApp/coveringFrame';
import { isSpecialRequest, submitAppCache } from '../insideApp/navigation';
import '../lifeCycle/thisStage';
import { openEmptyWindow } from '../posts/newWindows';
import { postForNextPage } from '../posts/nextPage';
import { GetTargetName } from '../posts/updateFrame';
import { type Anchor, centredWindow, windowBelow } from './windowFeatures';

/** Where a dashboard opens. "Instead": the window that asks for it closes. */
const HERE = 0;
const NEW_WINDOW = 1;
const NEW_WINDOW_INSTEAD = 2;
const OPENER = 3;
const OPENER_INSTEAD = 4;
const CENTRED_WINDOW = 5;

const own = window as unknown as StagePage;

/**
 * `address`: such as "JOVREL_STAGE_12.php". A new window lies below the anchor; the parameters add to its features, or
 * are its size, such as "800x600". The main page opens what it has checked already.
 */
export function Stage(
  address: string,
  writtenMode?: Key | null,
  anchor?: Anchor,
  parameters?: string | null,
  fromMainPage = false,
): void {
  const mode = Number(writtenMode) || HERE; // links write it as a text, too
  const main = parentPage();
  if (!fromMainPage && isStillLoading(main, address, mode)) return;
  if (isInPhoneApp() && isSpecialRequest(address)) {
    submitAppCache(address, fromMainPage);
    return;
  }
  if (!haveDashAccess(address) || readablePage(openerPage()?.parent)?.bDashEditionMode) return;
  const around = main?.bDashEditionMode !== undefined && !main.bWebDesigner && mode !== CENTRED_WINDOW ? main : null;
  const open = () => openStage(around, address, mode, anchor, parameters ?? '', fromMainPage);
  if (around?.bDashEditionMode) leaveDesigner(around, address, open);
  else open();
}

function openStage(
  around: MainPage | null,
  address: string,
  mode: number,
  anchor: Anchor,
  parameters: string,
  fromMainPage: boolean,
): void {
  const goesBack = mode === OPENER || mode === OPENER_INSTEAD;
  const way = goesBack && !stageWindow() ? HERE : mode;
  const post = preparePost(way, address, anchor, parameters);
  if (around) {
    if (around.nStageExpand !== undefined) around.nStageExpand = numberIn(address);
    mainUpdateUsageStats();
  }
  if (isInApp()) submitAppCache(address, fromMainPage);
  else post();
  if (!around && (way === NEW_WINDOW_INSTEAD || way === OPENER_INSTEAD)) closeWindow();
}

addActions({ Stage });

/** The dashboards that are the user's own or published to a group of the user's. */
export function haveDashAccess(address: string): boolean {
  const main = page.bLoading ? undefined : parentPage(); // its lists are taken over at the start
  const { aEscKeys, aUserGroups, aEscKeysGP } = (isAnalysis() && stageWindow()) || (main?.aEscKeys ? main : own);
  if (!aEscKeys) return false;
  const lists = [aEscKeys, ...(aUserGroups ?? []).map((group) => aEscKeysGP?.[group])];
  return lists.some((keys) => positionOf(numberIn(address), keys) >= 0);
}

function numberIn(address: string): number {
  return Number.parseInt(address.replace('JOVREL_STAGE_', ''), 10);
}

/** A dashboard that was clicked is not asked for again before it has started, or another one has been clicked. */
function isStillLoading(main: MainPage | undefined, address: string, mode: number): boolean {
  const [, stage] = /JOVREL_STAGE_(\d+)/.exec(address) ?? [];
  const clicked = main?.aLoadedClickedStage;
  if (!clicked || !stage || address.includes('blank.php') || (mode !== HERE && mode !== OPENER_INSTEAD)) return false;
  if (clicked[`Stage_${stage}`] === false) return true;
  for (const earlier of Object.keys(clicked)) clicked[earlier] = true;
  clicked[`Stage_${stage}`] = false;
  return false;
}

/**
 * Ends the editing of a dashboard. When the user wants the changes saved, the next dashboard comes with the answer to
 * that. Who closes the question goes on editing.
 */
function leaveDesigner(main: MainPage, address: string, open: () => void): void {
  const ending = (then: () => void) => () => {
    call(main, { showhideToolbarG9: [false] });
    Object.assign(main, { bDashEditionMode: false, bDashSaved: true });
    then();
  };
  if (main.bDashSaved) {
    ending(open)();
    return;
  }
  call(main, { endChange: [] }); // which shows the dashboard again
  const save = () => call(window, { StgParams: [`Stage,${address}`, 'DB', 'Save', 0] });
  askYesNo({ title: page.ML.Stage, message: page.ML[745] }, ending(save), ending(open));
}

/** The dashboard that this page was opened from. An analysis stands in a frame of its window. */
function stageWindow(): StagePage | undefined {
  return isAnalysis() ? readablePage(parentPage()?.opener) : openerPage();
}

/** Makes the place where the dashboard will show, and the form ready that asks for it. */
function preparePost(way: number, address: string, anchor: Anchor, parameters: string): () => void {
  if (way === NEW_WINDOW || way === NEW_WINDOW_INSTEAD || way === CENTRED_WINDOW) {
    const target = openPlace(way === CENTRED_WINDOW ? centredWindow(parameters) : windowBelow(anchor, parameters));
    const folder = isAnalysis() ? `${page.repository}/` : page.proyDir;
    return () => postForm(own, address, target, `${folder}checkstage.php?NewWindow=1`);
  }
  const stage = way === HERE && !isAnalysis() ? own : stageWindow();
  if (!stage) return () => {};
  call(stage, { ShowPogressPage: [] });
  call(stage, { showProgressPageMobile: [] });
  const folder = (isAnalysis() ? stage.proyDir : page.proyDir) ?? '';
  return () => {
    if (isAnalysis()) setField(stage, 'FILTERS', fieldIn(own, 'FILTERS')?.value ?? '');
    setField(stage, 'DestStage', address);
    postForNextPage(stage, `${folder}checkstage.php`, () => call(stage, { hidePogressPage: [] }));
    setField(stage, 'DestStage', ''); // the dashboard may have to stay
    if (isAnalysis()) setField(stage, 'FILTERS', '');
  };
}

/** The name of a new window; the app opens none, and has a frame that covers the dashboard. */
function openPlace(features: string): string {
  if (isInApp()) {
    const frame = GetTargetName();
    setIFrameAppDash(frame, page.aSettingsIFrmOpen);
    return frame;
  }
  const name = windowName(new Date(), 'mywindowFlot');
  openEmptyWindow(name, features);
  return name;
}

function postForm(stage: StagePage, address: string, target: string, action: string): void {
  setField(stage, 'DestStage', address);
  const form = stage.document.forms.namedItem('ScenForm');
  if (form) submitForm(form, target, action);
}

function setField(stage: StagePage, id: string, value: string): void {
  const field = fieldIn(stage, id);
  if (field) field.value = value;
}

/** The field may belong to another window. */
function fieldIn(stage: StagePage, id: string): HTMLInputElement | null {
  return stage.document.querySelector<HTMLInputElement>(`input#${id}`);
}

function closeWindow(): void {
  if (window.opener) window.close();
  else if (parentPage()?.opener) parent.close();
}

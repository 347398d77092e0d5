/** Asks for data: each request loads the server's answer into a hidden frame, which calls the page back. */
import { page } from '../../../page';
import { GetElementWithId, setFieldValue } from '../../common/elements';
import { isInPhoneApp } from '../../common/pageContext';
import { isOnlineSubmit } from '../../common/requests/addresses';
import { formWithId } from '../../common/requests/forms';
import { postIntoFrame } from '../../common/requests/framePosts';
import '../../data/stageState/userValues';
import { isForExport } from '../../common/pageKind';
import { isFirstPicture, isInsideOwnStage } from '../lifeCycle/thisStage';
import { checkAnswer, isStarting, updateLoadingComponent } from './awaitedData';
import { dataFrameName, rememberRequest } from './requestedFrames';

declare module '../../../page' {
  interface PageState {
    /** The files with the answers to all requests so far, for the app to keep; the app then empties the list. */
    aFilesManifest: string[];
    /** Where the server notes how the dashboard is used; empty for nowhere. */
    pStatisticFile: string;
  }
}
page.aFilesManifest ??= [];
// The form has a field of that name: where it stands before this script, the browser offers it in place of a value.
page.pStatisticFile = typeof page.pStatisticFile === 'string' ? page.pStatisticFile : '';

/** The fields of the form for data, as they are between requests. */
const RESTING_FIELDS = {
  pCube: '',
  pDims: '',
  pInds: '',
  pPeriod: '',
  pCompId: '',
  pAtribs: '',
  pStageKey: '',
  pCombDims: '',
  pFormulas: '',
  bMayPeriods: '0',
  pOperand: '-1',
  pComponentsFill: '',
  pStatisticFile: '',
  pExport: '0',
  pAttDate: '-1',
  pCPMd: '',
};

/**
 * Asks for data for the component, whose hidden frame ("frameAppCache" and its id) must be there. False: nothing was
 * sent. Lists are joined by ","; the period is its key, first and last date, and perhaps single dates. `combinations`
 * are smaller groupings that are wanted besides, each a list, joined by "_".
 */
export function submitGJD(
  componentId: string,
  cube: string | number,
  dimensions: string,
  indicators: string,
  period: string,
  filter: string,
  attributes = '',
  combinations = '',
  formulas?: readonly string[] | null,
  bMayPeriods: boolean | string | number = 0,
  operand: string | number = -1,
  cellIds = '',
  dateAttribute: string | number = -1,
  sCPMd = '',
): boolean {
  const frame = GetElementWithId(dataFrameName(componentId));
  if (!mayAskForData() || !(frame instanceof HTMLIFrameElement)) return false;
  rememberRequest(componentId, cube, period, dimensions, indicators);
  const fields = {
    pCube: cube,
    pDims: dimensions,
    pInds: indicators,
    pPeriod: period,
    pFilters: filter,
    pCompId: componentId,
    pAtribs: attributes,
    pStageKey: page.nAuxStage ?? '',
    pCombDims: combinations,
    pFormulas: formulas?.join('_XWSep_') ?? '',
    bMayPeriods,
    pOperand: operand,
    pComponentsFill: cellIds,
    pStatisticFile: page.pStatisticFile,
    pExport: isForExport() ? 1 : 0,
    pAttDate: dateAttribute,
    pCPMd: sCPMd,
  };
  page.aFilesManifest.push(`${page.repository}/${deviceFile(componentId)}`);
  post(componentId, frame.name, fields);
  updateLoadingComponent(true, componentId, cellIds ? cellIds.split(', ') : undefined);
  return true;
}

function post(componentId: string, frameName: string, fields: Readonly<Record<string, unknown>>): void {
  setFields(fields);
  const isKept = isAnswerKept(componentId, JSON.stringify(fields));
  const form = isKept ? deviceForm(componentId) : formWithId('fGJD');
  postIntoFrame(form, frameName, form.getAttribute('action') ?? '', {
    subject: componentId,
    expects: 'data',
    again: () => post(componentId, frameName, fields),
    answered: () => checkAnswer(componentId),
    failed: (message) => checkAnswer(componentId, message),
  });
  setFields(RESTING_FIELDS);
}

/** The app has its own rules: a dashboard inside itself and a first picture ask for nothing. */
function mayAskForData(): boolean {
  if (!isInPhoneApp()) return true;
  return page.bGJDOffline && !isInsideOwnStage() && !isFirstPicture();
}

function setFields(fields: Readonly<Record<string, unknown>>): void {
  for (const [id, value] of Object.entries(fields)) setFieldValue(id, String(value));
}

/** Where the device keeps the answer, in the repository's folder. */
function deviceFile(componentId: string): string {
  return offlineFile(`${dataFrameName('')}${page.nAuxStage}_${componentId}`);
}

/** The path of data that the device keeps for the user, in the repository's folder. */
export function offlineFile(name: string): string {
  return `offline/data_user_${page.CurrentUserKey}/appcache_data_${name}.html`;
}

/** By who asked: what a dashboard from the device asked when it started. */
const firstQuestions = new Map<string, string>();

/** With a page, the device keeps the answers to what it asks when it starts, and the members of its filters. */
function isAnswerKept(componentId: string, question: string): boolean {
  if (isOnlineSubmit() || !(isInPhoneApp() || isForExport())) return false;
  if (isStarting()) firstQuestions.set(componentId, question);
  return componentId.startsWith('DIM') || firstQuestions.get(componentId) === question;
}

function deviceForm(componentId: string): HTMLFormElement {
  const form = document.forms.namedItem('scenFormAppCache') ?? newDeviceForm();
  form.setAttribute('action', `${page.jsDir}${page.repository}/${deviceFile(componentId)}?`);
  return form;
}

function newDeviceForm(): HTMLFormElement {
  const form = document.createElement('form');
  form.id = 'scenFormAppCache';
  form.method = 'get';
  document.body.append(form);
  return form;
}

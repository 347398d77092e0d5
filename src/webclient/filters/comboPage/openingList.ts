/** Opening the list: from data that the dashboard holds where there are such, else from the server. */
import { page, pageWith, type StagePage } from '../../../page';
import { submitForm } from '../../common/requests/forms';
import { isSet } from '../../common/values/flags';
import { dimensionForm, fillForm, filterOfParents, formField, getDimInputParams } from './form';
import { SetDimData } from './listBox';
import { setJovrelDim } from './localList';
import { afterArrival } from './ownData';
import { parts } from './parts';
import { filterId, filterNumber, GetParentElementWithId, holder, isInAnalysis, isInPhoneApp } from './settings';

/** The picture of a busy button, loaded before it is needed. */
const busyPicture = new Image();
busyPicture.src = 'images/loading.gif';

declare module '../../../page' {
  interface PageState {
    /** The list is on its way. When the server makes it, its answer takes the place of this page. */
    bLoadingDim: boolean;
  }
}
page.bLoadingDim ??= false;

/** Asks for the list of all members. */
export function ButtonClick(): void {
  searchFor('');
}

/** Asks for the members whose names begin with the text ("ab%") or contain it ("%ab%"). */
export function ButtonLikeClick(pattern: string, hidesSearch: unknown = true): void {
  if (page.nDataFromGJD !== 0) {
    // The list may be open, with what it offered before. It opens anew with what was found.
    const list = GetParentElementWithId(`DataDiv${filterNumber}`);
    if (list) list.style.visibility = 'hidden';
    if (isSet(hidesSearch)) holder.HideLikeDataDiv(filterNumber);
  }
  searchFor(pattern);
}

function searchFor(pattern: string): void {
  formField('pCapDesc').value = pattern;
  formField('pProject').value = '';
  SendData();
}

/** Does nothing while the last request goes on: its project stands in the form from then on. */
export function SendData(): void {
  if (formField('pProject').value !== '' || page.bLoadingDim) return;
  page.bLoadingDim = true;
  let isDone = false;
  let endBusy: (() => void) | undefined;
  afterArrival(() => {
    page.bLoadingDim = false;
    isDone = requestList();
    if (isDone) endBusy?.();
  });
  // A list that is there at once needs no sign. Without a server, the button could not get its picture back.
  if (!isDone) endBusy = showBusy();
}

/** Whether nothing is left to wait for. */
function requestList(): boolean {
  fillForm();
  const filter = filterOfParents();
  if (filter === undefined) {
    formField('pProject').value = ''; // the next click tries again
    return true;
  }
  formField('pFilters').value = filter;
  const step = GetParentElementWithId('id_Step1');
  step?.setAttribute('nScrollTopFill', String(step.scrollTop));
  if (listFromDashboard()) {
    // What a search found gives way to all members the next time, and so does what went with another choice.
    const isSearch = formField('pCapDesc').value !== '';
    parts.button.onclick = () => (isSearch || filterOfParents() !== filter ? ButtonClick() : SetDimData());
    return true;
  }
  if (isInPhoneApp()) {
    pageWith<StagePage>(holder, 'submitAppCache')?.submitAppCache(getDimInputParams());
  } else {
    page.bLoadingDim = true;
    const dashboard = pageWith<StagePage>(holder, 'askForFilterList');
    if (dashboard) dashboard.askForFilterList(filterId, dimensionForm());
    else submitForm(dimensionForm(), '');
  }
  return false;
}

/** From the filter's own data, or from those of a table that it filters. */
function listFromDashboard(): boolean {
  if (page.nDataFromGJD === 1) return setJovrelDim(filterId, filterId);
  const dataId = holder.bOffline && dataOfTable();
  if (!dataId || !setJovrelDim(dataId, filterId)) return false;
  page.nDataFromGJD = 3;
  return true;
}

function dataOfTable(): string | undefined {
  const followers = (holder.aBISyncTo?.[filterId] ?? '').split(',').map((id) => id.trim());
  const table = followers.find((id) => id.startsWith('TD'));
  if (!table) return undefined;
  if (!holder.Is_TD(table)) return `${table}_GR1xw1`;
  const tables = holder.oEASJovrelTable as Record<string, { _getFrmTableId(): string } | undefined> | undefined;
  return tables?.[table]?._getFrmTableId() || table;
}

/** Turns the button into the sign that the list is on its way. Its box goes on behind it. */
function showBusy(): () => void {
  const { caption, button } = parts;
  const { src } = button;
  const { top, height } = button.style;
  const { width } = caption.style;
  caption.style.width = `${Number.parseFloat(width) + 20}px`;
  button.src = busyPicture.src;
  Object.assign(button.style, { top: '1px', height: isInAnalysis() ? '' : height });
  return () => {
    caption.style.width = width;
    button.src = src;
    Object.assign(button.style, { top, height });
  };
}

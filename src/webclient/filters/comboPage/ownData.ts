/**
 * On a dashboard that works with the data it has, the filter asks for data of its own when it opens, so that its list
 * needs no server later.
 */
import { page, pageWith, type StagePage } from '../../../page';
import { hiddenFrame } from '../../common/requests/hiddenFrames';
import { chosenPeriod } from './form';
import { filterId, holder, parentFields, setting } from './settings';

declare module '../../../page' {
  interface PageState {
    /** Where the filter's list comes from: 0 the server, 1 the filter's own data, 2 those, on their way, 3 a table's. */
    nDataFromGJD: 0 | 1 | 2 | 3;
    /** The dimensions of the filters that narrow this one, "5,7". The own data have them too. */
    sParentDims: string;
  }
}
page.nDataFromGJD ??= 0;
page.sParentDims ??= '';

/** Waits for the own data. */
let onArrival: (() => void) | undefined;

export function requestOwnData(): void {
  const cube = setting('_MD_C');
  const dimension = setting('_MD_D');
  const dashboard = pageWith<StagePage>(holder, 'submitGJD');
  if (!dashboard?.bOffline || !cube || !dimension) return;
  const parents = (parentFields() ?? []).flatMap((field) => field.split('_')[2] || []);
  page.sParentDims = [...new Set(parents)].filter((key) => key !== dimension).join();
  hiddenFrame(`frameAppCache${filterId}`, dashboard.document);
  const indicators = setting('_MD_Inds') ?? '';
  const isAsked = dashboard.submitGJD(
    filterId,
    cube,
    ownDimensions(dimension).join(),
    indicators,
    chosenPeriod() ?? '',
    '',
  );
  if (isAsked) page.nDataFromGJD = 2;
}

/** The dimension and those of the parents, as data pages name their combination. */
export function ownDimensions(dimension: string): string[] {
  const parents = page.sParentDims.split(',').filter(Boolean);
  return [dimension, ...parents].sort((one, other) => Number(one) - Number(other));
}

/** The dashboard calls this when the data are there. */
export function setLoadedGJD(): void {
  arrive(1);
}

/** The dashboard calls this when no data came: the server is asked for the list. */
export function goOnWithoutData(): void {
  if (page.nDataFromGJD === 2) arrive(0);
}

function arrive(state: 0 | 1): void {
  page.nDataFromGJD = state;
  onArrival?.();
  onArrival = undefined;
}

/** Calls back at once, or when the data that are on their way have arrived. A later call takes the place of this one. */
export function afterArrival(callback: () => void): void {
  if (page.nDataFromGJD === 2) onArrival = callback;
  else callback();
}

import { page } from '../../../page';
import type { Key } from '../../data/catalogue/cubes';
import { ALL_PERIODS, readClickedValue } from '../../data/clickedValue';
import '../../data/stageState/analysisTemplates';
import '../clickState';

declare module '../../../page' {
  interface PageState {
    /** The templates for an analysis of the clicked value, for menus of the server's pages: keys, and labels with a title. */
    ATKeys: Key[];
    ATDescs: string[];
  }
}

page.ATKeys ??= [];
page.ATDescs ??= [];

const OVER_PERIODS: readonly Key[] = ['T1', 'T4', 'T6', 'T11'];

/** A value of all periods has no use for those that compare them, nor for other periods and the trend. */
export function DelAnaTempAllPer(value = ''): void {
  const { TKeys, TDescs } = page;
  const hasPeriod = readClickedValue(value).period !== ALL_PERIODS;
  const isOffered = (key: Key | undefined) => hasPeriod || key === undefined || !OVER_PERIODS.includes(key);
  page.ATKeys = TKeys.filter(isOffered);
  page.ATDescs = TDescs.filter((_, place) => isOffered(TKeys[place - 1]));
  page.bShowPeriods = hasPeriod;
  page.bAddTrendDD = hasPeriod;
}

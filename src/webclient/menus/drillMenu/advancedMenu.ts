/** What else can be done with a clicked value. */
import { page } from '../../../page';
import { isAnalysis } from '../../common/pageKind';
import '../../common/browser';
import {
  choice,
  type FinishedMenu,
  type MenuEntry,
  SEPARATOR,
  withoutLooseSeparators,
} from '../../common/menus/entries';
import { getMultLanFrase } from '../../common/phrases';
import '../../common/texts/table';
import { SUGGESTION } from '../../data/catalogue/dimensionMenus/ordering';
import '../../data/catalogue/reports';
import type { ReadValue } from '../../data/clickedValue';
import '../../stage/lifeCycle/inheritedValues';
import '../../table/rowActions/linkMenu';
import { ownerIn } from '../clickedPlace';
import { tasksOf } from '../drillChoices/projectItems';
import { HavePrivileges } from '../rights';
import { commentMenu } from './comments';
import { GetOnLineInd } from './onlineIndicators';

/** Codes of menu entries. */
const TASKS = 1005;
const COMMENTS = 1025;

export function advancedMenu(
  value: ReadValue,
  dimensions: readonly MenuEntry[],
  mayChangePeriod: boolean,
): MenuEntry[] {
  const { ML, IdTD, IdCell } = page;
  const reports = IsReportOptionEnable()
    ? [
        submenu(ML[575], reportEntries(dimensions)),
        submenu('ARS', linkedReports(page.aIndsARS[value.indicator], page.aARSNames)),
      ]
    : [];
  const processReports = page.bSeg_NFVadize ? linkedReports(page.aIndReports[value.indicator], page.aReportNames) : [];
  const periods = mayChangePeriod && dimensions.length > 0 ? periodEntries() : [];
  const online = page.bSeg_NFLinea ? GetOnLineInd(value, page.EASCube) : [];
  const mayComment = IdCell !== '' && (isAnalysis() || HavePrivileges(COMMENTS));
  const entries = [
    ...reports,
    submenu('Vadize', processReports),
    submenu(ML[83], periods),
    submenu(ML[387], online),
    finishedMenu(page.aMenuLinkK[IdTD], page.aMenuLinkD[IdTD]),
    mayComment ? [commentMenu()] : [],
    mayHaveTasks() ? [taskMenu()] : [],
    submenu(ML[667], reportsOfElement(page.sLinkers)),
    IdCell && page.bSeg_NFGeneral ? [SEPARATOR, choice('GENINFO_DESCR', ML[453])] : [],
  ].flat();
  return submenu(ML.avanzado, withoutLooseSeparators(entries));
}

/** The server's pages ask too. */
export function IsReportOptionEnable(): boolean {
  return Boolean(page.bShowRep) && !page.ucfDISABLE_REPORT_EDITION;
}

/** The reports that are linked to an element, "4_XWSLinkSep_Costs", each behind "_XWSLinks_". */
export function reportsOfElement(links: string): MenuEntry[] {
  return links
    .split('_XWSLinks_')
    .filter(Boolean)
    .map((link) => {
      const [key = '', name = ''] = link.split('_XWSLinkSep_');
      return choice(`LNK_${key}`, name.replaceAll('_#XWQuote#_', "'"));
    });
}

function submenu(title: string, entries: readonly MenuEntry[]): MenuEntry[] {
  return entries.length > 0 ? [{ title, entries }] : [];
}

/** Somebody else's lists, which stay as they are. */
function finishedMenu(keys: unknown, labels: unknown): FinishedMenu[] {
  return Array.isArray(keys) && Array.isArray(labels) && keys.length > 0 ? [{ keys, labels }] : [];
}

/** The same dimensions; the analysis opens as a report. */
function reportEntries(dimensions: readonly MenuEntry[]): MenuEntry[] {
  return dimensions.flatMap((entry) => {
    if ('entries' in entry) return { ...entry, entries: reportEntries(entry.entries) };
    return 'key' in entry && entry.key !== SUGGESTION ? { ...entry, key: `REP${entry.key}` } : [];
  });
}

/** Links are "ARS_4" or "PAP_4"; names stand under the key alone. */
function linkedReports(
  links: readonly string[] = [],
  names: Readonly<Record<string, string | undefined>>,
): MenuEntry[] {
  return links.flatMap((link) => {
    const name = names[link.slice(4)];
    return name ? choice(link, name) : [];
  });
}

function periodEntries(): MenuEntry[] {
  const descriptions = page.aPeriodDescs[page.EASCube] ?? [];
  const keys = page.aPeriodKeys[page.EASCube] ?? [];
  return keys.map((key, place) => choice(`D${key}`, getMultLanFrase(descriptions[place] ?? '')));
}

function mayHaveTasks(): boolean {
  return page.IdCell !== '' && !isAnalysis() && !page.bIsMobile && !page.bCompServer && HavePrivileges(TASKS);
}

function taskMenu(): MenuEntry {
  const owner = ownerIn(page.IdCell);
  const [existing] = finishedMenu(...(page.IdTD ? tasksOf(page.IdTD, owner) : tasksOf(owner, -1)));
  return existing ?? { title: page.ML[412], entries: [choice(`BPM_NEW_${owner}`, page.ML[50])] };
}

/** What else can be done with a clicked value. */
import { page } from '../../../page';
import { isAnalysis } from '../../common/pageKind';
import '../../common/device/browser';
import {
  choice,
  type FinishedMenu,
  keysOf,
  labelsOf,
  type MenuEntry,
  SEPARATOR,
  when,
} from '../../common/menus/entries';
import type { MenuKeys, MenuLabels } from '../../common/menus/quickMenu';
import { getMultLanFrase } from '../../common/values/translatedNames';
import '../../common/texts/table';
import { withIcon } from '../../data/catalogue/dimensionMenus/groupedEntries';
import '../../data/catalogue/reports';
import { isSet } from '../../data/stageState/tableSettings';
import '../../stage/lifeCycle/inheritedValues';
import '../../table/rowActions/linkMenu';
import { ownerIn } from '../clickedPlace';
import { tasksOf } from '../drillChoices/projectItems';
import { HavePrivileges } from '../rights';
import '../menuTarget';
import { commentMenu } from './commentEntries';
import { getMDIndicator } from './levels';
import { GetOnLineInd } from './onlineIndicators';
import { DuplicateDescsToReport, DuplicateKeysToReport } from './reportMenu';

/** Codes of menu entries. */
const TASKS = 1005;
const COMMENTS = 1025;

/** The keys of the whole menu: the given ones, and this submenu below a line. */
export function DDMenuKeys([first]: readonly [first: MenuKeys, ...others: unknown[]]): MenuKeys {
  // Must run before DDMenuDescs: it sets the flags on page and the keys from which the labels are
  // built. Both call advancedEntries, so whatever that reads has to stay the same in between, or
  // labels would stand beside the wrong keys.
  if (isSet(page.bSeg_NFLinea)) GetOnLineInd();
  // This can only switch comments off; once false, the flag stays so until other code sets it.
  page.bShowComm &&= isAnalysis() || HavePrivileges(COMMENTS);
  page.bShowBPM = mayHaveTasks();
  page.bShowGenInfo = page.IdCell !== '' && isSet(page.bSeg_NFGeneral);
  menuKeys = first;
  // Only the keys are used here, so the labels can be empty.
  const keys = keysOf(advancedEntries(first, []));
  // The -1 is the line, matched by '---' among the labels. Without entries above it there is no
  // line, only the submenu.
  return first.length > 0 ? [...first, -1, keys] : [keys];
}

/** What the labels go with. */
let menuKeys: MenuKeys = [];

/** The labels for the keys that `DDMenuKeys` has just made. */
export function DDMenuDescs([, first]: readonly [noTitle: 0, labels: MenuLabels]): MenuLabels {
  const labels = labelsOf(page.ML.avanzado, advancedEntries(menuKeys, first));
  // Emptied only now, since the keys and the labels both read it. Cleared after the keys, it would
  // leave LNK_ entries without labels.
  page.sLinkers = '';
  // The first label is the title, so only a second one means that there are entries above the
  // line.
  return first.length > 1 ? [...first, '---', labels] : [...first, labels];
}

/**
 * Builds the submenus in their fixed order, once for the keys and once for the labels. Parts with
 * nothing to show are empty lists, which flat() removes.
 */
function advancedEntries(keys: MenuKeys, labels: MenuLabels): MenuEntry[] {
  const { ML, IdTD } = page;
  const indicator = getMDIndicator(page.EASMD);
  // A value without dimensions gets neither the copy of the menu for reports nor other periods.
  const hasDimensions = keys.length > 0;
  const reports = IsReportOptionEnable()
    ? [
        when(hasDimensions, reportMenu(keys, labels)),
        submenu('ARS', 'drilldownreport', linkedReports(page.aIndsARS[indicator], page.aARSNames)),
      ]
    : [];
  const processReports = isSet(page.bSeg_NFVadize) ? linkedReports(page.aIndReports[indicator], page.aReportNames) : [];
  const mayChangePeriod = hasDimensions && page.bShowPeriods && !isSet(page.bNFTPeriod);
  return [
    ...reports,
    submenu('Vadize', 'vadize', processReports),
    submenu(ML[83], 'period', mayChangePeriod ? periodEntries() : []),
    isSet(page.bSeg_NFLinea) ? finishedMenu(page.K_onlineInd, page.D_onlineInd) : [],
    finishedMenu(page.aMenuLinkK[IdTD], page.aMenuLinkD[IdTD]),
    page.bShowComm ? [commentMenu()] : [],
    page.bShowBPM ? [taskMenu()] : [],
    submenu(ML[667], 'reporte16', reportsOfElement(page.sLinkers)),
    when(page.bShowGenInfo, SEPARATOR, choice('GENINFO_DESCR', withIcon(ML[453], 'description.gif'))),
  ].flat();
}

/** The server's pages ask too. */
export function IsReportOptionEnable(): boolean {
  return Boolean(page.bShowRep) && !page.ucfDISABLE_REPORT_EDITION;
}

/** The reports that are linked to an element, "4_XWSLinkSep_Costs", each behind "_XWSLinks_". */
export function reportsOfElement(links: string): MenuEntry[] {
  // "_XWSLinks_4_XWSLinkSep_Costs" gives the choice LNK_4 with the label Costs; the empty piece
  // before the first mark is filtered out. A quote travels in a name as _#XWQuote#_, so
  // "Year_#XWQuote#_s" is shown as "Year's".
  return links
    .split('_XWSLinks_')
    .filter(Boolean)
    .map((link) => {
      const [key = '', name = ''] = link.split('_XWSLinkSep_');
      return choice(`LNK_${key}`, name.replaceAll('_#XWQuote#_', "'"));
    });
}

/**
 * Without entries there is no submenu at all, so no title stands there that opens nothing.
 */
function submenu(title: string, picture: string, entries: readonly MenuEntry[]): MenuEntry[] {
  return entries.length > 0 ? [{ title: withIcon(title, `${picture}.gif`), entries }] : [];
}

/** Somebody else's lists, which stay as they are. */
function finishedMenu(keys: unknown, labels: unknown): FinishedMenu[] {
  // Tables without such a menu give undefined here, which counts as no menu, just like an empty
  // list of keys.
  return Array.isArray(keys) && Array.isArray(labels) && keys.length > 0 ? [{ keys, labels }] : [];
}

/**
 * Offers the dimensions a second time, for a report. The first of the copied labels is the old
 * title, which gives way to this submenu's own.
 */
function reportMenu(keys: MenuKeys, labels: MenuLabels): FinishedMenu {
  const [, ...copies] = DuplicateDescsToReport(labels);
  return { keys: DuplicateKeysToReport(keys), labels: [withIcon(page.ML[575], 'reporte16_plus.gif'), ...copies] };
}

/** Links are "ARS_4" or "PAP_4"; names stand under the key alone. */
function linkedReports(
  links: readonly string[] = [],
  names: Readonly<Record<string, string | undefined>>,
): MenuEntry[] {
  // Both beginnings have four characters, so "ARS_4" and "PAP_4" each look up "4". A link whose
  // name is unknown or empty is left out instead of showing a blank entry.
  return links.flatMap((link) => {
    const name = names[link.slice(4)];
    return name ? choice(link, name) : [];
  });
}

/**
 * Keys and descriptions belong together by position. The key 6 becomes "D6", which EASNav passes
 * on to the analysis page as it is. A cube without periods gives an empty list, and so no submenu.
 */
function periodEntries(): MenuEntry[] {
  const descriptions = page.aPeriodDescs[page.EASCube] ?? [];
  const keys = page.aPeriodKeys[page.EASCube] ?? [];
  return keys.map((key, place) => choice(`D${key}`, getMultLanFrase(descriptions[place] ?? '')));
}

/**
 * The rights are asked for last, only when page and device allow tasks anyway.
 */
function mayHaveTasks(): boolean {
  return page.IdCell !== '' && !isAnalysis() && !page.bIsMobile && !page.bCompServer && HavePrivileges(TASKS);
}

/**
 * In a table the server's menus are kept by table and then by cell, elsewhere directly by owner,
 * which the -1 tells tasksOf. If there is none for this place, the menu has a single entry for a
 * new task; its key carries the owner, which ProcessBPM puts together again from the parts behind
 * BPM_NEW_.
 */
function taskMenu(): MenuEntry {
  const owner = ownerIn(page.IdCell);
  const [existing] = finishedMenu(...(page.IdTD ? tasksOf(page.IdTD, owner) : tasksOf(owner, -1)));
  return (
    existing ?? {
      title: withIcon(page.ML[412], 'projectmanager.gif'),
      entries: [choice(`BPM_NEW_${owner}`, withIcon(page.ML[50], 'bpm_add.gif'))],
    }
  );
}

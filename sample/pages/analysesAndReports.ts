/** What people find in the explorer besides dashboards: analyses and reports. */
import { sales } from '../business/cube';
import { type Language, languageOf, translated } from '../server/language';
import { call, type Finished, globals, html, lines, script } from '../server/markup';
import { type PageRequest, pageReply, type Reply } from '../server/request';
import { allSavedBy, isReport, type SavedAnalysis, save, savedBy, savedWith } from './analysis/saving';
import { tellSaved } from './passingNote';

interface Item {
  key: number;
  name: string;
}

/** It stands at the top and holds the first of each. */
const folder: Item = { key: 5, name: 'Every month' };

export const analyses: readonly Item[] = [
  { key: 21, name: 'Sales by region and month' },
  { key: 22, name: 'Margin by product' },
  { key: 23, name: 'Sales on one page' },
  { key: 24, name: 'Units by product' },
];

export const reports: readonly Item[] = [
  { key: 31, name: 'Monthly sales' },
  { key: 32, name: 'Orders of hotels' },
];

/** What the person has, as entries of menus, with their labels behind the titles. */
export function savedLists(request: PageRequest): Finished {
  return globals(listsOf(request, allSavedBy(request), deletedIn(request)));
}

/** The browser keeps in a cookie which ones the person has deleted. The menus and the explorer get their new lists. */
export function deleteAnalysis(request: PageRequest): Reply {
  const deleted = [...deletedIn(request), Number(request.query.get('key'))];
  const { aKeysFAVS, aNamsFAVS, aParentFAVS } = listsOf(request, allSavedBy(request), deleted);
  const changes = lines([
    call('parent.ReloadStageVars', 'keys_favs', aKeysFAVS),
    call('parent.ReloadStageVars', 'nams_favs', aNamsFAVS),
    script`if (parent.parent.refreshTree) { parent.parent.aParentFAVS = ${aParentFAVS}; parent.parent.refreshTree(); }`,
    call('parent.hidePogressPage'),
  ]);
  const cookie = `deletedAnalyses=${deleted.join('.')}; Path=/; SameSite=Lax; Max-Age=31536000`;
  return pageReply(html`<!DOCTYPE html><script>${changes}</script>`, { 'Set-Cookie': cookie });
}

/** Saves an analysis or a report. The explorer in the window that opened it shows it at once. */
export function saveAnalysis(request: PageRequest): Reply {
  const open = named(analyses, request).find(({ key }) => key === Number(request.form.get('openKey')));
  const saved = save(request, open?.name);
  const changes = script`const main = parent.opener?.top;
const openKey = parent.framebody?.document.getElementById("openKey");
if (openKey) openKey.value = ${saved.at(-1)?.key};
parent.history.replaceState(null, "", ${addressOf(saved.at(-1))}); // loaded again, the window has what was saved
if (main?.refreshTree) { Object.assign(main, main.structuredClone(${listsOf(request, saved, deletedIn(request))})); main.refreshTree(); }
${tellSaved(languageOf(request))}`;
  const cookie = `savedAnalyses=${saved.map(({ key }) => key).join('.')}; Path=/; SameSite=Lax; Max-Age=31536000`;
  return pageReply(html`<!DOCTYPE html><script>${changes}</script>`, { 'Set-Cookie': cookie });
}

/** Next to the page that has saved it. */
function addressOf(analysis: SavedAnalysis | undefined): string {
  return analysis ? `openfav.php?${isReport(analysis) ? 'bRep=1&' : ''}key=${analysis.key}` : '';
}

/** For the menu of a value: each of these reports can be about any value. */
export function reportsByIndicator(language: Language): Record<string, unknown> {
  const keys = reports.map(({ key }) => `ARS_${key}`);
  return {
    aIndsARS: Object.fromEntries(sales.indicators.map((indicator) => [indicator.key, keys])),
    aARSNames: Object.fromEntries(reports.map(({ key, name }) => [key, translated(name, language)])),
  };
}

/** In the person's language. */
export function named(items: readonly Item[], request: PageRequest): Item[] {
  const language = languageOf(request);
  return items.map(({ key, name }) => ({ key, name: translated(name, language) }));
}

export function analysesOf(request: PageRequest): Item[] {
  return keptOf(named(analyses, request), savedBy(request), deletedIn(request));
}

export function reportsOf(request: PageRequest): Item[] {
  return keptOf(named(reports, request), allSavedBy(request).filter(isReport), deletedIn(request));
}

/** Empty for one that isn't there any more. */
export function reportName(key: number): string {
  return (savedWith(key) ?? reports.find((each) => each.key === key))?.name ?? '';
}

function deletedIn({ headers }: PageRequest): number[] {
  const keys = /(?:^|; )deletedAnalyses=([\d.]+)/.exec(headers.cookie ?? '')?.[1];
  return keys?.split('.').map(Number) ?? [];
}

function listsOf(request: PageRequest, saved: readonly SavedAnalysis[], deleted: readonly number[]) {
  return { ...listsOfAnalyses(request, saved, deleted), ...listsOfReports(request, saved, deleted) };
}

function listsOfAnalyses(request: PageRequest, saved: readonly SavedAnalysis[], deleted: readonly number[]) {
  const own = saved.filter((each) => !isReport(each));
  const kept = keptOf(named(analyses, request), own, deleted);
  const names = kept.map(({ name }) => name);
  return {
    aKeysFAVS: kept.length > 0 ? ['OPEN', 'DEL'].map((verb) => kept.map(({ key }) => `FAV_${verb}_${key}`)) : [],
    aNamsFAVS: kept.length > 0 ? ['Favourites', ['Open', ...names], ['Delete', ...names]] : [],
    aParentFAVS: [kept.map(({ key }) => (key === analyses[0]?.key ? folder.key : 0))],
  };
}

/** Only reports have folders among them. */
function listsOfReports(request: PageRequest, saved: readonly SavedAnalysis[], deleted: readonly number[]) {
  const kept = keptOf(named(reports, request), saved.filter(isReport), deleted);
  const folderName = translated(folder.name, languageOf(request));
  const names = kept.map(({ name }) => name);
  return {
    aKeysREPS: [
      [],
      [`REP_OPEN_-${folder.key}`, ...kept.map(({ key }) => `REP_OPEN_${key}`)],
      kept.map(({ key }) => `REP_DEL_${key}`),
    ],
    aNamsREPS: ['Reports', [], ['Open', folderName, ...names], ['Delete', ...names]],
    aParentREPS: [[], [0, ...kept.map(({ key }) => (key === reports[0]?.key ? folder.key : 0))]],
  };
}

/** What was saved under the name of one that comes with the server takes its place, or stands beside it. */
function keptOf(given: readonly Item[], own: readonly SavedAnalysis[], deleted: readonly number[]): Item[] {
  const kept = given.flatMap((each) => {
    const namesake = own.find(({ name }) => name === each.name);
    if (!namesake) return each;
    return namesake.hasNamesake ? { ...each, name: `${each.name} (2)` } : [];
  });
  return [...kept, ...own].filter(({ key }) => !deleted.includes(key));
}

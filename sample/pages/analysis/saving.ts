/** People save analyses and reports under names. The server keeps them while it runs, and each browser knows its own by a cookie. */

import { REPORT } from '../../../src/surroundings/reportLayout/definition/marks';
import type { PageRequest } from '../../server/request';
import { SINGLE_PAGE } from './singlePage';

/** Or a saved report: its definition tells. */
export interface SavedAnalysis {
  key: number;
  name: string;
  definition: string;
  /** Of its page. */
  layout: string;
  /** One that comes with the server has the same name, and stays. */
  hasNamesake: boolean;
}

const saved = new Map<number, SavedAnalysis>();
const FIRST_KEY = 101;

export function isReport({ definition }: Pick<SavedAnalysis, 'definition'>): boolean {
  return definition.includes(REPORT);
}

/** The person's analyses. */
export function savedBy(request: PageRequest): SavedAnalysis[] {
  return allSavedBy(request).filter((each) => !isReport(each));
}

export function allSavedBy({ headers }: PageRequest): SavedAnalysis[] {
  const keys = /(?:^|; )savedAnalyses=([\d.]+)/.exec(headers.cookie ?? '')?.[1]?.split('.') ?? [];
  return keys.flatMap((key) => saved.get(Number(key)) ?? []);
}

/** The key of the saved one that is asked for, or 0. Links on dashboards name it in the form, everybody else in the address. */
export function askedKey({ path, query, form }: PageRequest): number {
  return path === '/openfav.php' ? Number(query.get('key') ?? form.get('key')) : 0;
}

/** Whoever has saved it. */
export function savedWith(key: number): SavedAnalysis | undefined {
  return saved.get(key);
}

/**
 * Keeps what the form holds, in the place of the person's own of that name. A single page doesn't ask whether to replace
 * another one: that stays, as "Name (2)". `openName`: of the open one, if it comes with the server. Answers with all that
 * the person has.
 */
export function save(request: PageRequest, openName: string | undefined): SavedAnalysis[] {
  const [name = '', definition = '', layout = '', open = ''] = ['sNameFav', 'EASMD', 'layout', 'openKey'].map(
    (field) => request.form.get(field) ?? '',
  );
  const keepsOthers = layout === SINGLE_PAGE;
  const own = allSavedBy(request);
  const isNamesake = (each: SavedAnalysis) => each.name === name && isReport(each) === isReport({ definition });
  const former = own.find((each) => isNamesake(each) && (!keepsOthers || each.key === Number(open)));
  const key = former?.key ?? FIRST_KEY + saved.size;
  const hasNamesake = former?.hasNamesake ?? (keepsOthers && name !== openName);
  const analysis = { key, name, definition, layout, hasNamesake };
  const others = own.filter((each) => each.key !== key);
  const names = others.map((each) => each.name);
  const renamed = others.map((each) => (isNamesake(each) ? { ...each, name: freeName(name, names) } : each));
  for (const each of [...renamed, analysis]) saved.set(each.key, each);
  return [...renamed, analysis];
}

function freeName(name: string, taken: readonly string[]): string {
  let number = 2;
  while (taken.includes(`${name} (${number})`)) number++;
  return `${name} (${number})`;
}

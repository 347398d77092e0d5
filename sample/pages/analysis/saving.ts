/** People save analyses and reports under names. The server keeps them while it runs, and each browser knows its own by a cookie. */

import { REPORT } from '../../../src/surroundings/reportLayout/definition/marks';
import { languageOf } from '../../server/language';
import { type Finished, html } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { dialogPage } from '../dialog';

/** Or a saved report: its definition tells. */
export interface SavedAnalysis {
  key: number;
  name: string;
  definition: string;
  /** Of its page. */
  layout: string;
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

/** Keeps what the form holds, in the place of the person's own of that name. Answers with all that they have. */
export function save(request: PageRequest): SavedAnalysis[] {
  const [name, definition] = [request.form.get('sNameFav') ?? '', request.form.get('EASMD') ?? ''];
  const own = allSavedBy(request);
  const former = own.find((each) => each.name === name && isReport(each) === isReport({ definition }));
  const key = former?.key ?? FIRST_KEY + saved.size;
  const analysis = { key, name, definition, layout: request.form.get('layout') ?? '' };
  saved.set(key, analysis);
  return [...own.filter((each) => each.key !== key), analysis];
}

/** The dialog for the name. It gets the asking window, the name until now, and a title. */
export function namePage(request: PageRequest): Finished {
  const { 74: name } = languageOf(request).texts;
  return dialogPage(request, html`<label><span>${name}</span><input id="name" required></label>`, NAMING);
}

const NAMING = `
function ask() {
  const [, name, title] = getDialogArgument();
  document.title = title;
  const field = document.getElementById("name");
  field.value = name;
  field.select();
}
function answer(button) {
  setDialogReturnValue(document.getElementById("name").value.trim());
  closeDialog(button);
}`;

/**
 * What people change on the page of a report, or build of an analysis, exists only there until they save it. The frames
 * around it notice such changes, also those that earlier requests took along, and ask before their window closes.
 */

import { page } from '../../../page';
import { isSet } from '../../common/values/flags';
import { definitionOn } from '../reports/definition';
import { BUILDING_WORDS, builtParts } from '../saving/builtParts';
import { analysisWith } from './frames';
import { isOnWayBack, lastStop } from './path';
import './sharedValues';

/** Words that change a report and not only what it shows now, such as its period or language. */
const CHANGES: readonly FormDataEntryValue[] = ['PageSize', 'bTitleAlone', 'setPivSep', 'setXLSSep'];

/** The definition without unsaved changes of the page that shows. */
let saved = '';
let wasChangedBefore = false;

/** The analyses of the path that people went on from before they had saved them, by their names. */
const leftUnsaved = new Set<FormDataEntryValue>();

/** Whether what this form asks for has unsaved changes: those of the page that shows go along, but not on the way back. */
export function takesChanges(form: HTMLFormElement): boolean {
  const asked = new FormData(form);
  const left = lastStop()?.name ?? '';
  // Where the server said something else instead, people ask for the last analysis again, as they left it.
  const isChanged = analysisWith('SaveFav') ? hasChanges() : leftUnsaved.has(left);
  if (isChanged) leftUnsaved.add(left);
  else leftUnsaved.delete(left);
  if (isOnWayBack()) return leftUnsaved.has(asked.get('sNameNav') ?? '');
  const words = isSet(page.bAsReport) ? CHANGES : BUILDING_WORDS;
  return isChanged || words.includes(asked.get('EASOption') ?? '');
}

/** The next page has come. */
export function startFrom(hadChanges: boolean): void {
  wasChangedBefore = hadChanges;
  saved = shownDefinition();
}

export function markSaved(definition: string): void {
  wasChangedBefore = false;
  saved = isSet(page.bAsReport) ? definition : builtParts(definition);
}

function hasChanges(): boolean {
  return wasChangedBefore || shownDefinition() !== saved;
}

/** Where the server says something instead, there is nothing to lose. */
function shownDefinition(): string {
  const analysis = analysisWith('SaveFav');
  if (isSet(page.bAsReport)) return definitionOn(analysis);
  const [changed, given] = ['EASMDBack', 'EASMD'].map((id) =>
    analysis?.document.querySelector<HTMLInputElement>(`#${id}`),
  );
  return analysis ? builtParts(changed?.value || given?.value || '') : '';
}

window.addEventListener('beforeunload', (event) => {
  if (hasChanges()) event.preventDefault(); // the browser asks
});

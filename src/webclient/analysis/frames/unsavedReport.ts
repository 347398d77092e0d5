/**
 * What people change on the page of a report exists only there until they save it. The frames around it notice such
 * changes, also those that earlier requests took along, and ask before their window closes.
 */

import { page } from '../../../page';
import { isSet } from '../../common/values/flags';
import { definitionOn } from '../reports/definition';
import { analysisWith } from './frames';
import './values';

/** Words that change a report and not only what it shows now, such as its period or language. */
const CHANGES: readonly FormDataEntryValue[] = ['PageSize', 'bTitleAlone', 'setPivSep', 'setXLSSep'];

/** The definition without unsaved changes of the page that shows. */
let saved = '';
let wasChangedBefore = false;

/** Whether the changes of the page that shows go along, when this form is posted. */
export function takesChanges(form: HTMLFormElement): boolean {
  return hasChanges() || CHANGES.includes(new FormData(form).get('EASOption') ?? '');
}

/** The next page of the report has come. */
export function startFrom(hadChanges: boolean): void {
  wasChangedBefore = hadChanges;
  saved = shownDefinition();
}

export function markSaved(definition: string): void {
  wasChangedBefore = false;
  saved = definition;
}

function hasChanges(): boolean {
  return isSet(page.bAsReport) && (wasChangedBefore || shownDefinition() !== saved);
}

/** Where the server says something instead, there is nothing to lose. */
function shownDefinition(): string {
  return definitionOn(analysisWith('SaveFav'));
}

window.addEventListener('beforeunload', (event) => {
  if (hasChanges()) event.preventDefault(); // the browser asks
});

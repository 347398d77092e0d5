/**
 * An answer shows the dashboard as it was when its request was made, filters and periods too. What people have chosen
 * since then is on its way to the server, and stays chosen here.
 */
import { page } from '../../../page';
import '../../cells/periodControl/periodControl';
import { setFieldValue } from '../../common/elements';
import { formWithId } from '../../common/requests/forms';

type Fields = ReadonlyMap<string, string>;

/** For each request, oldest first, what had changed in the form since the one before. */
let requests: { changed: Fields }[] = [];
let known: Fields | undefined;

/** Notes what is chosen with this request. Gives what to call once it is answered. */
export function trackLaterChoices(): () => void {
  const request = { changed: new Map() as Fields };
  if (requests.length === 0) known = undefined;
  requests.push(request);
  const before = known;
  // Some fields have their values for the request only.
  queueMicrotask(() => {
    known = fieldsNow();
    request.changed = new Map([...known].filter(([name, value]) => before?.get(name) !== value));
  });
  return () => {
    requests = requests.slice(requests.indexOf(request) + 1);
    for (const { changed } of requests) for (const [name, value] of changed) showChosen(name, value);
    known = fieldsNow();
  };
}

function fieldsNow(): Fields {
  return new Map(Array.from(new FormData(formWithId('ScenForm')), ([name, value]) => [name, String(value)]));
}

/** Writes it into the field, and shows it in the field's control. */
export function showChosen(name: string, value: string): void {
  setFieldValue(name, value);
  const control = page.aParamDates[/^paramDate_(\d+)$/.exec(name)?.[1] ?? ''];
  if (control && control._searchDate(value) !== null) control._setParamDateLBL();
}

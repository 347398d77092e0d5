/** The forms that carry a page's requests. */
import { setFieldValue } from './elements';

export function formWithId(id: string): HTMLFormElement {
  const form = document.getElementById(id);
  if (form instanceof HTMLFormElement) return form;
  throw new Error(`The page has no form ${id}.`);
}

/** Goes round the form's own names, because a field that is named "action" or "submit" answers to them. */
export function submitForm(form: HTMLFormElement, target: string, action?: string): void {
  form.setAttribute('target', target);
  if (action !== undefined) form.setAttribute('action', action);
  HTMLFormElement.prototype.submit.call(form);
}

/** Sends with these fields filled. Afterwards they are empty again: the next request is about something else. */
export function sendWith<Result>(fields: Readonly<Record<string, string>>, send: () => Result): Result {
  for (const [id, value] of Object.entries(fields)) setFieldValue(id, value);
  try {
    return send();
  } finally {
    for (const id of Object.keys(fields)) setFieldValue(id, '');
  }
}

/** The forms that carry a page's requests. */
import { fieldWithId, setFieldValue } from '../elements';

export function formWithId(id: string): HTMLFormElement {
  const form = document.forms.namedItem(id); // some have only a name
  if (form) return form;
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

/** Sends with these fields filled. Afterwards they are as they were. */
export function sendBetween(fields: Readonly<Record<string, string>>, send: () => void): void {
  const former = Object.keys(fields).map((id) => [id, fieldWithId(id)?.value ?? ''] as const);
  for (const [id, value] of Object.entries(fields)) setFieldValue(id, value);
  try {
    send();
  } finally {
    for (const [id, value] of former) setFieldValue(id, value);
  }
}

/** A form of this page with the fields as they are now. Forms that don't say how they are sent are posted. */
export function copyOfForm(form: HTMLFormElement): HTMLFormElement {
  const copy = formWithFields(fieldsOf(form));
  if (form.getAttribute('method') === 'get') copy.method = 'get';
  return copy;
}

export type Field = [name: string, value: string];

export function fieldsOf(form: HTMLFormElement): Field[] {
  return Array.from(new FormData(form), ([name, value]) => [name, String(value)]);
}

/** A form that posts these fields. */
export function formWithFields(fields: readonly Field[]): HTMLFormElement {
  const form = document.createElement('form');
  form.hidden = true;
  form.method = 'post';
  const inputs = fields.map(([name, value]) => {
    const input = document.createElement('input');
    input.type = 'hidden';
    input.name = name;
    input.value = value;
    return input;
  });
  form.append(...inputs); // one by one, some thousands take Chrome seconds
  return form;
}

/** For tests: what an analysis asks of the server goes no further than here, and each command seems to be answered at once. */
import { vi } from 'vitest';
import { page } from '../../../page';
import { formWithFields } from '../../common/requests/forms';

/** All commands from now on, the last one at the end. */
export function watchCommands(): [word: string, value: string][] {
  const commands: [string, string][] = [];
  const names = ['EASOption', 'EASNewValue'];
  document.getElementById('ScenForm')?.remove();
  const form = formWithFields(names.map((name) => [name, '']));
  form.id = 'ScenForm';
  for (const field of form.querySelectorAll('input')) field.id = field.name;
  document.documentElement.append(form); // tests paint the body anew
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    const [word = '', value = ''] = names.map((name) => String(new FormData(this).get(name)));
    commands.push([word, value]);
    page.bClicked = false;
  });
  return commands;
}

import { expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { searchInternet } from './internetSearch';

test('all of a text is searched for, whatever signs are in it', () => {
  document.body.innerHTML = '<form id="ScenForm"></form>';
  page.jsDir = '../../';
  const submit = vi.spyOn(HTMLFormElement.prototype, 'submit').mockReturnValue();
  searchInternet('Tea & coffee');
  const form = submit.mock.contexts[0] as HTMLFormElement;
  expect([form.getAttribute('action'), form.target]).toEqual([
    '../../google2.php?word_search=Tea%20%26%20coffee',
    '_blank',
  ]);
});

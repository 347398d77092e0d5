import { beforeEach, expect, test } from 'vitest';
import { agreesWith } from './loginFields';
import { mode } from './mode';

const kept = { userName: 'ana', password: 'secret', server: 'http://a/', project: 'sales' };

beforeEach(() => {
  mode.appJovrelMode = true;
  document.body.innerHTML = `<select id="comboServerJovrel"><option>http://a/<option>http://b/</select>
    <select id="comboProjectJovrel"><option>sales<option>stock</select>
    <input id="inputUserName"><input id="inputPassword">`;
});

test.each([
  ['nothing typed', {}, true],
  ['the name that the page fills in', { inputUserName: 'ana' }, true],
  ['the same account', { inputUserName: ' ana ', inputPassword: 'secret' }, true],
  ['another user', { inputUserName: 'bob', inputPassword: 'secret' }, false],
  ['another password', { inputPassword: 'new' }, false],
  ['another server', { comboServerJovrel: 'http://b/' }, false],
  ['another project', { comboProjectJovrel: 'stock' }, false],
])('whether the kept sign-in is meant: %s', (_, fields, isMeant) => {
  for (const [id, value] of Object.entries(fields)) (document.getElementById(id) as HTMLInputElement).value = value;
  expect(agreesWith(kept)).toBe(isMeant);
});

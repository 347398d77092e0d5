import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../../page';
import { cJovrelTable } from '../table';
import { getInputVariables } from './inputVariables';
import { subsVariables, subsVariablesInexis } from './substitution';

beforeEach(() => Object.assign(window, { aVariables: { '[rate]': 0, '[a.b(c)+]': 12.5 }, IsEAS: 0 }));

test('values stand in the places of their keys, in any letter case', () => {
  expect(subsVariables('[Rate] * [A.B(C)+] - [axb(c)+]')).toBe('0.00 * 12.5 - [axb(c)+]');
  expect(subsVariables('[a.b(c)+]', true)).toBe('12.50');
  const table = new cJovrelTable();
  table.aVariables = { '[goal]': '1500', '@LOGIN': '1500', '[cost]': "$&'" };
  table.filled.aInputVars = { '[goal]': '1', '[tax]': '7' };
  expect(table._subsVars('[goal] @login [tax] [rate] [cost]')).toBe("1500 1500 7 0.00 $&'");
  expect(table._subsVars('[goal] @login', true)).toBe('1,500 1500');
  Object.assign(window, { IsEAS: 1 });
  page.oEASJovrelTable = table;
  expect(subsVariables('[goal] [rate]')).toBe('1500 [rate]');
});

test('references without a value count as 0, those to members stay', () => {
  expect(subsVariablesInexis('[x] + {(3) Sales [m]} + [a].[b]} + [A].[b]')).toBe(
    '0.0 + {(3) Sales [m]} + [a].[b]} + [A].0.0',
  );
});

test('the field of the page gives variables', () => {
  document.body.innerHTML = '<input id="Variables" value="[a]_XWDim_1_XWSep_[B]_XWDim_x y">';
  expect(getInputVariables()).toEqual({ '[a]': '1', '[B]': 'x y' });
  document.body.innerHTML = '';
  expect(getInputVariables()).toEqual({});
});

import '../../common/texts/ES'; // before the masks: they read the page's language while they load
import { expect, test } from 'vitest';
import { page } from '../../../page';
import { AddCellCol } from '../../cells/declaration/elementOptions';
import { UpdateValue } from '../replies/elementUpdates';
import { ExecWhatIf } from './whatIf';

test('what a reply has written counts as it shows when people confirm it', () => {
  document.body.innerHTML = '<div id="CELL4"></div><input id="CELL4_12">';
  AddCellCol('CELL4', true, true, false, 0, false, '', '', '', '', 0, 'Goal');
  Object.assign(page, { bOffline: true, aVariables: { '[goal]': 1 } });
  const field = document.getElementById('CELL4_12') as HTMLInputElement;
  UpdateValue(field.id, '100.000');
  ExecWhatIf(Object.defineProperty(new KeyboardEvent('keydown', { keyCode: 13 }), 'target', { value: field }));
  expect([page.aVariables['[goal]'], field.value]).toEqual([100_000, '100.000']);
});

/*
 * Runs the template chooser against a played dialog and a small page with the elements it fills,
 * then checks the answers it gives back. Each test sets the offered templates before Start,
 * because Start reads them at once and may answer straight away. The last test calls the opener's
 * callback directly, without any dialog.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { playDialog } from '../../common/dialogs/testDialogs';
import { On_Ok, OnPrevious, Start } from './chooser';
import { dcb_getCompTemplate_webdesigner } from './choosing';

let answers: string[];
beforeEach(() => {
  answers = playDialog('Template', window, 155, 'true');
  document.body.innerHTML = '<button id="botBack" hidden></button><table><tbody id="templates"></tbody></table>';
});

const press = (key: string) => document.getElementById(key)?.click();

// Doubled separators in the third case show that empty entries make no row, and the second press
// on 9 that a ticked row stays ticked.
test.each<[what: string, templates: string, act: () => void, answer: string]>([
  ['nothing to choose from', '', () => {}, '-2'],
  ['OK at once', '7_XWTemp_Blue', On_Ok, '-1'],
  ['a template, pressed twice', '7_XWTemp_Blue_XWSep__XWSep_9_XWTemp_Grey', () => ['7', '9', '9'].forEach(press), '9'],
  ['Back', '7_XWTemp_Blue', OnPrevious, 'Previous'],
])('%s', (_what, templates, act, answer) => {
  page.Templates = templates;
  Start();
  act();
  // The act of this case only presses rows, so OK still has to follow. The other cases answer by
  // themselves.
  if (answer === '9') On_Ok();
  expect(answers).toEqual([answer]);
});

test('names are texts, whatever they hold; the way back shows where there is one', () => {
  page.Templates = '7_XWTemp_<b>Blue</b>';
  Start();
  expect(Array.from(document.querySelectorAll('tr'), ({ textContent }) => textContent)).toEqual([
    'None',
    '<b>Blue</b>',
  ]);
  expect(document.getElementById('botBack')?.hidden).toBe(false);
  playDialog('Template', window, 155, false);
  Start();
  expect(document.getElementById('botBack')?.hidden).toBe(true);
});

test('only components that have templates get the answer', () => {
  const follow = vi.fn();
  // 155 is among the types that take templates and gets "7". 175 is not, so the same answer
  // reaches its continuation as null.
  for (const componentType of [155, 175])
    dcb_getCompTemplate_webdesigner('7', { componentType, continuation: [follow] });
  expect(follow.mock.calls.map(([answer]) => answer)).toEqual(['7', null]);
});

/*
 * Reads action texts and runs them both ways, as the page's own actions and as texts made of data,
 * while an array records what was called. The page gets a function from a script, one that is
 * published and another name for eval, so each ground for refusal has its case.
 */
import { afterEach, expect, test } from 'vitest';
import { publish } from '../../../page';
import { runCalls, runPageCalls } from './allowedCalls';
import { readCalls } from './callText';

const ran: unknown[][] = [];
// This alert is no native code any more, so only the look into a new window can tell that its name
// is the browser's.
Object.assign(window, { ran, alert: (text: string) => ran.push([text]) });
const script = document.createElement('script'); // as the server's page holds it
script.textContent = 'function showInvoice(...values) { ran.push(values); } function writeOurs() {} var run = eval';
document.head.append(script);
publish({ writeOurs: (...values: unknown[]) => ran.push(values) });
// Empties the array in place, as the window holds the same one.
afterEach(() => ran.splice(0));

test("an action that the server's page has set may call what its scripts define; a text made of data may not", () => {
  const calls = readCalls(`showInvoice(event, 'A-1', 7, [true])`);
  const event = new Event('click');
  runPageCalls(calls, { event });
  expect(ran).toEqual([[event, 'A-1', 7, [true]]]);
  expect(() => runCalls(calls, { event })).toThrow('no action showInvoice');
});

test.each([
  "eval('ran.push(1)')",
  "run('ran.push(1)')",
  "alert('wrapped')",
  "setTimeout('ran.push(1)', 0)",
  "constructor('x')",
  "writeOurs('<b>')",
  'showInvoice(this)',
  "showInvoice('a' + getElementById('ran').innerHTML)",
])('neither the browser, nor the rest of the client, nor what stands in the page: %s', (text) => {
  document.body.innerHTML = '<p id="ran">secret</p>';
  expect(() => runPageCalls(readCalls(text), { element: document.body })).toThrow('There is no action');
  expect(ran).toEqual([]);
});

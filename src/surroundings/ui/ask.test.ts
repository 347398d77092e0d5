/*
 * Checks in a real browser when a question closes and where the focus goes. Each test opens a
 * question through `ui.ask`, acts on it as a user would and looks for a `dialog` in the page.
 * Every question has to be gone by the end of its test, as the lookups take the first one they
 * find.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { ui } from './ui';

const question = { title: 'Confirmation', message: 'Save?' };
const isOpen = () => document.querySelector('dialog') !== null;

test('an answer closes the question, unless it asks for more', async () => {
  document.body.innerHTML = '<button>Ask</button><input>';
  const [opener, field] = [...document.body.children] as HTMLElement[];
  opener?.focus();
  const answers = [false, true];
  const buttons = [{ label: 'Yes', check: () => answers.shift() ?? true, run: () => field?.focus() }];
  ui.ask({ ...question, buttons });
  await userEvent.click(document.querySelector('footer button') as Element);
  expect(isOpen()).toBe(true);
  await userEvent.click(document.querySelector('footer button') as Element);
  // The dialog leaves the page in its `close` event, which comes after the click is handled, so
  // this has to wait.
  await expect.poll(isOpen).toBe(false);
  expect(document.activeElement, 'what the answer leads to keeps the focus').toBe(field);
});

test('Escape does what the question says', async () => {
  let escaped = 0;
  ui.ask({ ...question, buttons: [], escape: 'ignore' });
  await userEvent.keyboard('{Escape}{Escape}{Escape}');
  expect(isOpen()).toBe(true);
  document.querySelector('dialog')?.close();
  await expect.poll(isOpen).toBe(false);
  ui.ask({ ...question, buttons: [], escape: () => escaped++ });
  await userEvent.keyboard('{Escape}');
  await expect.poll(isOpen).toBe(false);
  expect(escaped).toBe(1);
});

test('the Tab key goes round in the question', async () => {
  // Without a close button only the two answers take the focus, beginning with "Yes"; three Tabs
  // then end on "No".
  ui.ask({ title: 'Leave?', message: '', closable: false, buttons: [{ label: 'Yes' }, { label: 'No' }] });
  const seen = [document.activeElement?.textContent];
  for (let step = 0; step < 3; step++) {
    await userEvent.keyboard('{Tab}');
    seen.push(document.activeElement?.textContent);
  }
  expect(seen).toEqual(['Yes', 'No', 'Yes', 'No']);
  document.querySelector('dialog')?.close();
});

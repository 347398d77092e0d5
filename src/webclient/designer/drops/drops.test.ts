import { beforeEach, expect, test } from 'vitest';
import { watchDialogs } from '../../common/dialogs/testDialogs';
import { watchCommands } from '../channel/testCommands';
import { layOut } from '../layout/testLayout';
import { mayAddMisc } from './drops';

let sent: ReturnType<typeof watchCommands>;

/** Something is over a component, or let go there. */
function drop(id: string, value: string, phase = 1): boolean | undefined {
  const event = new Event('drop');
  document.getElementById(id)?.dispatchEvent(event);
  Object.assign(window, { currentEvent: event });
  return mayAddMisc(phase, value, null);
}

beforeEach(() => {
  const ids = ['82_1', '115_1', '120_1', '140_1', '155_1', '175_1', '180_1'];
  layOut(Object.fromEntries(ids.map((id) => [id, [0, 0, 9, 9]])));
  sent = watchCommands();
});

test.each([
  ['115_1', 'IND,3,11', 'Indicator 11 1'],
  ['155_1', 'IND,3,11', 'Indicator 11 0'],
  ['140_1', 'DIM,3,8', 'Dimension 3,8 1'],
  ['115_1', 'PER,-99', 'Date -99_XWSep_0 1'],
  ['180_1', 'PED,_XWSep_4_XWSep_2024-03-01', 'Date 4_XWSep_2024-03-01 1'],
])('on %s, %s changes what it shows', (id, value, command) => {
  drop(id, value);
  expect(sent().map(([, ...values]) => values.join(' '))).toEqual([command]);
});

test('while it hovers, the title tells what a drop would do, and what does not fit is refused', () => {
  const before = top?.document.title ?? '';
  expect([drop('82_1', 'IND,3,11', 0), top?.document.title]).toEqual([false, 'Add Indicator']);
  expect([drop('180_1', 'IND,3,11', 0), top?.document.title]).toEqual([true, document.title]);
  expect(sent()).toEqual([]);
  if (top) top.document.title = before;
});

test('a range asks for its dates, and without them nothing changes', () => {
  const dialogs = watchDialogs();
  const dropRange = () => drop('175_1', 'PER,Range_4_mmmm yyyy');
  dropRange();
  dialogs[0]?.cancel();
  expect(sent()).toEqual([]);
  dropRange();
  dialogs[1]?.answer(['2024-01-01', '2024-03-01']);
  expect(sent()).toEqual([['175_1', 'Date', '4_XWSep_2024-01-01_XWSep_2024-03-01', 1]]);
});

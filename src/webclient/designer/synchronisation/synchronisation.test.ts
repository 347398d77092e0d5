import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { watchDialogs } from '../../common/dialogs/testDialogs';
import { watchCommands } from '../channel/testCommands';
import { layOut } from '../layout/testLayout';
import { OpenOffLine, SyncComps } from './components';
import { ShowList } from './values';

let dialogs: ReturnType<typeof watchDialogs>;
let sent: ReturnType<typeof watchCommands>;
beforeEach(() => {
  dialogs = watchDialogs();
  sent = watchCommands();
});

/** Components by their ids, with their properties by place. */
function place(components: Record<string, Record<number, unknown>>, SYNC: object = {}): void {
  const INFO = Object.fromEntries(Object.entries(components).map(([id, info]) => [id, Object.assign([], info)]));
  const places = Object.fromEntries(Object.keys(components).map((id) => [id, [0, 0, 9, 9] as const]));
  layOut(places, { INFO });
  Object.assign((window as { aCompsInfo?: object }).aCompsInfo ?? {}, { SYNC });
  Object.assign(window, { aCompsStg: Object.keys(components) });
}

const element = (id: string) => document.getElementById(id) as HTMLElement;
const given = () => dialogs.at(-1)?.given ?? [];
const offered = () => (given()[2] as string[] | undefined)?.join(' ');
const named = () => given()[3];
const answer = (text: string) => dialogs.at(-1)?.answer(text);

test('a filter reaches what shows data, and the filters after it', () => {
  place({ '140_1': {}, '140_2': {}, '140_3': {}, '120_1': {}, '155_1': { 2: 'A "b"' }, '10_1': {}, '141_1': {} });
  document.body.insertAdjacentHTML('beforeend', '<i id="DIM3_MD_N">All - Region</i>');
  SyncComps(element('140_2'), false, null);
  expect([offered(), named()]).toEqual(['140_3 155_1 10_1', ['Dimension Filter Region', 'A &quot;b&quot;', 'Text_1']]);
  answer('155_1');
  expect(sent()).toEqual([['140_2', 'Components', '155_1', 1]]);
});

test('a table goes together with filters, and with the tables of its cube', () => {
  const cube = (key: number) => ({ 8: key });
  place({ '155_1': cube(7), '155_2': cube(7), '155_3': cube(8), '120_1': {}, '141_1': {}, '115_1': {} });
  SyncComps(element('155_1'), false, null);
  expect(offered()).toBe('155_2 120_1 141_1');
});

test('whoever makes a component is asked only where there is something to choose', () => {
  const next = vi.fn();
  place({});
  SyncComps(120, true, [next]);
  expect([next.mock.lastCall, dialogs]).toEqual([['', [next]], []]);
  place({ '155_1': {} });
  SyncComps(120, true, [next]);
  answer('155_1');
  SyncComps(120, true, [next]);
  dialogs.at(-1)?.cancel();
  expect(next.mock.calls.slice(1).map(([text]) => text)).toEqual(['155_1', null]);
  expect(sent()).toEqual([]);
});

test('a button acts on dimensions of a table: people choose first that, then these', () => {
  place({ '110_4': { 0: 21, 1: '155_1' }, '155_2': { 8: 7 }, '82_1': {} }, { '110_4': 'before' });
  Object.assign(page.aDimKeys, { 7: [3, 4] });
  Object.assign(page.aDimNames, { 7: ['City', 'Year'] });
  Object.assign(page.aDimGroups, { 7: ['Places.U.S.', ''] });
  Object.assign(page, { METADATA_ML: { places: 'Lugares', city: 'Ciudad' } });
  SyncComps(element('110_4'), false, null, '110_4', 9);
  expect([offered(), given().slice(4, 13)]).toEqual([
    '155_2',
    ['before', [], 0, false, false, '155_1', undefined, 5, undefined],
  ]);
  answer('155_2');
  expect([offered(), named(), given()[4]]).toEqual(['7_3 7_4', ['Lugares U.S. Ciudad', 'Year'], '155_1']);
  answer('7_3,7_4');
  expect(sent()).toEqual([['110_4', 'ENLSCOM', '21_XWSep_155_2_XWSep_7_3,7_4', 1]]);
});

test('a button sets an operand, or none, for components', () => {
  place({ '110_4': {}, '155_2': {}, '141_1': {} }, { OPEKeys: [5], OPENames: ['Twice'] });
  ShowList(element('110_4'), '', 10);
  expect([offered(), named()]).toEqual(['-1 5', ['None', 'Twice']]);
  answer('5');
  expect(offered()).toBe('155_2');
  answer('155_2');
  ShowList(element('141_1'), '');
  answer('5');
  expect(sent()).toEqual([
    ['110_4', 'OPE', '5_XWSep_155_2', 1],
    ['141_1', 'Allowed', '5', 1],
  ]);
  expect(ShowList(element('155_2'), '')).toBe(false);
});

test('without a connection a dashboard keeps some of its filters', () => {
  place({ '333_1': {}, '333_2': {}, '140_1': {}, '120_1': {} });
  OpenOffLine('140_1', 3);
  expect([dialogs[0]?.address, offered()]).toEqual(['rep_filter_sel_dims.php?type=2&count=3', '333_1 140_1']);
  answer('333_1');
  expect(sent()).toEqual([['150_1', 'editOffline', '333_1', 1]]);
});

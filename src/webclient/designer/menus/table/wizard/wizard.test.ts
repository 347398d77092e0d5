import { beforeEach, expect, test, vi } from 'vitest';
import { watchDialogs } from '../../../../common/dialogs/testDialogs';
import { type Continuation, goOn } from '../../../dialogs/continuation';
import { getPeriodsCols } from './periodColumns';
import { getNewEntAna } from './wizard';

const onEnd = vi.fn();
const getCompTemplate = vi.fn();
const SyncComps = vi.fn();
let dialogs: ReturnType<typeof watchDialogs>;

beforeEach(() => {
  vi.clearAllMocks();
  dialogs = watchDialogs();
  Object.assign(window, { getCompTemplate, SyncComps });
});

function start(step: number, type: number, option = '', isNew = true): void {
  getNewEntAna(step, option, type, isNew, [onEnd, 'kept']);
}

/** The page that was opened last, and what it was told. */
function asked(): string {
  const address = /new_ent_ana_(\d)\.php\?sReportType=0&bAsReport=1&bAsModal=1&(.*)&sCompType=/;
  const [, step, query] = address.exec(dialogs.at(-1)?.address ?? '') ?? [];
  return `${step} ${query}`;
}

function answer(next: number, query: string): void {
  dialogs.at(-1)?.answer(`${next}_XWSepModal_${query}`);
}

/** Of the question for a template or for other components. */
function reply(question: typeof SyncComps, text: string | null): void {
  goOn(question.mock.lastCall?.at(-1) as Continuation, text);
}

const ended = () => onEnd.mock.lastCall?.[0] as string;

const cube = 'Cube=7&sReportType=0&bShowBtBack=0';
const period = `${cube}&Period=4&paramDate_1=2026-03-01`;
const dimensions = `${period}&Dimensions=2|3&DimsNames=A|B`;
const indicators = (keys: string, names = 'x') =>
  `Cube=7&Period=4&paramDate_1=2026-03-01&Dimensions=2|3&DimsNames=A|B&Indicators=${keys}&IndsNames=${names}`;
const TAIL = '|0|4|2026-03-01|2026-03-01|-1|1|1_0|_XWSDSS__XWSDSS_';

test('a table gets further indicators of its cube', () => {
  start(4, 82, 'ADDINDSTD_Cube=12');
  expect(asked()).toBe('4 Cube=12');
  answer(5, indicators('7|9'));
  expect(onEnd).toHaveBeenCalledExactlyOnceWith('7_XW_9', [onEnd, 'kept']);
  expect(SyncComps).not.toHaveBeenCalled();
});

test('a chronological table takes indicators of several cubes', () => {
  start(1, 82, 'ADDINDS');
  answer(2, cube);
  expect(asked()).toBe(`4 ${cube}`);
  answer(1, indicators('7|9'));
  answer(2, 'Cube=8&sReportType=0&bShowBtBack=0');
  expect(asked()).toBe('4 Cube=8&sReportType=0&bShowBtBack=0&Indicators=7|9');
  answer(1, indicators('7|9|11'));
  answer(4, 'sReportType=0');
  expect(asked()).toBe(`4 ${indicators('7|9|11')}`);
});

test.each<[name: string, type: number, answers: [next: number, answer: string, asked?: string][], definition: string]>([
  [
    'value',
    115,
    [
      [3, period, `4 ${period}`],
      [5, indicators('7|9')],
    ],
    '7|7_9|4|2026-03-01',
  ],
  [
    'value, after a step back',
    115,
    [
      [3, dimensions, `2 ${dimensions}`],
      [3, period],
      [5, indicators('7')],
    ],
    '7|7|4|2026-03-01',
  ],
  [
    'dimension filter',
    140,
    [
      [2, cube, `3 ${cube}`],
      [4, dimensions],
    ],
    '7,2_3',
  ],
  [
    'dimension filter, back to the cube',
    140,
    [
      [2, `${cube}&Period=&paramDate_1=`, `1 ${cube}&Period=&paramDate_1=`],
      [2, cube],
      [4, dimensions],
    ],
    '7,2_3',
  ],
  ['period filter', 120, [[3, period]], '4|2026-03-01'],
  ['map', 180, [[5, indicators('7|9')]], `2,7,DSSxDIM,2_3,7;0_9;0${TAIL}`],
  [
    'progress bar',
    100,
    [
      [1, indicators('7'), `1 ${indicators('7')}&bDivisor=1`],
      [5, indicators('9')],
    ],
    '4_2026-03-01_7|4_2026-03-01_9',
  ],
  [
    'gauge',
    175,
    [
      [1, indicators('7', 'a')],
      [2, cube, '2 Cube=7&sReportType=0&bShowBtBack=1'],
      [5, indicators('9|8', 'b|c')],
    ],
    '4_2026-03-01_7_XWIndsName_a_XWSep_4_2026-03-01_9|8_XWIndsName_b|c',
  ],
  [
    'gauge, whose first indicators come back',
    175,
    [
      [1, indicators('7')],
      [4, 'sReportType=0', `4 ${indicators('7')}`],
      [5, indicators('9')],
    ],
    '4_2026-03-01_9_XWIndsName_x',
  ],
])('%s: its questions, and what they define', (_, type, answers, definition) => {
  start(1, type);
  for (const [next, query, expected] of answers) {
    answer(next, query);
    if (expected) expect(asked()).toBe(expected);
  }
  reply(SyncComps, '155_2');
  expect(ended()).toBe(`${definition}_XWSSyncF_155_2_XWSSyncF_`);
});

test('a report is about a cube, or about the attributes of a concept', () => {
  start(0, 310);
  answer(1, 'sReportType=0');
  answer(1, cube); // back from the period
  answer(5, indicators('7'));
  expect(ended()).toBe(`0,7,REPDSSxDIM,2_3,7;0${TAIL}`);
  start(0, 310);
  answer(1, 'sReportType=1');
  answer(5, indicators('7'));
  expect(ended()).toBe(`1,7,REPDSSxDIM,,2;0_3;0_7;0${TAIL}`);
});

test('a new table asks for a template; from there and from what follows people go back', () => {
  start(1, 155);
  answer(5, indicators('7|9'));
  expect(getCompTemplate.mock.lastCall?.slice(0, 5)).toEqual([155, '7', '2,3', '7,9', true]);
  reply(getCompTemplate, 'Previous');
  expect(asked()).toBe(`4 ${indicators('7|9')}`);
  answer(5, indicators('7'));
  reply(getCompTemplate, '3');
  reply(SyncComps, 'Previous');
  expect(getCompTemplate).toHaveBeenCalledTimes(3);
  reply(getCompTemplate, '-2');
  reply(SyncComps, 'Previous'); // nobody was asked for a template
  expect(asked()).toBe(`4 ${indicators('7')}`);
  answer(5, indicators('7'));
  reply(getCompTemplate, '-2');
  reply(SyncComps, '');
  expect(ended()).toBe(`2,7,DSSxDIM,2_3,7;0${TAIL}_XWSSyncF__XWSSyncF_-2`);
  reply(SyncComps, null);
  expect(ended()).toBe('');
});

test('a new chronological table asks for periods, which people find again after a step back', () => {
  const periods = (text: string) => {
    const dialog = dialogs.at(-1);
    dialog?.answer(text);
    return dialog?.given[2];
  };
  start(1, 82);
  answer(2, cube);
  answer(5, indicators('7|9'));
  expect(periods('months')).toBe('');
  reply(SyncComps, 'Previous');
  expect(periods('Previous')).toBe('months');
  expect(asked()).toBe(`4 ${indicators('7|9')}`);
  answer(5, indicators('7|9'));
  expect(periods('years')).toBe('months');
  reply(SyncComps, '');
  expect(ended()).toBe('7,7_9_XWSSyncF__XWSSyncF_years');
});

test('only chronological tables get periods for their columns', () => {
  for (const type of [82, 155]) {
    getPeriodsCols(type, false, 'now', [onEnd]);
    const dialog = dialogs.at(-1);
    expect(dialog?.address).toContain('add_dates_cols.php?bShowBtBack=0&ckid=');
    expect(dialog?.given[2]).toBe('now');
    dialog?.answer('months');
    getPeriodsCols(type, false, 'now', [onEnd]);
    dialogs.at(-1)?.cancel();
  }
  expect(onEnd.mock.calls.map(([periods]) => periods)).toEqual(['months', null, null, null]);
});

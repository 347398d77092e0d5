import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, type StagePage } from '../../../page';
import { type TestDialog, watchDialogs } from '../../common/dialogs/testDialogs';
import '../../data/stageState/userValues';
import { EASParamsAnimationMain } from '../../stage/replies/commandsToTables';
import { animationControls, EASParamsAnimation } from './animation';
import { ChartMenu } from './chartChoices';
import { ShowChartMenu, ShowChartSaveMenu } from './chartMenu';

const stage = window as unknown as StagePage;
const play = vi.fn();
let posted: string[];
let dialogs: TestDialog[];

const element = (id: string) => document.getElementById(id) as HTMLImageElement;
const rows = () => [...document.querySelectorAll('[id^=menuDiv_] tr')].map(({ textContent }) => textContent?.trim());
const visibility = () => ['', 'animation', 'animationPlay'].map((part) => element(`CHART_TD1${part}`).style.visibility);
const animate = (answer: string) => {
  ChartMenu('animateConfig');
  dialogs.at(-1)?.answer(answer);
};
const openMenu = (...values: [show?: number, move?: number, cube?: number]) => {
  const open = (event: Event) => ShowChartMenu(event as MouseEvent, ...values);
  element('CHART_Menu_TD1').addEventListener('click', open, { once: true });
  element('CHART_Menu_TD1').click();
};

beforeEach(() => {
  posted = [];
  dialogs = watchDialogs();
  const hidden = 'style="visibility:hidden"';
  document.body.innerHTML = `
    <img id="CHART_TD1"><img id="CHART_Menu_TD1"><span id="CHART_TD1_MDWzd">a?AMP?b</span>
    <img id="CHART_TD1animation" ${hidden}><img id="CHART_TD1animationPlay" ${hidden}><img id="CHART_TD1animationStop">
    <form id="ScenForm"><input id="TD1Option" name="word"><input id="TD1Value" name="value"></form>
    <input id="TD1Menu" value="RoRS">
    <form name="chart_session" action="../../session.php"><input name="chart_source"></form>`;
  Object.assign(page, { bLoading: 1, nAuxStage: 12, gbExpress: false, bMenuExplorer: true, sSwitchLogOpt: '' });
  Object.assign(stage, { CHART_TD1_animate: play, CHART_TD1_animateSTATUS: '', EASParamsAnimation });
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    posted.push([this.getAttribute('action'), ...new FormData(this).values()].join(' '));
    document.getElementById(this.target)?.remove(); // the next post waits for no answer
  });
});
afterEach(() => {
  page.jovrelRootMenu?.close();
  vi.clearAllMocks();
});

test('the menu offers what this chart and this person can do', () => {
  openMenu(1, 1, 3);
  expect(rows()).toEqual(['Show table', 'EAS Explorer', 'Chart properties', 'Animation', 'Chart']);
  Object.assign(page, { bMenuExplorer: false });
  element('TD1Menu').setAttribute('value', '');
  openMenu(0, 0, 3);
  expect(rows()).toEqual(['Chart properties']);
  page.jovrelRootMenu?.close();
  ShowChartSaveMenu(new MouseEvent('click'), 'CHART_Menu_DTD1_CHART');
  expect(rows()).toEqual([]); // there is nothing to save
  element('TD1Menu').setAttribute('value', 'RS');
  ShowChartSaveMenu(new MouseEvent('click'), 'CHART_Menu_DTD1_CHART');
  expect(rows()).toEqual(['Restore', 'Save']);
});

test("the explorer's buttons are for the table of the chart whose menu opened it", () => {
  openMenu(1, 1, 3);
  ChartMenu('3');
  expect(page.LastTableEASTree).toBe('TD1');
});

test('the wizard gets the settings of the chart whose menu is open', () => {
  openMenu();
  ChartMenu('efectos');
  expect(posted).toEqual(['../../session.php a&b']);
  expect(page.ShowWizardPart).toBe('?ShowWizardPart=efectos');
  ChartMenu('-1');
  expect(page.ShowWizardPart).toBe('');
});

test('an animation is drawn step by step, then it plays, pauses and ends', () => {
  openMenu();
  animate('-2\n0.5\n1\n1');
  for (const _ of [1, 2]) EASParamsAnimationMain();
  expect(posted.map((post) => post.replace(/id=\d{6,}/, 'id'))).toEqual([
    '../../eassolo.php?animation=1&sec=0&id&showPeriod=1 MovePeriod 0',
    '../../eassolo.php?animation=1&sec=1&id&showPeriod=1 MovePeriod -1',
    '../../eassolo.php?animation=1&sec=2&id&showPeriod=1 MovePeriod -2',
  ]);
  expect(play).not.toHaveBeenCalled();
  EASParamsAnimationMain();
  expect(play).toHaveBeenCalledExactlyOnceWith('start', 2, 500, page.animationIDUnike, -1, 1000);
  expect(visibility()).toEqual(['hidden', 'inherit', 'inherit']);

  openMenu();
  expect(rows()).toEqual(['Pause', 'Stop']);
  element('CHART_TD1animationPlay').onclick = animationControls;
  element('CHART_TD1animationPlay').click();
  Object.assign(stage, { CHART_TD1_animateSTATUS: 'pause' });
  element('CHART_TD1animationPlay').click();
  expect(play.mock.calls.slice(1).map(([command]) => command)).toEqual(['stop', 'continue']);
  ChartMenu('animateStop');
  expect(visibility()).toEqual(['inherit', 'hidden', 'hidden']);
});

test('without periods or time there is nothing to show', () => {
  openMenu();
  for (const answer of ['', '0\n1\n0\n1', '3\n0\n0\n1']) animate(answer);
  expect([dialogs.length, posted]).toEqual([3, []]);
});

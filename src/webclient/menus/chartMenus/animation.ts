/**
 * A chart that the server draws can be shown period by period. The server draws one picture after the other, and each
 * answer asks for the next; then the page's own player shows them in the place of the chart.
 */
import { page } from '../../../page';
import { openWindowDialog } from '../../common/dialogs/opening';
import { GetElementWithId, setFieldValue } from '../../common/elements';
import { formatNumber } from '../../common/masks/formatNumber';
import { choice, type MenuEntry } from '../../common/menus/entries';
import { getckIdparam } from '../../common/requests/addresses';
import { formWithId, sendWith } from '../../common/requests/forms';
import { postIntoFrame } from '../../common/requests/framePosts';
import '../../common/menus/settings';
import '../../common/texts/table';
import { GetTargetName } from '../../stage/posts/updateFrame';
import { aimAt, targetTable } from '../../stage/tableCommands/target';
import './chartOfMenu';

declare module '../../../page' {
  interface PageState {
    /** How many periods an animation steps through, and whether forwards (1) or backwards (-1). */
    animationEND: number;
    animationMOVE: number;
    /** How long each picture shows, and how long the last one stays, in milliseconds. */
    animationTIME: number;
    animationPAUSE: number;
    /** Its pictures name their period. */
    animationShowPer: number;
    /** By what the server keeps its pictures. */
    animationIDUnike: string;
    /** The step that the server was asked for last. */
    animationSEC: number;
  }
}
page.animationEND ??= 0;
page.animationMOVE ??= 1;
page.animationTIME ??= 0;
page.animationPAUSE ??= 0;
page.animationShowPer ??= 0;
page.animationIDUnike ??= '';
page.animationSEC ??= 0;

/** The page has a function of its own for each chart that moves, and a text that says "pause" while it stands still. */
type Player = (
  command: 'start' | 'stop' | 'continue',
  steps: number,
  interval: number,
  animation: string,
  direction?: number,
  pause?: number,
) => void;

export function isAnimationShown(chartId: string): boolean {
  return GetElementWithId(`CHART_${chartId}animation`)?.style.visibility === 'inherit';
}

export function animationEntries(): MenuEntry[] {
  const { 443: stop, 503: pause, 504: goOn } = page.ML;
  return [choice('animatePause', isPaused() ? goOn : pause), choice('animateStop', stop)];
}

/** How many periods, and how fast. */
export function askForAnimation(): void {
  const { 83: period, 437: periods, 438: interval, 441: title, 554: pause } = page.ML;
  const given = [
    title,
    window,
    [periods, interval, pause, period, ''].join(),
    'INP,INP,INP,CHK,HLP',
    '-5,1,0,1,chart_animation',
    'num,numDec,num,num,',
  ];
  openWindowDialog(`${page.jsDir}ask_data.php${getckIdparam('?')}`, given, null, 400, 240, showPopWinReturnValues);
}

/** The answer has a value a line. */
export function showPopWinReturnValues(answer: string): void {
  if (!answer) return;
  const [periods = 0, interval = 0, pause = 0, namesPeriod = 0] = answer.split('\n').map((line) => Number(line) || 0);
  aimAt(page.ChartTableID ?? '');
  Object.assign(page, {
    animationIDUnike: getUnikeID(),
    animationSEC: 0,
    animationEND: Math.abs(Math.trunc(periods)),
    animationMOVE: periods < 0 ? -1 : 1,
    animationTIME: Math.abs(interval * 1000),
    animationPAUSE: Math.abs(pause * 1000),
    animationShowPer: Math.trunc(namesPeriod),
  });
  if (page.animationEND > 0 && page.animationTIME > 0) EASParamsAnimation('MovePeriod', 0, 0);
}

/** By what the server tells one animation from another. */
export function getUnikeID(): string {
  const parts = [new Date().getMilliseconds(), Math.round(Math.random() * 1000)];
  return parts.map((part) => formatNumber(part, '000')).join('');
}

/** Has the server draw a step. Behind the last one the chart begins to move. */
export function EASParamsAnimation(word: string, value: number, step: number): void {
  const { animationEND, animationMOVE, animationTIME, animationPAUSE, animationIDUnike, TDOption, TDValue } = page;
  if (step > animationEND) {
    showAnimation(targetTable());
    player()?.('start', animationEND, animationTIME, animationIDUnike, animationMOVE, animationPAUSE);
    return;
  }
  const query = `animation=1&sec=${step}&id=${animationIDUnike}&showPeriod=${page.animationShowPer}`;
  setFieldValue('EASTD', targetTable());
  sendWith({ [TDOption]: word, [TDValue]: String(value) }, () =>
    postIntoFrame(formWithId('ScenForm'), GetTargetName(), `../../eassolo.php?${query}`, { expects: 'change' }),
  );
}

export function startAnimation(): void {
  player()?.('start', 0, 0, '', 0, 0);
  showAnimation(page.ChartTableID ?? '');
}

/** Pauses it, or goes on. */
export function pauseAnimation(): void {
  if (isPaused()) {
    player()?.('continue', 0, 0, '', 0, 0);
    showOnPlayButton('pausa.gif', page.ML[503]);
  } else {
    player()?.('stop', 0, 0, '', 0, 0);
    showOnPlayButton('play.gif', page.ML[442]);
  }
}

/** The chart itself comes back. */
export function stopAnimation(): void {
  player()?.('stop', 0, 0, '');
  showAnimation(page.ChartTableID ?? '', false);
}

const BUTTON = /^CHART_(.*)animation(Play|Stop)$/;

/** The buttons beside a moving chart. */
export function animationControls(event: Event): void {
  const [, chartId, button] = BUTTON.exec((event.target as Element).id) ?? [];
  if (chartId === undefined) return;
  Object.assign(page, { TDId: chartId, ChartTableID: chartId });
  if (button === 'Play') pauseAnimation();
  else stopAnimation();
}

function player(): Player | undefined {
  const own: unknown = Reflect.get(window, `CHART_${page.TDId}_animate`);
  return typeof own === 'function' ? (own as Player) : undefined;
}

function isPaused(): boolean {
  return Reflect.get(window, `CHART_${page.TDId}_animateSTATUS`) === 'pause';
}

function showAnimation(chartId: string, isShown = true): void {
  const show = (id: string, isVisible: boolean) => {
    const element = GetElementWithId(id);
    if (element) element.style.visibility = isVisible ? 'inherit' : 'hidden';
  };
  for (const part of ['', 'Play', 'Stop']) show(`CHART_${chartId}animation${part}`, isShown);
  for (const id of [`CHART_${chartId}`, `CHART_Menu_${chartId}`]) show(id, !isShown);
  if (isShown) showOnPlayButton('pausa.gif', page.ML[503]);
}

function showOnPlayButton(picture: string, title: string): void {
  const button = GetElementWithId(`CHART_${page.ChartTableID}animationPlay`);
  if (button instanceof HTMLImageElement) Object.assign(button, { src: `../../images/${picture}`, title });
}

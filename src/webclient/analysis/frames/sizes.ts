/** How the frames share the window: one strip of bars above, and below it the tree beside the analysis. */
import { page } from '../../../page';
import { IsThatVersion } from '../../common/device/browser';
import { GetIFrameWithId } from '../../common/elements';
import { isInApp } from '../../common/pageContext';
import { frameNamed } from '../../common/requests/hiddenFrames';
import { isSet } from '../../common/values/flags';
import { windowRoom } from '../../common/windowRoom';
import { analysisWith, styleFrame } from './frames';
import './sharedValues';

/** The height of the strip of bars, and of the rows that scroll in it. */
export const BAR_HEIGHT = 50;
const ROW_HEIGHT = 54;

/** What stays free at the right edge, and the least that the analysis gets. */
const RIGHT_GAP = 5;
const LEAST = 10;

/** How far from the right edge the arrows stand that scroll the bars. */
const ARROW_DISTANCE = 25;

export function window_onresize(): void {
  const width = document.body.clientWidth;
  const height = windowRoom().clientHeight;
  const analysisHeight = isSet(page.bInStage) ? height : height > BAR_HEIGHT ? height - BAR_HEIGHT : LEAST;
  styleFrame('framebody', { height: analysisHeight });
  fitReportInEdition();
  styleFrame('frametree', { height: analysisHeight });
  styleFrame('frametoolbar', { width });
  styleFrame('frameeastoolbar', { width });
  styleFrame('framebody', { width: besideTree(width > RIGHT_GAP ? width - RIGHT_GAP : width) });
  resize_newTB();
  if (!isInApp()) BodyResize();
}

function besideTree(width: number): number {
  if (!page.bXShowTree || !frameNamed('frametree')) return width;
  return width > page.nTreeWidth ? width - page.nTreeWidth : LEAST;
}

function fitReportInEdition(): void {
  const report = analysisWith('CalculateEndDiv');
  if (isSet(page.bAsReport) && Number(report?.bEditionMode) === 1 && IsThatVersion('Firefox/'))
    report?.CalculateEndDiv?.();
}

/** Lets the analysis fit itself into its frame. */
export function BodyResize(): void {
  const analysis = analysisWith('window_resize');
  if (Number(analysis?.bLoading) === 1) analysis?.window_resize?.();
}

/** Shows an arrow only where its bar can still scroll. */
export function resize_newTB(): void {
  if (!isSet(page.bNewTB)) return;
  const rows = inFrame('frametoolbar', 'divNewTB');
  if (rows) show('frametoolbar', 'imgUp', rows.scrollTop > 0);
  // Elsewhere the arrow below the last row leads on to the bar of the person's own buttons.
  const isAlone = page.sLogginFrom === 'appEASOffline' || isSet(page.bAsReport) || !frameNamed('frameeastoolbar');
  const endsHere = isAlone || page.sFrameToolbar === 'xylartoolbarN2';
  if (rows && endsHere) show('frametoolbar', 'imgDown', hasRowsBelow(rows));
  const ownButtons = inFrame('frameeastoolbar', 'EASToolbar');
  if (ownButtons) show('frameeastoolbar', 'imgDownEAS', hasRowsBelow(ownButtons));
  setPos_newTB();
}

export function setPos_newTB(): void {
  if (!isSet(page.bNewTB)) return;
  const left = `${document.body.clientWidth - ARROW_DISTANCE}px`;
  const arrows = { frametoolbar: ['imgUp', 'imgDown'], frameeastoolbar: ['imgUpEAS', 'imgDownEAS'] };
  for (const [frame, ids] of Object.entries(arrows))
    for (const id of ids) inFrame(frame, id)?.style.setProperty('left', left);
}

/** Gives the strip of the bars to the analysis. */
export function hideToolbar(): void {
  for (const name of ['frametoolbar', 'frameeastoolbar']) {
    styleFrame(name, { height: 0 });
    frameNamed(name)?.style.setProperty('display', 'none');
  }
  styleFrame('frametree', { top: 0 });
  styleFrame('framebody', { top: 0 });
}

function hasRowsBelow({ scrollHeight, scrollTop }: Element): boolean {
  return scrollHeight > ROW_HEIGHT + 1 && scrollTop + ROW_HEIGHT < scrollHeight;
}

function show(frame: string, id: string, isVisible: boolean): void {
  inFrame(frame, id)?.style.setProperty('visibility', isVisible ? 'visible' : 'hidden');
}

function inFrame(frame: string, id: string): HTMLElement | null | undefined {
  return GetIFrameWithId(frame)?.getElementById(id);
}

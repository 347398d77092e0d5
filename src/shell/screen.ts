/** The room that the phone gives the app, for pages that lay themselves out by it. The app's own pages do so by their style. */
import { shareValues } from '../page';
import type { ScreenSizes } from '../surroundings/device/device';
import { device } from './device';
import { log_stack_trace } from './messages/trace';

/** "P": higher than wide, "L": wider than high; "X" before the app has started. */
type Orientation = 'P' | 'L' | 'X';

const room = {
  /** What the tab bar takes of the height. */
  tabBarHeight: 0,
  /** As the app started, with the tab bar. */
  iniWebViewWidth: 0,
  iniWebViewHeight: 0,
  devIniOrientation: 'X' as Orientation,
  /** As the phone is held now, without the tab bar. */
  curWebViewWidth: 0,
  curWebViewHeight: 0,
  devCurrOrientation: 'X' as Orientation,
};
shareValues(room, 'tabBarHeight', 'iniWebViewWidth', 'iniWebViewHeight', 'devIniOrientation');
shareValues(room, 'curWebViewWidth', 'curWebViewHeight', 'devCurrOrientation');

/** Heights of the tab bar by the longer side of the screen, from which on they hold. */
const BAR_HEIGHTS = [
  [2048, 122],
  [1136, 68],
  [1024, 61],
  [960, 57],
  [0, 28],
] as const;

/** The tab bar shows: what it leaves of the screen is the pages'. */
export function onDeviceReadyContinue(): void {
  const { width, height } = screen;
  room.tabBarHeight = BAR_HEIGHTS.find(([from]) => Math.max(width, height) >= from)?.[1] ?? 0;
  room.devIniOrientation = orientationOf(width, height);
  const isTurned = room.devIniOrientation !== orientationOf(innerWidth, innerHeight);
  [room.iniWebViewWidth, room.iniWebViewHeight] = sizeInPage(device.screenSizes(), width, isTurned);
  updateCurrWebViewVals();
  rptWidthsHeights();
}

/** The phone counts in units of its own. */
export function sizeInPage(
  { devWidth, devHeight }: ScreenSizes,
  screenWidth: number,
  isTurned: boolean,
): [width: number, height: number] {
  const ratio = screenWidth / (isTurned ? devHeight : devWidth);
  return [Math.round(devWidth * ratio), Math.round(devHeight * ratio)];
}

/** The phone may have been turned. */
export function updateCurrWebViewVals(): void {
  const { iniWebViewWidth, iniWebViewHeight } = room;
  room.devCurrOrientation = window.orientation % 180 === 0 ? 'P' : 'L';
  const isTurned = room.devCurrOrientation !== room.devIniOrientation;
  room.curWebViewWidth = isTurned ? iniWebViewHeight : iniWebViewWidth;
  room.curWebViewHeight = (isTurned ? iniWebViewWidth : iniWebViewHeight) - room.tabBarHeight;
}

/** Tells the trace all sizes that there are. */
export function rptWidthsHeights(): void {
  const { body, documentElement } = document;
  const sizes = [
    ['sW', screen.width, 'sH', screen.height],
    ['iwvW', room.iniWebViewWidth, 'iwvH', room.iniWebViewHeight],
    ['cwvW', room.curWebViewWidth, 'cwvH', room.curWebViewHeight],
    ['dboW', body.offsetWidth, 'dboH', body.offsetHeight],
    ['wIw', innerWidth, 'wIh', innerHeight],
    ['wOw', outerWidth, 'wOh', outerHeight],
    ['dw', documentElement.scrollWidth, 'dh', documentElement.scrollHeight],
  ].map(([widthName, width, heightName, height]) => `${widthName}: ${width}\n${heightName}: ${height}\n`);
  const { devIniOrientation, devCurrOrientation } = room;
  const orientations = `devIniOrientation: ${devIniOrientation}\ndevCurrOrientation: ${devCurrOrientation}\n`;
  log_stack_trace([orientations, ...sizes].join('\n'));
}

const orientationOf = (width: number, height: number): Orientation => (width < height ? 'P' : 'L');

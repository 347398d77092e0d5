/** How long a chart takes to be put together, for the debug log. */
import { page } from '../../../page';
import { myLogD } from '../../common/log';

declare module '../../../page' {
  interface PageState {
    /** With `sDebugTime` at 1 the time of each stage is written to the log. */
    oChartTime: ChartTimes;
  }
}

interface ChartTimes {
  sDebugTime: string | number;
  firstTimeBlock: number; // when the chart was begun, and its latest stage
  timeStartBlock: number;
  iBlock: number; // stages so far
  iTotalTime: number; // in seconds
  iBlocksTimes: string[]; // a letter, the number of the stage and its seconds
}
page.oChartTime ??= {
  sDebugTime: 0,
  firstTimeBlock: 0,
  timeStartBlock: 0,
  iBlock: 0,
  iTotalTime: 0,
  iBlocksTimes: [],
};

export function startTimes(): void {
  const now = performance.now();
  Object.assign(page.oChartTime, { firstTimeBlock: now, timeStartBlock: now, iBlock: 0, iBlocksTimes: [] });
}

/** Notes the end of a stage. */
export function markTime(): void {
  const times = page.oChartTime;
  if (!Number(times.sDebugTime)) return;
  const now = performance.now();
  const letter = String.fromCharCode(65 + times.iBlock);
  times.iBlocksTimes.push(`${letter}${times.iBlock}:${(now - times.timeStartBlock) / 1000}`);
  times.iBlock++;
  times.timeStartBlock = now;
}

export function writeTimes(): void {
  const times = page.oChartTime;
  if (!Number(times.sDebugTime)) return;
  times.iTotalTime = (performance.now() - times.firstTimeBlock) / 1000;
  myLogD(`   *Class Times: Total:${times.iTotalTime} ${times.iBlocksTimes.join(' ')}`);
}

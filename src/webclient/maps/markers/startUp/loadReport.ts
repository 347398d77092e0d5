/** Tells the dashboard that the map can be seen, as some wait for all of its components. */
import { page } from '../../../../page';
import type { EngineMap } from '../../../../surroundings/mapping/engine';
import { logFrameFailure, myLog } from '../settings/log';
import { stage } from '../settings/stagePage';
import '../settings/sharedValues/map';

export function reportWhenLoaded(map: EngineMap): void {
  map.once('painted', () => {
    page.bMapTilesloaded = true;
    if (page.bMapIdle) mapFullyLoaded();
  });
  map.once('idle', () => {
    page.bMapIdle = true;
    if (page.bMapTilesloaded) mapFullyLoaded();
  });
}

export function mapFullyLoaded(): void {
  try {
    const { aComponentList, formatNumber } = stage;
    if (!aComponentList || !formatNumber) return;
    const id = `MAP${page.iMapIndex}`;
    if (aComponentList[id] === false) aComponentList[id] = true;
    const time = formatNumber(Date.now() - page.timeLoadStart, '#,000');
    myLog(`${id} loaded in ${time} ms, frame:${window.name}, dashboard:${parent.name}`);
  } catch (error) {
    logFrameFailure('mapFullyLoaded', error);
  }
}

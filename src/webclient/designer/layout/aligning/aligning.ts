/** Several components are lined up with the main selection, take its size, or are spread evenly. */
import { page } from '../../../../page';
import { call } from '../../../common/attempt';
import { FT_CHART, FT_MAP } from '../../../common/components/componentTypes';
import { getFT_Component } from '../../../common/components/designedIds';
import { drawChartAgain } from '../box/charts';
import { adjustComponentChildren } from '../box/innerLayout/innerLayout';
import { type Box, boxRecord, styleBox } from '../committing/boxes';
import { updateSizePositionInMD } from '../committing/metadata';
import { typeIn } from '../components';
import type { MovingObject } from '../selectionFrame/movingObject';
import { selectionKey } from '../selectionState';
import { ALIGNMENTS, SAME_SIZES } from './alignments';
import { type Distribution, isDistribution, orderCompsForDistribution } from './distribution';

type BoxRecord = ReturnType<typeof boxRecord>;

/**
 * Returns the boxes of all components that it has changed, for the page that asked to send; null where there is no room
 * to spread them.
 */
export function SetOptionMultipleWD(option: string): BoxRecord[] | null {
  const main = page.oMovingObject;
  if (!main?.divOrig) return null;
  if (isDistribution(option)) return distribute(main, option);
  const others = Object.values(page.aMovingObject).filter((frame) => frame?.divOrig) as MovingObject[];
  const mainBox = styleBox(main.divOrig);
  return others.map((frame) => align(frame, option, mainBox));
}

function distribute(main: MovingObject, option: Distribution): BoxRecord[] | null {
  const frames = orderCompsForDistribution(page.aMovingObject, option);
  if (frames.length === 0) return null;
  const records = frames.map((frame) => {
    adjustComponentChildren(componentOf(frame), frame, option);
    return settle(frame);
  });
  const others = frames.filter((frame) => frame !== main);
  page.aMovingObject = Object.fromEntries(others.map((frame) => [selectionKey(frame.divOrig as HTMLElement), frame]));
  return records;
}

function align(frame: MovingObject, option: string, main: Box): BoxRecord {
  const element = frame.divOrig as HTMLElement;
  const takesSize = option in SAME_SIZES ? (option as keyof typeof SAME_SIZES) : undefined;
  const changed = (takesSize ? SAME_SIZES[takesSize] : ALIGNMENTS[option])?.(main, styleBox(element)) ?? {};
  for (const [side, length] of Object.entries(changed)) element.style[side as keyof Box] = `${length}px`;
  const component = componentOf(frame);
  if (takesSize) adjustComponentChildren(component, frame, takesSize);
  const record = settle(frame);
  if (takesSize && typeIn(component) === FT_CHART) drawChartAgain(component);
  if (takesSize && typeIn(component) === FT_MAP) {
    const { left, top, width, height } = record;
    call(window, { mapMove: [component, [left, top, width, height, 0].join()] });
  }
  return record;
}

/** The frame and the list of components follow. */
function settle(frame: MovingObject): BoxRecord {
  frame.setDivBackPos();
  const box = styleBox(frame.divOrig as HTMLElement);
  updateSizePositionInMD(box.left, box.top, box.width, box.height, componentOf(frame));
  return boxRecord(componentOf(frame), box);
}

function componentOf({ divOrig }: MovingObject): string {
  return getFT_Component(divOrig?.id ?? '');
}

/** What belongs to a dimension filter but stands beside it on the page: its list, the search and the icons. */

import { PLACES } from '../../../common/components/componentSettings';
import { FT_DIMENSION } from '../../../common/components/componentTypes';
import { getFT_Component } from '../../../common/components/designedIds';
import { numberIn, settingsOf, typeIn } from '../components';
import { type Box, styleBox } from './boxes';

const TABLE = 1;
/** The search icon and the one left of it, from the filter's right edge. */
const SEARCH_ICON = 18;
const ICON_BEFORE = 41;

type Place = (filter: Box) => readonly [left: number, top: number];
const below: Place = ({ left, top, height }) => [left, top + height];
const inHeader =
  (fromRight: number): Place =>
  ({ left, top, width }) => [left + width - fromRight, top + 1];

/** By how their ids begin; the number of the filter follows. */
const PARTS: Readonly<Record<string, Place>> = {
  DataDiv: below,
  LikeDataDiv: below,
  IMFD_: inHeader(ICON_BEFORE),
  ILFD_: inHeader(SEARCH_ICON),
  DDFD_: below,
};

/** Moves them to where the filter is now. One that shows as a table has them inside. */
export function setNewPosAllComponent(filter: HTMLElement | null): void {
  const component = getFT_Component(filter?.id ?? '');
  if (
    !filter ||
    typeIn(component) !== FT_DIMENSION ||
    Number(settingsOf(component, PLACES.dimensionFilter).shownAs) === TABLE
  )
    return;
  const hasHeader = document.getElementById(`HFD_${numberIn(component)}`) !== null;
  const box = styleBox(filter);
  for (const [beginning, { style }] of partsOf(component)) {
    if (beginning === 'DDFD_' && !hasHeader) continue; // it is the filter itself
    const [left, top] = PARTS[beginning]?.(box) ?? [];
    Object.assign(style, { left: `${left}px`, top: `${top}px` });
  }
}

/** Lays them as high as the filter. */
export function setZIndexAllComponent(filter: HTMLElement | null): void {
  const component = getFT_Component(filter?.id ?? '');
  if (!filter || typeIn(component) !== FT_DIMENSION) return;
  for (const [, part] of partsOf(component)) part.style.zIndex = filter.style.zIndex;
}

export function* partsOf(component: string): Generator<[beginning: string, part: HTMLElement]> {
  for (const beginning of Object.keys(PARTS)) {
    const part = document.getElementById(beginning + numberIn(component));
    if (part) yield [beginning, part];
  }
}

/** The box on the dashboard that drops down with the list: its size, and opening and closing it. */
import { page, pageWith, type StagePage } from '../../../page';
import { FINGER, fingerScale, isForFinger } from '../../common/device/fingerSize';
import { filterId, filterNumber, GetParentElementWithId, holder } from './settings';
import './template';

const SMALLEST_WIDTH = 170;
/** What stays free beside the box at the window's edge. */
const EDGE = 8;
const HEIGHTS = { smallest: 70, largest: 360, cut: 50 };

/** The list that stands in the box. */
let listed: ListSize | undefined;

/** Opens the box with a new list. */
export function openWith(list: ListSize): void {
  listed = list;
  SetDimData();
}

/** Opens the list, or closes it. */
export function SetDimData(): void {
  const box = GetParentElementWithId(`DataDiv${filterNumber}`);
  if (!box) return;
  if (box.style.visibility === 'visible') {
    holder.HideDataDiv(filterNumber);
  } else {
    holder.nDimActual = filterNumber;
    if (listed) sizeBox(listed); // a phone may have been turned since it was open
    Object.assign(box.style, { visibility: 'visible', display: 'block' });
    pageWith<StagePage>(holder, 'ShowDataDiv')?.ShowDataDiv(filterNumber); // a dashboard closes it by clicks beside it, too
  }
}

/** What the size of the box depends on. */
export interface ListSize {
  /** The width of the longest text, and the id of its label. */
  textWidth: number;
  widestLabel: string;
  /** Of all rows. */
  height: number;
  /** One click chooses, so there are no buttons under the list. */
  isOneClick: boolean;
}

function sizeBox({ textWidth, widestLabel, height: listHeight, isOneClick }: ListSize): void {
  const box = GetParentElementWithId(`DataDiv${filterNumber}`);
  const list = GetParentElementWithId(`InputDiv${filterNumber}`);
  if (!box || !list) return;
  box.style.display = 'block'; // a closed one can't be measured
  const scale = fingerScale(holder);
  const frameWidth = (GetParentElementWithId(filterId)?.offsetWidth ?? 0) / scale;
  const room = holder.document.documentElement.clientWidth / scale - 2 * EDGE;
  const longest = Math.max(textWidth, paintedWidth(widestLabel));
  const width = Math.min(Math.max(frameWidth - 4, longest, SMALLEST_WIDTH), room);
  const height = heightOf(box, 12 + listHeight, scale);
  if (page.backColorDIV) box.style.backgroundColor = page.backColorDIV;
  Object.assign(box.style, {
    width: `${width}px`,
    height: `${isOneClick ? height - 26 : height}px`,
  });
  keepInWindow(box);
  const footer = isForFinger && !isOneClick ? FINGER : 30;
  Object.assign(list.style, { left: '2px', width: `${width - 5}px`, height: `${height - footer}px` });
  const buttons = isForFinger ? fingerButtons(width, height) : pointerButtons(width, height);
  for (const [name, place] of Object.entries(buttons)) {
    const button = GetParentElementWithId(name + filterNumber);
    if (!button) continue;
    if (isOneClick) button.style.visibility = 'hidden';
    else Object.assign(button.style, place);
  }
}

/** With room for the box that it ticks. */
function paintedWidth(labelId: string): number {
  const label = GetParentElementWithId(labelId);
  if (!label) return 0;
  const { width } = label.style;
  label.style.width = 'max-content';
  const painted = label.offsetWidth + 15;
  label.style.width = width;
  return painted;
}

/** The box ends where the dashboard does. On a phone it may go on to the end of the screen, which shows all of it. */
function heightOf(box: HTMLElement, wanted: number, scale: number): number {
  const most = isForFinger ? Math.min(HEIGHTS.largest, holder.innerHeight / scale - 2 * EDGE) : HEIGHTS.largest;
  const height = Math.min(Math.max(wanted, HEIGHTS.smallest), most);
  const end = Number.parseFloat(GetParentElementWithId('stage_size')?.style.top ?? '') || 0;
  const screenEnd = isForFinger ? holder.scrollY + holder.innerHeight - EDGE : 0;
  const room = (Math.max(end, screenEnd) - (Number.parseFloat(box.style.top) || 0)) / scale;
  return end > 0 && height > room ? Math.max(room, HEIGHTS.cut) : height;
}

/** A box that shows moves to the left as far as it would leave the window. On a phone it also grows, from its corner. */
export function keepInWindow(box: HTMLElement): void {
  const scale = fingerScale(holder);
  const end = holder.scrollX + holder.document.documentElement.clientWidth - EDGE;
  const shift = Math.min(0, end - (box.offsetLeft + box.offsetWidth * scale));
  Object.assign(box.style, { transformOrigin: '0 0', transform: `translateX(${shift}px) scale(${scale})` });
}

/** By the beginning of the button's id, where it stands. */
function pointerButtons(width: number, height: number): Record<string, Partial<CSSStyleDeclaration>> {
  const top = `${height - 20}px`;
  const higher = { top: `${height - 23}px` };
  return {
    DIMOk: { top, left: `${width - 42}px` },
    DIMCa: { top, left: `${width - 20}px` },
    DIMNT: { top },
    DIMSA: higher,
    DIMUS: higher,
    ckNOT: higher,
    DIMEXC: higher,
    DIMEXCN: higher,
  };
}

/** The pictures keep their size; around them is as much room as a finger needs. */
function fingerButtons(width: number, height: number): Record<string, Partial<CSSStyleDeclaration>> {
  const at = (left: number) => ({ left: `${left}px`, top: `${height - FINGER}px`, padding: '14px', margin: '0' });
  const except = at(0);
  return {
    DIMOk: at(width - 2 * FINGER),
    DIMCa: at(width - FINGER),
    DIMNT: except,
    ckNOT: except,
    DIMEXC: except,
    DIMEXCN: except,
    DIMSA: at(FINGER),
    DIMUS: at(2 * FINGER),
  };
}

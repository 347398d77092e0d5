/** People drag a rectangle over the dashboard, and what it touches is selected. A click beside all components selects nothing. */
import { page } from '../../../../page';
import { call } from '../../../common/attempt';
import { parentPage } from '../../../common/windows/parentPage';
import { checkMaxMinPos } from '../aligning/extent';
import { isInGroup } from '../containers/grouped';
import { isRightPress } from '../pointer';
import { showPropertiesOfSeveral } from '../selection/propertyPages';
import { releaseaMovObjs } from '../selection/releasing';
import { setSelMultEfect } from '../selection/secondaryLook';
import { MovingObject } from '../selectionFrame/movingObject';
import { selectionKey } from '../selectionState';
import { type Area, areaOf, doObjectsCollide } from './areas';

/** Around what was selected last; it never shows. */
const MARKER = 'big-ghost';
const MARKER_MARGIN = { x: 20, y: 10 };
/** Farther than any component reaches to the left or up. */
const FAR = 5000;

/** Where a menu opens, the page may never hear that the button came up. */
const ENDS = ['mouseup', 'contextmenu'] as const;

/** Where on the page the press was. */
let initialW = 0;
let initialH = 0;
/** The press was in the list of a dimension filter: the pointer scrolls there, or chooses. */
let bSelectDimFilter = false;

/** As soon as the page has its dashboard. */
export function offerRubberBand(): void {
  if (document.readyState === 'loading') document.addEventListener('DOMContentLoaded', offerRubberBand);
  else document.getElementById('DivDash')?.addEventListener('mousedown', openBand);
}

function openBand(event: MouseEvent): void {
  const { pageX, pageY, target } = event;
  page.bRightClick = isRightPress(event);
  releaseaMovObjs(true);
  call(parentPage(), { closeWDDialog_: [] });
  document.getElementById(MARKER)?.remove();
  initialW = pageX;
  initialH = pageY;
  const band = bandElement();
  band?.classList.add('ghost-active');
  if (band) Object.assign(band.style, { left: `${pageX}px`, top: `${pageY}px` });
  const list = (target as Element).parentElement;
  bSelectDimFilter = [list, list?.parentElement].some((element) => element?.id.includes('DataDiv'));
  document.addEventListener('mousemove', openSelector);
  for (const end of ENDS) document.addEventListener(end, selectElements);
}

export function openSelector({ pageX, pageY }: MouseEvent): void {
  const band = bandElement();
  if (!band) return;
  band.style.left = `${Math.min(pageX, initialW)}px`;
  band.style.top = `${Math.min(pageY, initialH)}px`;
  band.style.width = `${Math.abs(pageX - initialW)}px`;
  band.style.height = `${Math.abs(pageY - initialH)}px`;
}

export function selectElements(): void {
  document.removeEventListener('mousemove', openSelector);
  for (const end of ENDS) document.removeEventListener(end, selectElements);
  const band = bandElement();
  if (!band) return;
  const touched = bSelectDimFilter || areaOf(band).width <= 0 ? [] : touchedBy(band);
  bSelectDimFilter = false;
  band.classList.remove('ghost-active');
  Object.assign(band.style, { width: '0px', height: '0px' });
  if (touched.length === 0) return;
  markAround(touched.map(areaOf));
  select(touched);
}

function bandElement(): HTMLElement | null {
  return document.querySelector('.ghost-select');
}

function touchedBy(band: HTMLElement): HTMLElement[] {
  return Array.from(document.querySelectorAll<HTMLElement>('div [multiselect="1"]')).filter((component) => {
    const { width, height } = areaOf(component);
    const isHidden = component.style.visibility === 'hidden' || component.style.display === 'none';
    return width > 0 && height > 0 && !isHidden && doObjectsCollide(band, component) && !isInGroup(component);
  });
}

function select([main, ...others]: readonly HTMLElement[]): void {
  page.oMovingObject?.releaseMovingObject();
  page.oMovingObject = main ? frame(main) : null;
  for (const component of others) page.aMovingObject[selectionKey(component)] = frame(component);
  if (others.length === 0) return;
  setSelMultEfect(true, false);
  showPropertiesOfSeveral();
}

/** A component that its box places is placed by itself from now on, as it may move. */
function frame(component: HTMLElement): MovingObject {
  const { left, top } = getComputedStyle(component);
  if (left === 'auto' && top === 'auto' && component.parentElement) {
    const box = getComputedStyle(component.parentElement);
    Object.assign(component.style, { left: box.left, top: box.top });
  }
  return new MovingObject(component);
}

function markAround(areas: readonly Area[]): void {
  let extent = { maxX: 0, minX: FAR, maxY: 0, minY: FAR };
  for (const area of areas) {
    const { width, height } = area;
    const { maxX, minX, maxY, minY } = extent;
    extent = checkMaxMinPos(area, area, width, height, width, height, maxX, minX, maxY, minY);
  }
  const left = extent.minX - MARKER_MARGIN.x;
  const top = extent.minY - MARKER_MARGIN.y;
  const marker = document.createElement('div');
  marker.id = MARKER;
  marker.className = MARKER;
  marker.setAttribute('x', String(left));
  marker.setAttribute('y', String(top));
  const width = extent.maxX - left + MARKER_MARGIN.x;
  const height = extent.maxY - top + MARKER_MARGIN.y;
  marker.style.cssText = `display:none;left:${left}px;top:${top}px;width:${width}px;height:${height}px`;
  document.body.append(marker);
}

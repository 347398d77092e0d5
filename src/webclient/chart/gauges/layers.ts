/** A gauge lies in three layers: a picture, over it the ring of its alarms, and on top the scale with the needles. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { GetPath } from '../../common/requests/addresses';
import '../../data/stageState/charts';
import { isHalfCircle, type oGauge } from './gauge';

const PICTURE = 'gaugeImg_';
const RING = 'gaugeAlarms_';
const SCALE = 'gaugeScale_';

/** How wide gauges in the cells of tables are. */
export const IN_CELL = '60px';

/** So far the axle of the needles reaches into the lower half there. */
const AXLE = '4px';

/** Pages bring most of these layers; what they leave out is made here, and what they leave in the text is stacked. */
export function addLayers(home: HTMLElement, gauge: oGauge, size = sizeOf(gauge), inset = '0px'): void {
  let above: HTMLElement | undefined;
  for (const layer of isInCell(gauge) ? [SCALE, RING] : [SCALE, RING, PICTURE]) {
    const known = GetElementWithId(layer + gauge.index);
    const element: HTMLElement = known ?? document.createElement(layer === PICTURE ? 'img' : 'div');
    if (!known) {
      element.id = layer + gauge.index;
      element.style.width = size;
      if (above) above.before(element);
      else home.append(element);
    }
    if (isStatic(element)) Object.assign(element.style, { position: 'absolute', left: inset, top: inset });
    above = element;
  }
  if (isStatic(home)) home.style.position = 'relative';
}

function isStatic(element: HTMLElement): boolean {
  return getComputedStyle(element).position === 'static';
}

function sizeOf(gauge: oGauge): string {
  return isInCell(gauge) ? IN_CELL : `${gauge.width}px`;
}

/** "R5_C3", not a number. */
function isInCell({ index }: oGauge): boolean {
  return Number.isNaN(Number(index));
}

/** As wide as the page says in pixels, or as the gauge. A half circle is drawn as a whole one, over half a picture. */
export function sizeLayers(gauge: oGauge, home: HTMLElement): void {
  const layers = [PICTURE, RING, SCALE].flatMap((layer) => GetElementWithId(layer + gauge.index) ?? []);
  const isHalf = isHalfCircle(gauge);
  const height = `${isHalf ? gauge.height / 2 : gauge.height}px`;
  for (const layer of layers) {
    const { style } = layer;
    if (!style.width.endsWith('px')) style.width = `${gauge.width}px`;
    const isPicture = layer instanceof HTMLImageElement;
    style.height = isHalf && !isPicture ? style.width : height;
    if (isPicture) showPicture(layer, gauge.backimage.trim());
  }
  if (!isHalf) return;
  // the empty lower half would take the clicks of what lies below, as of a table's next row
  if (isInCell(gauge)) Object.assign(home.style, { height, overflow: 'clip', overflowClipMargin: AXLE });
  else if (gauge.chartEngine === 1) Object.assign(home.style, { height, overflow: 'hidden' });
  else home.style.height = layers.at(-1)?.style.height ?? height;
}

/** The client has some pictures itself; others are the repository's. */
function showPicture(picture: HTMLImageElement, name: string): void {
  const shown = picture.getAttribute('src') ?? '';
  if (shown.includes(name || 'transparent.gif')) return;
  const isOwn = name === '' || page.sImgVels.includes(name);
  const folder = isOwn ? 'images/templates/gauge/' : `${page.repository}/images/`;
  picture.src = GetPath() + folder + (name || 'transparent.gif');
}

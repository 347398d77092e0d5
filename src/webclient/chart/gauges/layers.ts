/** A gauge lies in three layers: a picture, over it the ring of its alarms, and on top the scale with the needles. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { GetPath } from '../../common/requests/addresses';
import '../../data/stageState/charts';
import { isHalfCircle, type oGauge } from './gauge';

const PICTURE = 'gaugeImg_';
const RING = 'gaugeAlarms_';
const SCALE = 'gaugeScale_';

/** Pages bring the layers of their gauges. Those in cells, without a picture, and those of previews are made here. */
export function addLayers(home: HTMLElement, { index }: oGauge, size: string, hasPicture: boolean): void {
  const layers = hasPicture ? [PICTURE, RING, SCALE] : [RING, SCALE];
  for (const layer of layers.filter((layer) => !GetElementWithId(layer + index))) {
    const element = document.createElement(layer === PICTURE ? 'img' : 'div');
    element.id = layer + index;
    Object.assign(element.style, { position: 'absolute', width: size, height: size });
    if (hasPicture) Object.assign(element.style, { left: '2px', top: '2px' });
    home.append(element);
  }
}

/** They are as high as the gauge. A half circle is drawn as a whole one, over a picture of half the height. */
export function sizeLayers(gauge: oGauge, home: HTMLElement): void {
  const picture = GetElementWithId(PICTURE + gauge.index);
  const charts = [RING, SCALE].flatMap((layer) => GetElementWithId(layer + gauge.index) ?? []);
  const isHalf = isHalfCircle(gauge);
  const height = `${isHalf ? gauge.height / 2 : gauge.height}px`;
  if (picture instanceof HTMLImageElement) {
    picture.style.height = height;
    showPicture(picture, gauge.backimage.trim());
  }
  for (const { style, offsetWidth } of charts) style.height = isHalf ? style.width || `${offsetWidth}px` : height;
  if (!isHalf) return;
  const isInCell = Number.isNaN(Number(gauge.index)); // "R5_C3"
  if (gauge.chartEngine !== 1) home.style.height = isInCell ? height : (charts.at(-1)?.style.height ?? height);
  // the empty lower half would cover what the designer has put below the gauge
  else Object.assign(home.style, { height, overflow: 'hidden' });
}

/** The client has some pictures itself; others are the repository's. */
function showPicture(picture: HTMLImageElement, name: string): void {
  const shown = picture.getAttribute('src') ?? '';
  if (shown.includes(name || 'transparent.gif')) return;
  const isOwn = name === '' || page.sImgVels.includes(name);
  const folder = isOwn ? 'images/templates/gauge/' : `${page.repository}/images/`;
  picture.src = GetPath() + folder + (name || 'transparent.gif');
}

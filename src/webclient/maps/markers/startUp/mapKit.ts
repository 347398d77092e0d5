/** Makes the map of the map kit, with the one button over it. */
import { page } from '../../../../page';
import type { EngineMap, MapEngine } from '../../../../surroundings/mapping/engine';
import { GetElementWithId } from '../../../common/elements';
import '../../../common/texts/table';
import { hideMapTooltip } from '../infoWindows/callout';
import { MarkerMouseOut } from '../placing/hover';
import { radioInfluencia } from '../radius/dialog';
import '../settings/frameSettings';
import '../settings/sharedValues/map';
import '../settings/sharedValues/markers';

const FIRST_ZOOM = 4;

export function createKitMap(engine: MapEngine): EngineMap {
  const element = document.createElement('div');
  Object.assign(element.style, { width: '100%', height: '100%' });
  GetElementWithId('map_canvas')?.append(element);
  const map = engine.createMap(element, {
    center: { lat: page.default_lat, lng: page.default_lng },
    zoom: FIRST_ZOOM,
    showsControls: Boolean(page.bShowMapControls),
  });
  map.on('click', () => {
    hideMapTooltip();
    MarkerMouseOut(page.iCurrentMarkerIdx);
  });
  return map;
}

/** It is there once, and stays empty on maps that don't show what lies near a place. */
export function createToolbar(): void {
  if (page.divToolbar) return;
  const toolbar = document.createElement('div');
  toolbar.id = 'toolbarMap';
  if (page.bRadioEnabled) {
    const title = page.ML.RadioInfluencia;
    const button = document.createElement('input');
    Object.assign(button, { type: 'image', src: 'images/radio_influencia.png', title, alt: title });
    button.addEventListener('click', radioInfluencia);
    toolbar.append(button);
  }
  document.body.append(toolbar);
  page.divToolbar = toolbar;
}

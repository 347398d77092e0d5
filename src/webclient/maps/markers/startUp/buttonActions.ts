/** The buttons over the web map. */
import { page } from '../../../../page';
import type { EngineMap } from '../../../../surroundings/mapping/engine';
import { fnShowChooseColorDlg } from '../../../common/colours/colourWindow';
import { deleteSelectedShape, filterCercas, saveMap } from '../fences/commands';
import { autoLocate, errorAutoLocale } from '../location/autoLocate';
import { bubbleZoom } from '../location/bubbleZoom';
import { drawTestRoutes } from '../location/routes';
import { radioInfluencia } from '../radius/dialog';
import '../settings/sharedValues/geofences';
import '../settings/sharedValues/map';

/** By the commands of the buttons. */
const CLICKS: Readonly<Record<string, () => void>> = {
  delete: () => void deleteSelectedShape(),
  color: () => fnShowChooseColorDlg(page.selectedColor, '', ''),
  save: saveMap,
  filterPolygon: filterCercas,
  drawRoute: drawTestRoutes,
  radioInfluencia: radioInfluencia,
  autoLocate: () =>
    navigator.geolocation.getCurrentPosition(autoLocate, errorAutoLocale, { enableHighAccuracy: false }),
  bubbleZoom_1K: () => bubbleZoom(1),
  bubbleZoom_3K: () => bubbleZoom(3),
  bubbleZoom_5K: () => bubbleZoom(5),
  bubbleZoom_10K: () => bubbleZoom(10),
};

/** @param firstButton a further toolbar leaves out what stands in those before it */
export function placeToolbar(map: EngineMap, firstButton = 0): void {
  const toolbar = document.createElement('div');
  page.googleToolbar = fill(toolbar, firstButton);
  map.addControl(toolbar);
  page.googleToolbarDiv = toolbar;
}

/** Fills an element with all buttons that there are so far. */
export function googleToolbarControl(toolbar: HTMLElement): HTMLElement {
  return fill(toolbar, 0);
}

function fill(toolbar: HTMLElement, firstButton: number): HTMLElement {
  toolbar.className = 'mapToolbar';
  const buttons = document.createElement('div');
  page.buttonsCmds.forEach((command, index) => {
    if (index >= firstButton) buttons.append(buttonFor(command, page.buttonsImgs[index], page.buttonsTitles[index]));
  });
  toolbar.append(buttons);
  return toolbar;
}

function buttonFor(command: string, picture = '', title = ''): HTMLElement {
  const button = document.createElement('input');
  const src = `${page.myRootDir}images/${picture}`;
  Object.assign(button, { type: 'image', id: command, src, title, alt: title });
  button.addEventListener('click', () => CLICKS[command]?.());
  return button;
}

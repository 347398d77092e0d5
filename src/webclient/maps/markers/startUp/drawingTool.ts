/** The button with which people draw a new geofence. */
import { page } from '../../../../page';
import { drawPolygon, type PolygonDrawing } from '../../../../surroundings/mapping/drawing/drawPolygon';
import type { EngineMap, LatLng } from '../../../../surroundings/mapping/engine';
import { call } from '../../../common/attempt';
import '../../../common/texts/table';
import { addGeofence, objFigureData, WITHOUT_COLOUR } from '../fences/geofences';
import '../settings/frameSettings';
import '../settings/sharedValues/geofences';

declare module '../../../../page' {
  interface PageState {
    /** `undefined` where people may not change geofences. */
    drawingManager: DrawingTool | undefined;
  }
}
page.drawingManager ??= undefined;

export class DrawingTool {
  private readonly button = document.createElement('button');
  private drawing: PolygonDrawing | undefined;

  constructor(private readonly map: EngineMap) {
    Object.assign(this.button, { type: 'button', className: 'mapDrawingTool', textContent: page.ML.drawGeofence });
    this.button.addEventListener('click', () => (this.drawing ? this.stop() : this.start()));
    this.isControlVisible = page.bDrawingControl_visible;
    map.addControl(this.button, 'topRight');
    map.on('click', () => {
      if (!this.drawing) call(window, { clearSelection: [] });
    });
  }

  get isControlVisible() {
    return !this.button.hidden;
  }

  set isControlVisible(isVisible) {
    this.button.hidden = !isVisible;
  }

  /** What was drawn of an unfinished one goes. */
  stop(): void {
    this.drawing?.cancel();
    this.end();
  }

  private start(): void {
    call(window, { clearSelection: [] });
    this.button.ariaPressed = 'true';
    this.drawing = drawPolygon(this.map, (path) => {
      this.end();
      this.keep(path);
    });
  }

  private end(): void {
    this.drawing = undefined;
    this.button.ariaPressed = 'false';
  }

  private keep(path: LatLng[]): void {
    const select = () => call(window, { setSelection: [polygon] });
    const style = { fill: WITHOUT_COLOUR, ...page.polyOptions };
    const polygon = this.map.addPolygon(path, style, { onClick: select });
    const [dimension = ''] = page.aCercaDimKey || [];
    addGeofence(objFigureData(page.cercaAnalisisKey || '', dimension, '', ''), polygon);
    select();
  }
}

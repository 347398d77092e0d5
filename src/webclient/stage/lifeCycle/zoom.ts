/** The fixed heads of tables are built for one zoom of the browser; another zoom needs new ones. */
import { call } from '../../common/attempt';

/** Dragging a window's edge or the zoom gives many events; the heads follow once. */
const SETTLING_TIME = 250;

let nLastZoom = 100;
let bZoomStarted = false;

export function followZoom(): void {
  window.addEventListener('resize', () => {
    const zoom = Math.round(devicePixelRatio * 100) || nLastZoom;
    if (zoom === nLastZoom) return;
    nLastZoom = zoom;
    if (bZoomStarted) return;
    bZoomStarted = true;
    setTimeout(() => {
      call(window, { setTableHeaderHeightResize: [] });
      bZoomStarted = false;
    }, SETTLING_TIME);
  });
}

/** The fixed heads of tables are built for one zoom of the browser; another zoom needs new ones. */
import { page } from '../../../page';
import { attempt } from '../../common/attempt';
import { setTableHeaderHeightResize } from '../../table/frozen/zoom';

/** Dragging a window's edge or the zoom gives many events; the heads follow once. */
const SETTLING_TIME = 250;

export function followZoom(): void {
  window.addEventListener('resize', () => {
    const zoom = Math.round(devicePixelRatio * 100) || page.nLastZoom;
    if (zoom === page.nLastZoom) return;
    page.nLastZoom = zoom;
    if (page.bZoomStarted) return;
    page.bZoomStarted = true;
    setTimeout(() => {
      attempt({ setTableHeaderHeightResize });
      page.bZoomStarted = false;
    }, SETTLING_TIME);
  });
}

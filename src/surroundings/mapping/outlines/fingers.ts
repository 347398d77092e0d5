import type { Map as Leaflet } from 'leaflet';

/**
 * One finger scrolls the page that the map stands in, two move the map; a mouse drags it. The style sheet lets the
 * browser have the swipes.
 */
export function leaveSwipesToPage(leaflet: Leaflet): void {
  const follow = ({ pointerType }: PointerEvent) => {
    if (pointerType === 'touch') leaflet.dragging.disable();
    else leaflet.dragging.enable();
  };
  leaflet.getContainer().addEventListener('pointerdown', follow, { capture: true });
}

/** People pull the lower edge of a band to make it higher or lower. What lies on it stays on it. */
import type { Band } from '../bands/band';
import { bandOf } from '../parts';

/** How near to the edge a press may be, in pixels. */
const REACH = 5;

export function pullBandEdges(place: HTMLElement): void {
  place.addEventListener('pointermove', (event) => {
    if (event.target instanceof HTMLElement) event.target.classList.toggle('pulledHere', edgeAt(event) !== null);
  });
  place.addEventListener('pointerdown', (event) => {
    const band = event.button === 0 ? edgeAt(event) : null;
    if (!band) return;
    event.preventDefault(); // nothing is selected besides
    pull(band, event);
  });
}

function edgeAt({ target, clientY }: PointerEvent): Band | null {
  const band = target instanceof Element ? bandOf(target) : null;
  return band && band.divPart.getBoundingClientRect().bottom - clientY <= REACH ? band : null;
}

function pull({ divPart, arrElements }: Band, { pointerId, clientY: from }: PointerEvent): void {
  const least = Math.max(0, ...arrElements.map(({ element }) => element.Rep_top + element.Rep_height));
  const before = Number.parseInt(divPart.style.height, 10);
  const ended = new AbortController();
  const follow = ({ clientY }: PointerEvent) => {
    divPart.style.height = `${Math.max(least, Math.round(before + clientY - from))}px`;
  };
  divPart.setPointerCapture(pointerId);
  divPart.addEventListener('pointermove', follow, { signal: ended.signal });
  divPart.addEventListener('lostpointercapture', () => ended.abort(), { signal: ended.signal });
}

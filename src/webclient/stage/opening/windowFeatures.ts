/** Where new windows of dashboards lie, as the features that open them. */

/** What was clicked; a page has no place of its own on the screen. */
export type Anchor = Element | Window | null | undefined;

const BARE = 'menubar=no,toolbar=no,status=no,resizable=yes,scrollbars=no';
const USUAL_SIZE = { width: 1024, height: 768 };

export function windowBelow(anchor: Anchor, parameters: string): string {
  if (!anchor) return `left=100,top=100,${BARE}${parameters}`;
  if (!('getBoundingClientRect' in anchor)) return BARE + parameters;
  const { left, bottom } = anchor.getBoundingClientRect();
  const top = bottom + screen.availHeight - innerHeight; // the browser's own bars lie above the page
  return `${BARE},left=${left},top=${top}${parameters}`;
}

/** The parameters give the size as "800x600" or as features. Without one the window only lies as if it had the usual. */
export function centredWindow(parameters: string): string {
  const [, shortWidth, shortHeight] = /^(\d+)x(\d+)$/.exec(parameters) ?? [];
  const features = shortWidth ? `,width=${shortWidth},height=${shortHeight}` : parameters;
  const size = (name: 'width' | 'height') =>
    Number(new RegExp(`(?:^|,)${name}=(\\d+)`).exec(features)?.[1] ?? USUAL_SIZE[name]);
  const left = Math.max(0, (innerWidth - size('width')) / 2 + screenX);
  const top = Math.max(0, (innerHeight - size('height')) / 2 + screenY);
  return `${BARE},left=${left},top=${top}${features}`;
}

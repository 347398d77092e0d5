import { Finished, html } from '../server/markup';
import type { ColumnLayout, Dashboard } from './dashboard';

export const COLUMN = 390;
/** Upright tablets and turned phones are about as wide, so that all of it can be read there. */
export const TABLET = 2 * COLUMN;
const MARGIN = 12;
const GAP = 8;

/** On a phone the first and third filters stand at the right; their lists, which are wider, end there too. */
const listsAtTheRight = `:is(#DataDiv1, #LikeDataDiv1, #DataDiv3, #LikeDataDiv3) { left: auto !important; right: ${MARGIN}px; }`;

/** What takes all of a column's width. */
export const whole = { left: MARGIN, width: COLUMN - 2 * MARGIN };

/** The left half of it (0) or the right one (1). */
export function half(place: 0 | 1, top: number) {
  const width = (whole.width - GAP) / 2;
  return { left: MARGIN + place * (width + GAP), top, width };
}

/** Screens narrower than this have room for one column, for two, … */
const WIDTHS = [600, 1000] as const;

/**
 * Puts the columns of a dashboard in their places, also when the device is turned: the margins say how far everything in
 * a column is away from where it would stand in the first one. The client scales what is there to the screen's width.
 */
export function columnsOf({ columnHeights, endsWith = {} }: ColumnLayout): Finished {
  const rules = [0, ...WIDTHS].map((width, index) => {
    const last = Math.min(index, columnHeights.length - 1); // the others stand below it
    const places = columnHeights.map((_, column) => {
      const left = Math.min(column, last) * COLUMN;
      const above = columnHeights.slice(last, column).reduce((sum, height) => sum + height, 0);
      const place = `--column${column}: ${above}px 0 0 ${left}px; --top${column}: 0px;`;
      const follows = column > last && endsWith[column - 1];
      if (!follows) return place;
      return `${place} ${withAnchors(`--column${column}: 0 0 0 ${left}px; --top${column}: anchor(--${follows} bottom);`)}`;
    });
    return `@media (min-width: ${width}px) { :root { --width: ${(last + 1) * COLUMN}; ${places.join(' ')} } }`;
  });
  const narrow = `@media (max-width: ${WIDTHS[0] - 1}px) { ${listsAtTheRight} }`;
  const ends = withAnchors(Object.values(endsWith).map(asHighAsRows).join('\n'));
  return fittedBy([...rules, narrow, ends].join('\n'));
}

/** In older browsers, everything is as high as it was designed. */
function withAnchors(rules: string): string {
  return `@supports (top: anchor(bottom)) { ${rules} }`;
}

/** Others can stand below its end, wherever a filter puts that. */
function asHighAsRows(id: string): string {
  return `#${id} { anchor-name: --${id}; }\n#${id}:not(:empty) { height: auto !important; }`;
}

/** For a dashboard whose components have two places each. */
export function phonePlaces({ width, followsTable }: Dashboard): Finished {
  const [table] = /TD\d+/.exec(followsTable ?? '') ?? [];
  const top = `anchor(--DTD1 bottom) + ${GAP}px`;
  const follower = `#${followsTable}_Restore { top: calc(${top}) !important; }
#${followsTable} { top: calc(${top} + var(--above${table}, 0px)) !important; }`;
  const below = followsTable ? withAnchors(`${asHighAsRows('DTD1')}\n${follower}`) : '';
  const filters = `#DIM1 { max-width: ${half(0, 0).width - 2}px; }
#DIM2 { width: ${whole.width - 2}px !important; }
${listsAtTheRight}`;
  const narrow = `@media (max-width: ${WIDTHS[0] - 1}px) { :root { --phone: 1; --width: ${COLUMN}; } ${filters} ${below} }`;
  const turned = `@media (${WIDTHS[0]}px <= width < ${WIDTHS[1]}px) { :root { --tablet: 1; --width: ${TABLET}; } }`;
  return fittedBy(`:root { --width: ${width}; }\n${turned}\n${narrow}`);
}

/** The client scales a dashboard by the width that the page names. */
function fittedBy(rules: string): Finished {
  return html`
<style>${new Finished(rules)}</style>
<script>
function nameWidth() {
  const width = getComputedStyle(document.documentElement).getPropertyValue("--width");
  document.getElementById("stage_size").style.left = width.trim() + "px";
  if (document.readyState !== "complete") return;
  setTableHeaderHeightResize();
  fitStageToDeviceScreen();
}
nameWidth();
onresize = nameWidth;
</script>`;
}

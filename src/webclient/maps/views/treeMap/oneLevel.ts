/** A tree map of the innermost members only. Those of one group lie together, and a click enlarges their group. */
import { page } from '../../../../page';
import { executeDrillDown } from '../../../common/actions/drillDown';
import type { Colour } from '../../../common/colours/conversions';
import type { MapViewItem } from '../data/items';
import { readableOn } from '../everyView/brightness';
import { gradually, paceOf } from '../everyView/gradually';
import { addIcon } from '../everyView/icon';
import { setLabelFont } from '../everyView/settings';
import { startView } from '../everyView/start';
import { ownName } from '../everyView/texts';
import { showTitles } from '../everyView/tooltip';
import { type Box, boxesOf, type ColourRange, colouring, placeBoxes, type Spot, spotsWhile } from './boxes';

const ZOOM_TIME = 750;
/** Of the height of a line, what its letters take. */
const LEAST_SHARE = 0.7;

export function makeTreeMap1Level(
  containerId: string,
  width: number,
  height: number,
  tree: MapViewItem | null,
  background: Colour,
  ...range: ColourRange
): void {
  const drawing = startView(containerId, width, height, background, Boolean(tree?.children?.length));
  if (!drawing || !tree) return;
  const root = boxesOf(tree, 'val');
  // The layout is made once. Zooming changes only the scales that turn it into places on screen.
  placeBoxes(root, width, height);
  let shown = root;

  drawing.attr('class', 'TreeMap_text');
  const field = drawing.append('g').attr('transform', 'translate(0.5,0.5)');
  // Groups get no element of their own; they serve as targets that `zoomTo` enlarges.
  const cells = field.selectAll<SVGGElement, Box>('g').data(root.leaves()).join('g').attr('class', 'cell');
  const colourOf = colouring(...range);
  cells.append('rect').attr('class', 'TreeMap_rect').style('fill', colourOf);
  const labels = cells.append('text').attr('dy', '0.35em').attr('text-anchor', 'middle');
  setLabelFont(labels, containerId).text(({ data }) => ownName(data));
  // Comes after `setLabelFont`, which sets a fill too and would otherwise replace this one.
  labels.style('fill', (box) => readableOn(colourOf(box), page.fontD3[containerId]?.fc ?? ''));
  // Measured once, after the font is set, because zooming changes the boxes and not the size of
  // the text. Labels and cells stand in the same order, so an index matches each size to its box.
  const labelSizes = new Map(labels.nodes().map((label, at) => [cells.data()[at], label.getBBox()]));
  place(cells);

  const back = addIcon(drawing.node() as SVGSVGElement, 'pageprevious.gif', (event) => {
    zoomTo(root, event);
    // `zoomTo` makes the icon visible each time, so hiding it has to come after.
    back.style('visibility', 'hidden');
  }).style('visibility', 'hidden');
  showTitles(back.datum({ title: 'Go back to root' }));
  showTitles(cells);
  cells.on('click', (event: MouseEvent, { parent, data }) => {
    // The first click on a member of another group only enlarges that group; a click while the
    // group fills the view runs the action. Where members lie directly below the root, the first
    // click does so already.
    if (shown === parent && data.eas) executeDrillDown(data.eas, event);
    zoomTo(parent ?? root, event);
  });

  function zoomTo(box: Box, event: MouseEvent): void {
    event.stopPropagation();
    // Set before `place`, which takes its scales from `shown`. Boxes outside that group then land
    // beyond the edges of the view.
    shown = box;
    place(gradually(cells, ZOOM_TIME * paceOf(event)));
    back.style('visibility', 'visible');
  }

  function place(moving: typeof cells): void {
    const spotOf = spotsWhile(shown, width, height);
    // Leaves one pixel between neighbours: 40 becomes 39, and anything below 1 becomes 0, so no
    // length is negative.
    const withoutGap = (length: number) => (length < 1 ? 0 : length - 1);
    moving.attr('transform', (box) => `translate(${spotOf(box).x},${spotOf(box).y})`);
    const boxes = moving.select('rect');
    boxes.attr('width', (box) => withoutGap(spotOf(box).width)).attr('height', (box) => withoutGap(spotOf(box).height));
    const names = moving.select('text');
    names.attr('x', (box) => spotOf(box).width / 2).attr('y', (box) => spotOf(box).height / 2);
    // The name must be narrower than its box, but may be somewhat higher: one 20 high needs a box
    // of 14.
    const hasRoom = ({ width, height }: Spot, name: DOMRect) =>
      width > name.width && height >= name.height * LEAST_SHARE;
    names.style('opacity', (box) => (hasRoom(spotOf(box), labelSizes.get(box) ?? new DOMRect()) ? 1 : 0));
  }
}

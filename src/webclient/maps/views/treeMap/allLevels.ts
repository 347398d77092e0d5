/** A tree map of all levels at once: a member with others below it has a header, and a click on that enlarges it. */
import { executeDrillDown } from '../../../common/actions/drillDown';
import type { Colour } from '../../../common/colours/conversions';
import { isForFinger } from '../../../common/device/fingerSize';
import type { MapViewItem } from '../data/items';
import { brightnessOf } from '../everyView/brightness';
import { gradually } from '../everyView/gradually';
import { startView } from '../everyView/start';
import { ownName } from '../everyView/texts';
import { showTitles } from '../everyView/tooltip';
import { type Box, boxesOf, type ColourRange, colouring, placeBoxes, spotsWhile } from './boxes';

/**
 * Keeps the sides of boxes without a value just above zero.
 */
const SMALLEST = 0.01;
/** Fills that are brighter have black labels. */
const BRIGHT = 150;

export function makeTreeMapNLevels(
  containerId: string,
  width: number,
  height: number,
  tree: MapViewItem | null,
  background: Colour,
  duration: number,
  headerHeight: number,
  headerColour: string,
  ...range: ColourRange
): void {
  const drawing = startView(containerId, width, height, background, Boolean(tree?.children?.length));
  if (!drawing || !tree) return;
  const colourOf = colouring(...range);
  const root = boxesOf(tree, 'val');
  // `place` reads the height of `shown` to work out the header band, so the boxes need a first
  // layout before it runs. Later layouts keep the arrangement found here.
  placeBoxes(root, width, height);
  let shown = root;

  drawing.attr('class', 'TreeMap_headerText');
  // Descendants come level by level, the root first, so boxes further in are drawn over those that
  // contain them.
  const cells = drawing.selectAll<SVGGElement, Box>('g').data(root.descendants()).join('g');
  cells.attr('class', ({ children }) => `cell ${children ? 'parent' : 'child'}`);
  cells
    .append('rect')
    .attr('class', 'treeMapBox')
    .style('fill', (box) => (box.children ? headerColour : colourOf(box)));
  const labels = cells.append('foreignObject').append('xhtml:div').attr('class', 'treeMapLabel');
  labels.text(({ data }) => ownName(data));
  showTitles(cells);

  const headers = cells.filter('.parent');
  headers.on('click', (event: MouseEvent, box) => {
    event.stopPropagation();
    // Zooms in on another header only while the first, largest child of the enlarged box has
    // children itself. Otherwise, or on the header of the enlarged box, it goes to the parent of
    // the clicked box. The root has none, so nothing happens there.
    const target = box !== shown && shown.children?.[0]?.children ? box : box.parent;
    if (target) zoom(target);
  });
  const leaves = cells.filter('.child');
  leaves.on('click', (event: MouseEvent, { data }) => {
    if (data.eas) executeDrillDown(data.eas, event);
  });
  // Its shadow falls on the others. A press would lose its title by the move.
  if (!isForFinger)
    leaves.on('mouseover', function () {
      // Being last among its siblings puts the box on top. One that is last already is not moved
      // again as the pointer crosses its parts.
      if (this.nextSibling) this.parentNode?.append(this);
    });
  const leafLabels = leaves.select<HTMLElement>('.treeMapLabel');
  const isBright = (box: Box) => brightnessOf(colourOf(box)) > BRIGHT;
  leafLabels.style('color', (box) => (isBright(box) ? '#000000' : '#ffffff'));
  // `null` removes the inline style, which leaves the shadow to the style sheet.
  leafLabels.style('text-shadow', (box) => (isBright(box) ? 'none' : null));
  place(cells);
  showNames();

  /** The member fills the view. */
  function zoom(box: Box): void {
    // Names stay hidden during the movement; `showNames` brings back those that belong to the new
    // `shown`.
    leafLabels.style('visibility', 'hidden');
    shown = box;
    const moving = gradually(cells, duration);
    place(moving);
    moving.end().then(showNames, () => {}); // unless another zoom has taken over
  }

  // Takes the plain selection to set places at once, or a transition to move there.
  function place(moving: typeof cells): void {
    // The band is measured before enlarging: with a header of 20, a view 400 high and a box 100
    // high it is 5, which grows to about 20 on screen. This changes the coordinates of the boxes,
    // so the scales below must be made afterwards.
    placeBoxes(root, width, height, (headerHeight * (shown.y1 - shown.y0)) / height);
    const spotOf = spotsWhile(shown, width, height);
    moving.attr('transform', (box) => `translate(${spotOf(box).x},${spotOf(box).y})`);
    for (const part of ['rect', 'foreignObject']) {
      const parts = moving.select(part);
      parts.attr('width', (box) => Math.max(SMALLEST, spotOf(box).width));
      // A parent is drawn as its header only; its children fill the rest.
      parts.attr('height', (box) => (box.children ? headerHeight : Math.max(SMALLEST, spotOf(box).height)));
    }
  }

  /** Boxes further down are too small for names. */
  function showNames(): void {
    // While the enlarged box holds only groups, no leaf has its name shown.
    leafLabels.style('visibility', ({ parent }) => (parent === shown ? 'visible' : 'hidden'));
  }
}

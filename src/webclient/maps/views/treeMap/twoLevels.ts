/** A tree map of the members below one, and inside them of those below these. The bar above leads back up. */
import type { Selection } from 'd3-selection';
import { page } from '../../../../page';
import { executeDrillDown } from '../../../common/actions/drillDown';
import type { Colour } from '../../../common/colours/conversions';
import { isForFinger } from '../../../common/device/fingerSize';
import type { MapViewItem } from '../data/items';
import { readableOn } from '../everyView/brightness';
import { gradually } from '../everyView/gradually';
import { setLabelFont } from '../everyView/settings';
import { shorten } from '../everyView/shorten';
import { startView } from '../everyView/start';
import { escapeHtml, ownName } from '../everyView/texts';
import { hideTooltip, mousemove, mouseover, showTitles } from '../everyView/tooltip';
import { type Box, boxesOf, type ColourRange, colouring, placeBoxes, spotsWhile } from './boxes';

const ZOOM_TIME = 750;
const LABEL_GAP = 6;

/** The drawing of what lies below one member. */
type Level = Selection<SVGGElement, Box, null, undefined>;

export function makeTreeMap2Levels(
  containerId: string,
  width: number,
  height: number,
  tree: MapViewItem | null,
  background: Colour,
  _duration: number,
  headerHeight: number,
  _headerColour: string,
  ...range: ColourRange
): void {
  const drawing = startView(containerId, width, height, background, Boolean(tree?.children?.length));
  if (!drawing || !tree) return;
  const root = boxesOf(tree, 'value');
  placeBoxes(root, width, height - headerHeight);
  const colourOf = colouring(...range);

  const field = drawing.append('g').attr('class', 'treeMapLevels').attr('transform', `translate(0,${headerHeight})`);
  const bar = drawing.append('g').attr('class', 'treeMapBar');
  bar.append('title').text('Up one Level');
  bar.append('rect').attr('width', width).attr('height', headerHeight);
  const path = bar.append('text').attr('x', 6).attr('y', 2).attr('dy', '0.75em');
  setLabelFont(path, containerId);
  bar.on('mouseover', setTooltip).on('mousemove', (event: MouseEvent) => mousemove({}, event));
  bar.on('mouseout', hideTooltip);

  let current = root;
  let shown = display(root);
  let isMoving = false;
  place(shown, root);

  /** Draws what lies below a member, still without its place. */
  function display(box: Box): Level {
    current = box;
    bar.on('click', () => zoomTo(box.parent));
    path.text(namesTo(box).join('->'));
    const level = field.append('g').datum(box);
    const members = level
      .selectAll<SVGGElement, Box>('g')
      .data(box.children ?? [])
      .join('g');
    members.attr('class', ({ children }) => (children ? 'treeMapGroup' : null));
    showTitles(members);
    members.on('click', (event: MouseEvent, member) => {
      if (member.children) zoomTo(member);
      else if (member.data.eas) executeDrillDown(member.data.eas, event);
    });
    const boxes = members.selectAll<SVGRectElement, Box>('rect').data((member) => member.children ?? [member]);
    boxes.join('rect').attr('class', 'treeMapMember').style('fill', colourOf);
    members.append('rect').attr('class', 'treeMapOutline');
    const labels = members.append('text').attr('dy', '0.75em');
    setLabelFont(labels, containerId).text(({ data }) => ownName(data));
    // Names begin on the largest box of their group.
    labels.style('fill', (member) => {
      return readableOn(colourOf(member.children?.[0] ?? member), page.fontD3[containerId]?.fc ?? '');
    });
    const spotOf = spotsWhile(box, width, height - headerHeight);
    labels.each(function (member) {
      const { width: room, height: high } = spotOf(member);
      if (high > 0) shorten(this, room - 2 * LABEL_GAP);
      else this.textContent = '';
    });
    if (!isForFinger) setTooltip(); // a finger doesn't stay on the bar
    return level;
  }

  function place(level: Level, whole: Box): void {
    const spotOf = spotsWhile(whole, width, height - headerHeight);
    const boxes = level.selectAll<SVGRectElement, Box>('rect');
    boxes.attr('x', (box) => spotOf(box).x).attr('y', (box) => spotOf(box).y);
    boxes.attr('width', (box) => spotOf(box).width).attr('height', (box) => spotOf(box).height);
    const labels = level.selectAll<SVGTextElement, Box>('text');
    labels.attr('x', (box) => spotOf(box).x + LABEL_GAP).attr('y', (box) => spotOf(box).y + LABEL_GAP);
  }

  function zoomTo(box: Box | null): void {
    hideTooltip();
    if (isMoving || !box) return;
    isMoving = true;
    const before = current;
    const old = shown;
    const next = display(box);
    place(next, before);
    if (box.depth < before.depth) next.lower(); // what lies deeper covers what is around it
    next.selectAll('text').style('opacity', 0);
    const moving = { old: gradually(old, ZOOM_TIME), next: gradually(next, ZOOM_TIME) };
    place(moving.old, box);
    place(moving.next, box);
    moving.old.selectAll('text').style('opacity', 0);
    moving.next.selectAll('text').style('opacity', 1);
    shown = next;
    field.classed('treeMapMoves', true);
    moving.next.end().then(() => {
      old.remove();
      field.classed('treeMapMoves', false);
      isMoving = false;
    });
  }

  /** Says where the bar leads to. */
  function setTooltip(): void {
    hideTooltip();
    page.bubbleTooltip.textContent = '';
    if (current.parent) mouseover({ title: `Up to ${escapeHtml(ownName(current.parent.data))}` });
  }
}

/** From the root down to this member. */
function namesTo(box: Box): string[] {
  return box
    .ancestors()
    .reverse()
    .map(({ data }) => ownName(data));
}

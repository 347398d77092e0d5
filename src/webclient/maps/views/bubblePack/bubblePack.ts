/** Members as bubbles, packed as tightly as they go. */
import { extent } from 'd3-array';
import { type HierarchyCircularNode, hierarchy, pack } from 'd3-hierarchy';
import { page } from '../../../../page';
import { executeDrillDown } from '../../../common/actions/drillDown';
import type { Colour } from '../../../common/colours/conversions';
import type { MapViewItem } from '../data/items';
import { roomFor, showClearFilter } from '../everyView/clearFilter';
import { call_ExecuteClickOnGoogleMap } from '../everyView/clicks';
import { generateGradiant } from '../everyView/colours';
import { type Extent, fillingOf } from '../everyView/filling';
import { setLabelFont } from '../everyView/settings';
import { startView } from '../everyView/start';
import { decodeEntities, unescapeHtml } from '../everyView/texts';
import { titleMarkup } from '../everyView/tooltip';

const PADDING = 1.5;
/** A bubble shows one letter more for each of these pixels that its radius has. */
const PIXELS_PER_LETTER = 3;

/** Members may stand in groups, and these in others. */
export type Members = MapViewItem | readonly Members[];

export function BubblePack(
  containerId: string,
  width: number,
  height: number,
  data: Members | null,
  background: Colour,
  clearFilter: string,
): void {
  const items = membersOf(data ?? []).map((item, i) => ({ ...item, i }));
  const drawing = startView(containerId, width, height, background, items.some(hasSize));
  if (!drawing) return;
  drawing.attr('class', 'bubble');
  const all = hierarchy<MapViewItem>({ i: -1, title: '', children: items });
  all.sum((item) => (hasSize(item) ? Number(item.val) : 0));
  const bubbles = pack<MapViewItem>().size([width, height]).padding(PADDING)(all).leaves();
  fill(roomFor(width, height, clearFilter), bubbles);

  const gradients = drawing.append('defs').node() as SVGDefsElement;
  for (const { i, color } of items) generateGradiant(color ?? '', i, `${containerId}_grad`, gradients);
  const shapes = drawing.selectAll('.node').data(bubbles).join('g').attr('class', 'node');
  shapes.attr('transform', ({ x, y }) => `translate(${x},${y})`);
  shapes
    .append('title')
    .text(({ data }) => (page.bWD_Mode ? '' : unescapeHtml(titleMarkup(data.title)).replaceAll('\n', '\r')));
  const circles = shapes.append('circle').attr('r', ({ r }) => r);
  circles.style('fill', ({ data }) => `url(#${containerId}_grad${data.i})`);
  const labels = shapes.append('text').attr('text-anchor', 'middle').attr('dy', '.3em');
  setLabelFont(labels, containerId);
  labels.text(({ data: { desc = '' }, r }) => decodeEntities(String(desc).slice(0, Math.floor(r / PIXELS_PER_LETTER))));
  shapes.on('click', (event: MouseEvent, { data }) => {
    if (data.eas !== undefined) executeDrillDown(data.eas, event);
    else call_ExecuteClickOnGoogleMap(containerId.replace('_paint', ''), data);
  });
  showClearFilter(drawing.node() as SVGSVGElement, clearFilter);
}

/** The layout packs them into a circle, which seldom takes the whole view. */
function fill(room: Extent, bubbles: readonly HierarchyCircularNode<MapViewItem>[]): void {
  const [left = 0, right = 0] = extent(bubbles.flatMap(({ x, r }) => [x - r, x + r]));
  const [top = 0, bottom = 0] = extent(bubbles.flatMap(({ y, r }) => [y - r, y + r]));
  const { scale, x, y } = fillingOf(room, { x: left, y: top, width: right - left, height: bottom - top });
  for (const bubble of bubbles)
    Object.assign(bubble, { x: x + bubble.x * scale, y: y + bubble.y * scale, r: bubble.r * scale });
}

function membersOf(members: Members): MapViewItem[] {
  if (isList(members)) return members.flatMap(membersOf);
  return members.children ? members.children.flatMap(membersOf) : [members];
}

function isList(members: Members): members is readonly Members[] {
  return Array.isArray(members);
}

function hasSize({ val }: MapViewItem): boolean {
  return Number(val) > 0;
}

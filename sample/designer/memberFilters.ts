/** Filters of members on designed dashboards. They may offer only some of them, and have further dimensions below. */
import { type Dimension, dimensionWith, memberTerm, region } from '../business/cube';
import { dimensionFilter } from '../dashboards/components/dimensionFilter';
import { memberTable } from '../dashboards/components/memberLists';
import type { Box, Component } from '../dashboards/dashboard';
import { html } from '../server/markup';
import { numberOf } from './componentIds';
import type { DesignedBox } from './design';
import { AS_TABLE, formOf, heightOfForm, plain } from './filterForms';
import { chosenIn } from './menuChoices';

export interface FurtherDimensions {
  keys: readonly number[];
  /** Each offers only what goes with the choices above it. */
  isHierarchy: boolean;
}

type Filter = Pick<DesignedBox, 'dimension' | 'offered' | 'further'>;

/** From one filter to the next one below it, in pixels. */
const STEP = 38;
/** What a table of members needs. */
const LIST_WIDTH = 220;

/** Its own one first, with the members that it offers. */
export function dimensionsOfFilter({ dimension, offered, further }: Filter): [Dimension, ...Dimension[]] {
  const own = dimensionWith(dimension ?? 0) ?? region;
  const members = own.members.filter(({ key }) => !offered || offered.includes(String(key)));
  return [{ ...own, members }, ...(further?.keys ?? []).flatMap((key) => dimensionWith(key) ?? [])];
}

/** Tables stand beside each other, all others below. */
export function designedMemberFilters(component: DesignedBox, place: Box): Component[] {
  const [form] = formOf(component);
  const dimensions = dimensionsOfFilter(component);
  const numbers = dimensions.map((_, at) => numberOf(component) + 100 * at);
  const width = place.width / dimensions.length;
  return dimensions.map((dimension, at) => {
    const number = numbers[at] ?? 0;
    if (form === AS_TABLE)
      return memberTable(number, dimension, { ...place, left: place.left + at * width, width: width - (at && 8) });
    const filter = dimensionFilter({
      ...place,
      top: place.top + at * STEP,
      height: place.height - (dimensions.length - 1) * STEP,
      number,
      dimension,
      ...(component.further?.isHierarchy && { narrows: numbers.slice(at + 1), narrowedBy: dimensions.slice(0, at) }),
      ...(at === 0 && component.offered && { offered: dimension.members.map(({ key }) => memberTerm(dimension, key)) }),
      canSearch: chosenIn(component, 'ABSearch') === 1,
      offersAll: chosenIn(component, 'One') === 1,
    });
    return { ...filter, markup: (view) => plain(form, html`${filter.markup(view)}`) };
  });
}

/** After another form or number of its dimensions. */
export function fitFilter(filter: DesignedBox): void {
  const [form = ''] = formOf(filter);
  const further = filter.further?.keys.length ?? 0;
  filter.height = heightOfForm(form) + (form === AS_TABLE ? 0 : STEP * further);
  if (form === AS_TABLE) filter.width = Math.max(filter.width, LIST_WIDTH * (further + 1));
}

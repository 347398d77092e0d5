/** What one person sees of a dashboard: language, period and filters, read from the stage form that the client posts. */
import { type Dimension, memberTerm, sales } from '../business/cube';
import { dimensionsIn, plainFilter } from '../business/filter';
import type { Person } from '../business/people';
import {
  MONTHLY,
  nearestWithData,
  type Period,
  periodAt,
  periodNumber,
  spanning,
  startOf,
  today,
} from '../business/periods';
import { type Language, languageOf, translated } from '../server/language';
import type { PageRequest } from '../server/request';
import { visitorOf } from '../server/visitor';
import type { Dashboard } from './dashboard';
import { readLink } from './link';

/** What is chosen in a dimension. */
export interface Choice {
  dimension: Dimension;
  /** The filter text; empty when everything is chosen. */
  filter: string;
  description: string;
}

/** What is chosen on a dashboard. */
export interface Chosen {
  period: Period;
  /** The first day of the period, by which the client knows it. */
  date: string;
  /** One for every dimension of the cube. */
  choices: readonly Choice[];
  /** All choices in one filter text, and the keys of the dimensions in it. */
  filter: string;
  levels: string;
}

export interface View extends Chosen {
  /** What changes all numbers of a component, by key, and what they are divided by. */
  operand?: number | undefined;
  divisor?: number | undefined;
  dashboard: Dashboard;
  person: Person;
  language: Language;
  form: URLSearchParams;
}

export function viewOf(dashboard: Dashboard, request: PageRequest, language = languageOf(request)): View {
  const chosen = chosenOn(request.form, language, dashboard);
  return { dashboard, person: visitorOf(request), language, form: request.form, ...chosen };
}

type AtFirst = Pick<Dashboard, 'periodKey' | 'filtersAtFirst' | 'showsRange' | 'showsMonths'>;

/** The form is that of a dashboard. */
export function chosenOn(
  form: URLSearchParams,
  language: Language,
  { periodKey = MONTHLY, filtersAtFirst = {}, showsRange = false, showsMonths = false }: AtFirst = {},
): Chosen {
  const link = readLink(form.get('FILTERS') ?? '');
  const posted = periodAt(Number(form.get('paramDate_1_PK') ?? periodKey), form.get('paramDate_1') ?? today);
  const asked = link.period ?? posted;
  const isTooLong = showsMonths && asked.key !== MONTHLY; // another dashboard may have shown a year
  const start = nearestWithData(isTooLong ? periodNumber(MONTHLY, asked.to) : asked);
  const end = showsRange && form.get('paramDateR_1');
  const period = end ? spanning(start, nearestWithData(periodAt(start.key, end))) : start;
  const inLists = choicesInLists(form);
  const choices = sales.dimensions.map((dimension) => {
    const filter =
      link.filters.get(dimension.key) ??
      inLists.get(dimension.key) ??
      plainFilter(form.get(inputOf(dimension)) ?? filtersAtFirst[dimension.key] ?? '');
    return { dimension, filter, description: describe(filter, dimension, language) };
  });
  const chosen = choices.filter(({ filter }) => filter);
  return {
    period,
    date: startOf(period),
    choices,
    filter: chosen.map(({ filter }) => filter).join(' AND '),
    levels: chosen.map(({ dimension }) => dimension.key).join(),
  };
}

/** What is ticked in lists over several dimensions, whose field names them all: "paramDim_3_1,2". */
function choicesInLists(form: URLSearchParams): Map<number, string> {
  const filters = new Map<number, string>();
  for (const [name, value] of form) {
    const [, dimensions = ''] = /^paramDim_\d+_(\d+(?:,\d+)+)$/.exec(name) ?? [];
    const terms = value.split('_XWSep_').map(plainFilter);
    for (const [place, key] of dimensions.split(',').entries())
      if (terms[place]) filters.set(Number(key), terms[place]);
  }
  return filters;
}

/** Shows only what is left by this filter, too. */
export function filteredBy(view: View, filter = ''): View {
  if (!filter) return view;
  return {
    ...view,
    filter: [view.filter, filter].filter(Boolean).join(' AND '),
    levels: [view.levels, ...dimensionsIn(filter)].filter(Boolean).join(),
  };
}

export function choiceIn({ choices, language }: View, dimension: Dimension): Choice {
  const nothing = { dimension, filter: '', description: describe('', dimension, language) };
  return choices.find((choice) => choice.dimension.key === dimension.key) ?? nothing;
}

/** Name of the form's input that holds the filter of a dimension. */
export function inputOf({ key }: Dimension): string {
  return `paramDim_${sales.key}_${key}`;
}

/** How a choice travels in the stage form. */
export function inputsFor({ dimension, filter, description }: Choice): Record<string, string> {
  return { [inputOf(dimension)]: filter || 'XWSREMOVE', [`Desc${inputOf(dimension)}`]: description };
}

/** "Green tea, Cocoa" or "Except Cocoa" by the members in a filter text, or "All - Product" without one. */
export function describe(filter: string, dimension: Dimension, language: Language): string {
  const chosen = dimension.members.filter(({ key }) => filter.includes(memberTerm(dimension, key)));
  if (chosen.length === 0) return `${language.texts[333]} - ${translated(dimension.name, language)}`;
  const names = chosen.map(({ name }) => name).join(', ');
  return filter.startsWith('[EXCEPT]') ? `${language.texts[686]} ${names}` : names;
}

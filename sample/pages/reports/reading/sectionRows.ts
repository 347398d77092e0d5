/** What a section tells of the business: its rows in their groups, and the values of its elements. */
import type { Value } from '../../../../src/webclient/common/values/expressions';
import { NFV_Customized } from '../../../../src/webclient/table/model/codes';
import { type Dimension, dimensionWith } from '../../../business/cube';
import { plainFilter } from '../../../business/filter';
import type { Period } from '../../../business/periods';
import { ask } from '../../../business/query';
import type { Band } from './bands';
import { dimensionOf, type ReportElement } from './elements';
import { type Asked, figuresOf } from './figures';
import { type Group, grouped } from './groups';
import { elementPeriod, sectionPeriod } from './period';
import { orderOf } from './rowOrder';
import type { SectionBands } from './sectionBands';
import { shownRows } from './shownRows';
import { memberIn, type Source, type ValueAt, valuesIn } from './values';

/**
 * Asks for the rows of a section, leaves out those not shown, sorts and groups them, and provides
 * the function that values its elements. `rowsOf` does this in passes, since hiding and sorting
 * both need values: first over all rows, then over the shown ones, and at last over the ordered
 * groups. Only the last `valueAt` is returned, together with the groups it was made for. At the
 * end the values of the section's variables are written into the map that the caller passed in.
 */
export interface SectionRows {
  readonly source: Source;
  readonly whole: Group;
  readonly valueAt: ValueAt;
  readonly pivots: readonly Dimension[];
  /** What holds for all of its elements. */
  readonly asked: Asked;
}

/** `variables` are those of the report. The section adds its own for what comes later. */
export function rowsOf(section: SectionBands, period: Period, variables: Map<string, Value>): SectionRows {
  const { settings, header, body, footer, groupBreaks } = section;
  const asked = { filter: plainFilter(settings.filter), period: sectionPeriod(settings, period) };
  const grouping = groupBreaks.map(({ dimension }) => dimension);
  // The grouping dimensions must come first, because `grouped` is told only how many leading ones
  // make the groups. The set keeps the first occurrence: grouped by region with columns for region
  // and product, the result is region, product.
  const dimensions = [...new Set([...grouping, ...body.elements.flatMap((element) => dimensionOf(element) ?? [])])];
  // Keys that match no dimension are left out.
  const pivots = settings.sPivots.split(',').flatMap((key) => dimensionWith(Number(key)) ?? []);
  const everywhere: Source = {
    dimensions,
    figures: figuresOf(dimensions, pivots),
    // Empty filters are dropped before joining, so the separator stands only between two real
    // ones. The period falls back to that of the section, which `bUseFF` may have narrowed.
    asked: (element) => ({
      filter: [asked.filter, plainFilter(element.Rep_filter)].filter(Boolean).join('_XWSep_'),
      period: elementPeriod(element, asked.period),
    }),
    body: body.elements,
    variables: variablesOf(section),
    others: variables,
  };

  const depth = groupBreaks.length;
  const all = ask({ dimensions, filter: asked.filter, periods: [asked.period] }).map(({ members }) => members);
  // Whether a row is shown can depend on values, so these are computed over all rows, before any
  // is left out.
  const shown = shownRows(all, everywhere, valuesIn(everywhere, grouped(all, depth)));
  // With such a rule the figures are made again with the shown rows. Otherwise those made without
  // regard to them are kept, and hiding a row does not change a total.
  const figures = rulesTotals(body) ? figuresOf(dimensions, pivots, shown) : everywhere.figures;
  const source = { ...everywhere, figures };
  const sortable = {
    dimensions,
    rows: [...body.elements, ...header.elements, ...footer.elements],
    groups: groupBreaks.map(({ id, before, after }) => [id, [...before.elements, ...after.elements]] as const),
  };
  // Sorting needs values too, so the rows are first grouped without an order just to compute them.
  // They are then grouped again with the order, and `valueAt` must be made from that final
  // grouping.
  const order = orderOf(settings, sortable, valuesIn(source, grouped(shown, depth)));
  const whole = grouped(shown, depth, order);
  const valueAt = valuesIn(source, whole);

  // Each variable takes its value for the whole section: the name of a member, or else the
  // element's value, or else 0. A name already set by an earlier section is overwritten.
  for (const [name, [element]] of source.variables) {
    variables.set(name, memberIn(dimensions, element, whole)?.name ?? valueAt(element, whole) ?? 0);
  }
  // Body dimensions are also available under the id of the section and of the element, such as
  // `section.Element1`, without being marked as variables.
  for (const element of body.elements.filter(dimensionOf)) {
    variables.set(`${settings.id}.${element.Rep_id}`, memberIn(dimensions, element, whole)?.name ?? '');
  }
  return { source, whole, valueAt, pivots, asked };
}

/** People say of a rule of their own whether totals follow it. */
function rulesTotals({ elements }: Band): boolean {
  return elements.some(
    (element) => element.Rep_nVisibility === NFV_Customized && element.Rep_PersonalizedFilterInQuery,
  );
}

function variablesOf({ header, body, footer, groupBreaks }: SectionBands): Source['variables'] {
  // The level says how deep a band stands: 0 for header and footer, 1 for the outermost group
  // break, 2 for the next.
  const inBand = ({ elements }: Band, level: number) =>
    elements
      .filter(({ Rep_bAsVariable }) => Rep_bAsVariable)
      .map((element): [string, readonly [ReportElement, number]] => [element.Rep_name, [element, level]]);
  const inGroups = groupBreaks.flatMap(({ before, after }, level) =>
    [before, after].flatMap((band) => inBand(band, level + 1)),
  );
  // The body counts as deeper than any group. Where a name occurs twice the later entry wins, so
  // the body goes before the groups, and the groups before footer and header.
  return new Map([...inBand(header, 0), ...inBand(footer, 0), ...inGroups, ...inBand(body, Number.POSITIVE_INFINITY)]);
}

/** A section as people read it: its header, a band for each row in its groups, and its footer. */
import { ELEMENT_TYPES } from '../../../../src/surroundings/reportLayout/definition/elements';
import type { StoredSection } from '../../../../src/surroundings/reportLayout/definition/report';
import { NEW_SECTION } from '../../../../src/surroundings/reportLayout/definition/sections';
import { readKnown } from '../../../../src/surroundings/reportLayout/definition/settings';
import type { Value } from '../../../../src/webclient/common/expressions';
import { dimensionWith } from '../../../business/cube';
import { plainFilter } from '../../../business/filter';
import type { Period } from '../../../business/periods';
import { ask } from '../../../business/query';
import type { Language } from '../../../server/language';
import { type Finished, html } from '../../../server/markup';
import { type Band, bandWriter, readBandToShow } from './bands';
import type { Reader } from './contents';
import type { ReportElement } from './elements';
import { figuresOf } from './figures';
import { type Group, grouped, placeOfRow } from './groups';
import { elementPeriod, sectionPeriod } from './period';
import { pivoted } from './pivotColumns';
import { plottedData } from './plotted';
import { orderOf } from './rowOrder';
import { shownRows } from './shownRows';
import { memberIn, type Source, type ValueAt, valuesIn } from './values';

/** What holds for the whole report. */
export interface Report {
  readonly period: Period;
  readonly language: Language;
  /** Between the columns of a pivot, in pixels. */
  readonly gap: number;
  /** Values by the names of variables. Each section adds its own for those that come later. */
  readonly variables: Map<string, Value>;
}

export interface ReadSection {
  readonly markup: Finished;
  readonly whole: Group;
  readonly valueAt: ValueAt;
}

const { RepDimension, RepLabel } = ELEMENT_TYPES;

export function readSection(stored: StoredSection, report: Report, classes: string): ReadSection {
  const { language } = report;
  const settings = readKnown(stored.settings, NEW_SECTION);
  const [header, body, footer] = [stored.header, stored.body, stored.footer].map(readBandToShow) as [Band, Band, Band];
  const groupBreaks = stored.groupBreaks.flatMap(({ dimension, before, after, more }, place) => {
    const { id, Rep_bOnePerPage } = readKnown(more, { id: `Cut${place + 1}`, Rep_bOnePerPage: false });
    const bands = { before: readBandToShow(before), after: readBandToShow(after) };
    const found = dimensionWith(Number(dimension));
    return found ? { dimension: found, id, beginsPage: Rep_bOnePerPage, ...bands } : [];
  });
  const depth = groupBreaks.length;

  const ofBody = body.elements.filter(({ type }) => type === RepDimension);
  const named = ofBody.flatMap(({ Rep_key }) => dimensionWith(Number(Rep_key)) ?? []);
  const dimensions = [...new Set([...groupBreaks.map(({ dimension }) => dimension), ...named])];
  const pivots = settings.sPivots.split(',').flatMap((key) => dimensionWith(Number(key)) ?? []);
  const asked = { filter: plainFilter(settings.filter), period: sectionPeriod(settings, report.period) };
  const variables = groupBreaks.flatMap(({ before, after }, level) => [
    ...variablesOn(before, level + 1),
    ...variablesOn(after, level + 1),
  ]);
  const source: Source = {
    dimensions,
    figures: figuresOf(dimensions, pivots),
    asked: (element) => ({
      filter: joined(asked.filter, element.Rep_filter),
      period: elementPeriod(element, asked.period),
    }),
    body: body.elements,
    variables: new Map([
      ...variablesOn(header, 0),
      ...variablesOn(footer, 0),
      ...variables,
      ...variablesOn(body, Number.POSITIVE_INFINITY),
    ]),
    others: report.variables,
  };

  const all = ask({ dimensions, filter: asked.filter, periods: [asked.period] }).map(({ members }) => members);
  const shown = shownRows(all, source, valuesIn(source, grouped(all, depth)));
  const unsorted = grouped(shown, depth);
  const sortable = {
    dimensions,
    rows: [...body.elements, ...header.elements, ...footer.elements],
    groups: groupBreaks.map(({ id, before, after }) => [id, [...before.elements, ...after.elements]] as const),
  };
  const whole = grouped(shown, depth, orderOf(settings, sortable, valuesIn(source, unsorted)));
  const valueAt = valuesIn(source, whole);
  for (const [name, [element]] of source.variables) {
    const member = element.type === RepDimension ? memberIn(dimensions, element, whole)?.name : undefined;
    report.variables.set(name, member ?? valueAt(element, whole) ?? 0);
  }
  for (const element of ofBody) {
    report.variables.set(`${settings.id}.${element.Rep_id}`, memberIn(dimensions, element, whole)?.name ?? '');
  }

  const reader: Reader = {
    ...{ source, valueAt, language },
    plotted: (element, place) => plottedData(element, place, body.elements, whole, depth, valueAt, language),
  };
  const bands = [header, body, footer, ...groupBreaks.flatMap(({ before, after }) => [before, after])];
  const elements = bands.flatMap((band) => band.elements);
  const repeated = pivoted(pivots, settings, asked, elements, report.gap, language);
  const write = (band: Band, more?: string) => bandWriter(band, reader, repeated, more);

  const [once, inGroups] = depth > 0 ? withoutRepeated(header) : [header, undefined];
  const guide = settings.bPautado ? `;border-bottom:1px solid #${guideColour(settings.ColorPautado)}` : '';
  const writeRow = write(body, guide);
  const writeHeading = inGroups && write(inGroups);
  const writeBreaks = groupBreaks.map(({ before, after, beginsPage }) => ({
    before: write(before),
    after: write(after),
    beginsPage,
  }));
  const markup = html`<section id="${settings.id}" class="${classes}" role="table" aria-label="${settings.section_name}">
<div role="rowgroup" class="heading">${write(once)(whole)}</div>
<div role="rowgroup" style="min-height:${settings.nBodyMinH}px">${inside(whole)}${write(footer)(whole, 'end')}</div>
</section>`;
  return { markup, whole, valueAt };

  function inside(group: Group): readonly (Finished | undefined)[] {
    const level = group.members.length;
    const groupBreak = writeBreaks[level];
    if (!groupBreak) return [writeHeading?.(group, 'start'), ...group.rows.map((row) => writeRow(placeOfRow(row)))];
    return group.groups.flatMap((inner, place) => {
      const page = groupBreak.beginsPage && place > 0 ? 'start newPage' : 'start';
      return [groupBreak.before(inner, page), ...inside(inner), groupBreak.after(inner, 'end')];
    });
  }
}

/** Some column names stand above the rows of each group, and not above all of them. */
function withoutRepeated(header: Band): [once: Band, inGroups: Band | undefined] {
  const isRepeated = ({ type, Rep_bEachCut }: ReportElement) => type === RepLabel && Rep_bEachCut;
  const repeated = header.elements.filter(isRepeated);
  if (repeated.length === 0) return [header, undefined];
  const rest = header.elements.filter((element) => !isRepeated(element));
  return [
    { ...header, elements: rest, isVisible: header.isVisible && rest.length > 0 },
    { ...header, elements: repeated },
  ];
}

function variablesOn(band: Band, level: number): [string, readonly [ReportElement, number]][] {
  const marked = band.elements.filter(({ Rep_bAsVariable }) => Rep_bAsVariable);
  return marked.map((element) => [element.Rep_name, [element, level]]);
}

function joined(...filters: readonly string[]): string {
  return filters.map(plainFilter).filter(Boolean).join('_XWSep_');
}

/** White, as new sections have it, shows on no paper. */
function guideColour(colour: string): string {
  return /^[\da-f]{6}$/i.test(colour) && !/^f{6}$/i.test(colour) ? colour : 'D5DDE8';
}

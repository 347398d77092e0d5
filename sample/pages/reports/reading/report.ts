/** A stored report as people read it, in bands one below the other. */
import { ELEMENT_TYPES } from '../../../../src/surroundings/reportLayout/definition/elements';
import { REPORT_PARTS, type StoredReport } from '../../../../src/surroundings/reportLayout/definition/report';
import type { Language } from '../../../server/language';
import { type Finished, html } from '../../../server/markup';
import { bandWriter, readBandToShow } from './bands';
import type { Reader } from './contents';
import { figuresOf } from './figures';
import { filteredBy } from './filtered';
import { totalOf } from './functions';
import { grouped, placeOfRow } from './groups';
import { elementPeriod, reportPeriod } from './period';
import { plotter } from './plotted';
import { type ReadSection, type Report, readSection } from './section';
import { type Source, type ValueAt, valuesIn } from './values';

/** Where the parameters have the gap between the columns of a pivot, and whether the title has a page of its own. */
const GAP = 18;
const TITLE_ALONE = 19;

/**
 * The sections must be read before the bands around them, although the header and title stand
 * above. Reading a section fills the shared `variables`, and `readerAround` needs the rows of each
 * section for its totals. The sections are read from first to last, so a later one finds the
 * variables of those before it.
 */
export function reportMarkup({ parameters, parts, sections }: StoredReport, language: Language): Finished {
  // An empty or missing parameter gives 30, but the string "0" is kept as a gap of 0.
  const gap = Number(parameters[GAP] || 30);
  const report: Report = { period: reportPeriod(parameters), language, gap, variables: new Map() };
  const { own } = filteredBy(sections, language);
  const read = sections.map((section, place) => {
    // It is the section after one with `bAlone` that gets the new page. The first has none before
    // it and so never begins one here.
    const beginsPage = Boolean(sections[place - 1]?.settings.bAlone);
    return readSection(section, report, own[place] ?? [], `section${place}${beginsPage ? ' newPage' : ''}`);
  });
  const reader = readerAround(read, report);
  const whole = grouped([], 0);
  // The four names depend on the order of `REPORT_PARTS`: a change there would put bands in the
  // wrong places without an error.
  const [header, title, summary, foot] = REPORT_PARTS.map((name) => {
    const classes = name === 'ReportTitle' && parameters[TITLE_ALONE] === '1' ? 'endOfPage' : '';
    return bandWriter(readBandToShow(parts[name]), reader)(whole, classes);
  });
  return html`${header}${title}${read.map(({ markup }) => markup)}${summary}${foot}`;
}

/** What stands around the sections tells of the whole business, or sums up all their rows. */
function readerAround(sections: readonly ReadSection[], { period, language, variables }: Report): Reader {
  const source: Source = {
    dimensions: [],
    figures: figuresOf([], []),
    // No section narrows these elements, so just their own filter applies, and their own dates or
    // else the period of the report.
    asked: (element) => ({ filter: element.Rep_filter, period: elementPeriod(element, period) }),
    body: [],
    variables: new Map(),
    others: variables,
  };
  const whole = grouped([], 0);
  const ownValue = valuesIn(source, whole);
  const valueAt: ValueAt = (element, place) => {
    // Only totals with a type other than 0 go through the rows of the sections. The rest is valued
    // from `source`, which has no dimensions.
    if (element.type !== ELEMENT_TYPES.RepTotal || element.Rep_TotalType === 0) return ownValue(element, place);
    // The rows of all sections go into one list, and the total is taken over that and not over the
    // totals of the sections. Each section values its own rows. Rows without a value are left out,
    // while 0 counts: 10, nothing and 30 become 10 and 30, which matters for an average.
    const values = sections.flatMap((section) =>
      section.whole.rows.flatMap((row) => section.valueAt(element, placeOfRow(row)) ?? []),
    );
    return totalOf(element.Rep_TotalType, values);
  };
  // There are no body elements and no rows here, so a chart in these bands can refer only to its
  // neighbours.
  const plotted = plotter({ body: [], whole, depth: 0, columns: [], valueAt, language });
  return { source, valueAt, language, plotted };
}

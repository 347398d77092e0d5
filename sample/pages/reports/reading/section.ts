/** A section as people read it: its header, a band for each row in its groups, and its footer. */
import type { StoredSection } from '../../../../src/surroundings/reportLayout/definition/report';
import { guidelineColour } from '../../../../src/surroundings/reportLayout/elements/colours';
import type { Value } from '../../../../src/webclient/common/values/expressions';
import type { Period } from '../../../business/periods';
import { type Language, translated } from '../../../server/language';
import { type Finished, html } from '../../../server/markup';
import { type Band, bandWriter } from './bands';
import type { Reader } from './contents';
import { type Group, placeOfRow } from './groups';
import { pivoted, pivotMembers } from './pivotColumns';
import { plotter } from './plotted';
import { bandsOf } from './sectionBands';
import { rowsOf } from './sectionRows';
import type { ValueAt } from './values';

/** What holds for the whole report. */
export interface Report {
  readonly period: Period;
  readonly language: Language;
  /** Between the columns of a pivot, in pixels. */
  readonly gap: number;
  /** Values by the names of variables. */
  readonly variables: Map<string, Value>;
}

/**
 * `whole` and `valueAt` go out beside the markup because the bands around the sections total their
 * rows afterwards.
 */
export interface ReadSection {
  readonly markup: Finished;
  readonly whole: Group;
  readonly valueAt: ValueAt;
}

/** So many rows and the next one: printed, no heading stands at the foot of a page with less below it. */
const STAY_WITH_HEADING = 2;

export function readSection(
  stored: StoredSection,
  report: Report,
  filtered: readonly string[],
  classes: string,
): ReadSection {
  const { language, period, variables, gap } = report;
  const section = bandsOf(stored);
  const { settings, header, headerInGroups, body, footer, groupBreaks } = section;
  // This also writes the variables of the section into the map of the report, so reading a section
  // has an effect on those read after it.
  const { source, whole, valueAt, pivots, asked } = rowsOf(section, period, variables);
  // The plotter and the repetition below share these columns, so that the series of a chart follow
  // the same order as the columns on paper.
  const columns = pivotMembers(pivots, settings, asked);
  const plotted = plotter({ body: body.elements, whole, depth: groupBreaks.length, columns, valueAt, language });
  const reader: Reader = { source, valueAt, language, plotted };
  const bands = [header, body, footer, ...groupBreaks.flatMap(({ before, after }) => [before, after])];
  // The elements of all bands are measured together. That gives one step for the whole section,
  // and the columns of header, groups, body and footer stand below each other. `headerInGroups`
  // has to be added because its labels were taken out of `header`.
  const elements = [...bands, ...(headerInGroups ? [headerInGroups] : [])].flatMap((band) => band.elements);
  const repeated = pivoted(pivots, columns, settings, elements, gap, language);
  const writer = (band: Band, style?: string) => bandWriter(band, reader, repeated, style);

  const guideline = settings.bPautado ? `;border-bottom:1px solid ${guidelineColour(settings.ColorPautado)}` : '';
  const writeRow = writer(body, guideline);
  const writeHeader = headerInGroups && writer(headerInGroups);
  // In the order of `groupBreaks`, so that the level of a group is the index of the bands written
  // around the groups inside it.
  const around = groupBreaks.map(({ before, after }) => [writer(before), writer(after)] as const);
  const markup = html`<section id="${settings.id}" class="${classes}" role="table" aria-label="${translated(`${settings.section_name}`, language)}">
${filtered.length > 0 ? html`<p class="shown" role="caption">${filtered.join(' · ')}</p>` : undefined}
<div role="rowgroup" class="heading">${writer(header)(whole)}</div>
<div role="rowgroup" style="min-height:${settings.nBodyMinH}px">${inside(whole)}${writer(footer)(whole, 'end')}</div>
</section>`;
  return { markup, whole, valueAt };

  // Writes what stands within a group, going down one level at a time. With two group breaks, the
  // whole has level 0 and writes the first break's bands around its groups. Those have level 1 and
  // write the second's, and at level 2 no bands are left, so the rows follow. Without group breaks
  // the rows come at once.
  function inside(group: Group): readonly (Finished | undefined)[] {
    const level = group.members.length;
    const [writeBefore, writeAfter] = around[level] ?? [];
    if (!writeBefore) {
      // The first rows are marked like the headings, with `start`, to hold them together in print.
      // Later rows carry no class.
      const rows = group.rows.map((row, place) => writeRow(placeOfRow(row), place < STAY_WITH_HEADING ? 'start' : ''));
      // The repeated column names come directly above the rows, below the headings of the group.
      return [writeHeader?.(group, 'start'), ...rows];
    }
    const beginsPage = groupBreaks[level]?.beginsPage;
    // `place` counts anew within each surrounding group, so the first group stays on the page of
    // the heading above it. Of three groups, the second and the third begin a page.
    return group.groups.flatMap((inner, place) => [
      writeBefore(inner, beginsPage && place > 0 ? 'start newPage' : 'start'),
      ...inside(inner),
      writeAfter?.(inner, 'end'),
    ]);
  }
}

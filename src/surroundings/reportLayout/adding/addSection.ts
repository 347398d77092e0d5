/** A new section at the end of the report, on the same paper, for the data that people choose. */
import { page, pageWith, type ReportPage } from '../../../page';
import type { StoredBand } from '../definition/bands';
import { newId } from '../definition/newIds';
import { NEW_SECTION } from '../definition/sections';
import { GetReportSection, sections, setSections } from '../parts';
import { chooseOne } from '../questions';
import { Section } from '../sections/section';
import { concepts, models } from './offeredData';

const CONCEPT = 1;

/** "0" asks for a model, "1" for a concept. */
export function mayAddSection(kind: string): void {
  const isConcept = Number(kind) === CONCEPT;
  const [label, options] = isConcept ? [634, concepts()] : [169, models()];
  chooseOne(page.ML?.[label] ?? '', options, ({ key, name }) => {
    const { nPageSize, nPageW, nPageH } = sections().at(-1)?.divSection ?? NEW_SECTION;
    const data = { section_name: name, subtype: Number(kind), isConcept, cubekey: Number(key) };
    const settings = { ...data, nPageSize, nPageW, nPageH };
    const stored = { settings, header: band(), body: band(), footer: band(), groupBreaks: [] };
    const added = new Section(stored, newId('Section'));
    GetReportSection('ReportSummary')?.oPart.divPart.before(added.divSection);
    setSections([...sections(), added]);
    pageWith<ReportPage>(window, 'SetPivotInfo')?.SetPivotInfo(added); // it has no pivots yet
  });
}

function band(): StoredBand {
  return { settings: [], elements: [], more: {} };
}

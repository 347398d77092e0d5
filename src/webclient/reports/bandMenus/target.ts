/** What was pressed: a section, one of its bands, a band of a group, or a part around the sections. */
import type { Band } from '../../../surroundings/reportLayout/bands/band';
import { REPORT_PARTS } from '../../../surroundings/reportLayout/definition/report';
import type { ReportPart } from '../../../surroundings/reportLayout/parts';
import type { GroupBreak } from '../../../surroundings/reportLayout/sections/groupBreak';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { reportPage } from '../reportPage';

interface Target {
  /** A part around the sections stands in the place of one. */
  section: Section | ReportPart;
  /** Only those of sections: a part has a single one. */
  band: Band | null;
  groupBreak: GroupBreak | null;
}

export function isPart(id: string): boolean {
  return REPORT_PARTS.some((part) => part === id);
}

export function isGroupBand(kind: string | undefined): boolean {
  return kind === 'before' || kind === 'after';
}

/** Only a band of a group needs to know what was pressed. */
export function findTarget(press: Event | null | undefined, id: string, kind: string | undefined): Target | null {
  const part = isPart(id) ? reportPage.GetReportSection(id) : null;
  if (part) return { section: part, band: null, groupBreak: null };
  const section = id.startsWith('Section') ? reportPage.GetSection(id) : null;
  if (!section) return null;
  if (isGroupBand(kind)) {
    const groupBreak = section.getCut(groupBreakId(press?.target as Element | undefined)) ?? null;
    return groupBreak && { section, band: groupBreak[kind === 'before' ? 'oCutBefore' : 'oCutAfter'], groupBreak };
  }
  if (kind !== 'header' && kind !== 'body' && kind !== 'footer') return { section, band: null, groupBreak: null };
  const band = reportPage.GetSubsection(id, kind);
  return band && { section, band, groupBreak: null };
}

/** The title of a group's band, which a server may draw as a node of its own, doesn't tell the group. */
function groupBreakId(pressed: Element | null | undefined): string {
  const band = pressed?.id === 'title' && !pressed.hasAttribute('cutId') ? pressed.parentElement : pressed;
  return band?.getAttribute('cutId') ?? '';
}

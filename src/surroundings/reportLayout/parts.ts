/** The sections of the report, the parts around them, and the bands and elements in both. */
import { page } from '../../page';
import { type Band, GetConsecElement } from './bands/band';
import type { ReportElement } from './elements/reportElement';
import type { Section } from './sections/section';

/** Menus treat it like a section with a single band. */
export interface ReportPart {
  readonly oPart: Band;
}

/** In the order of the report, which other scripts may change. A deleted section leaves a gap. */
export function sections(): Section[] {
  return Array.from((page.arrSections ?? []) as readonly (Section | null)[]).filter((section) => section !== null);
}

export function setSections(all: readonly (Section | null)[]): void {
  page.arrSections = all;
  page.arrSectionsIds = Object.fromEntries(
    all.flatMap((section, at) => (section ? [[section.divSection.id, at]] : [])),
  );
}

export function GetNumberSections(): number {
  return sections().length;
}

/** None for the parts around the sections. */
export function GetSection(id: string | null): Section | null {
  return sections().find(({ divSection }) => divSection.id === id) ?? null;
}

export function GetReportSection(name: string | null): ReportPart | null {
  const parts = [page.oReportHeader, page.oReportTitle, page.oReportSummary, page.oReportFooter] as ReportPart[];
  return parts.find((part) => part?.oPart.divPart.id === name) ?? null;
}

export function GetSubsection(section: string, kind: 'header' | 'body' | 'footer'): Band | null {
  return GetSection(section)?.[kind] ?? null;
}

/** The band that holds this element. All groups call theirs the same, so only the element tells which it is. */
export function getSecPart(_: string, element: Element): Band | null {
  return bandOf(element.parentElement);
}

export function bandOf(node: Element | null | undefined): Band | null {
  const id = node?.getAttribute('sectionId') ?? null;
  const section = GetSection(id);
  if (!section) return GetReportSection(id)?.oPart ?? null;
  const groupBreaks = section.arrCuts.flatMap((groupBreak) => groupBreak ?? []);
  const inGroups = groupBreaks.flatMap(({ oCutBefore, oCutAfter }) => [oCutBefore, oCutAfter]);
  return [section.header, section.body, section.footer, ...inGroups].find(({ divPart }) => divPart === node) ?? null;
}

export function elementOf(node: Element | null | undefined): ReportElement | null {
  const band = bandOf(node?.parentElement);
  return (band && node && band.arrElements[GetConsecElement(band, node.id)]) ?? null;
}

/** A stored report as data: what stands around its sections, and these with their groups. */
import { bandText, readBand, type StoredBand } from './bands';
import {
  GROUP_BREAK,
  moreText,
  REPORT,
  readMore,
  readSettings,
  type Settings,
  SUBSECTION,
  settingsText,
} from './marks';

/** The bands around the sections, in the order in which they are stored. */
export const REPORT_PARTS = ['ReportHeader', 'ReportTitle', 'ReportSummary', 'ReportFoot'] as const;
export type ReportPartName = (typeof REPORT_PARTS)[number];

export interface StoredReport {
  /** Period, size of the pages and the like, by their places. */
  readonly parameters: readonly string[];
  readonly parts: Readonly<Record<ReportPartName, StoredBand>>;
  readonly sections: readonly StoredSection[];
}

export interface StoredSection {
  readonly settings: Settings;
  readonly header: StoredBand;
  readonly body: StoredBand;
  readonly footer: StoredBand;
  /** From the outermost group to the innermost. */
  readonly groupBreaks: readonly StoredGroupBreak[];
}

/** The rows of a section in groups, one for each member of a dimension. */
export interface StoredGroupBreak {
  readonly dimension: string;
  readonly before: StoredBand;
  readonly after: StoredBand;
  /** Its id, and whether each group begins a page. New ones have neither. */
  readonly more: Settings;
}

export function readReport(text: string): StoredReport {
  const [parameters = '', header = '', title = '', summary = '', foot = '', ...sections] = text.split(REPORT);
  return {
    parameters: parameters.split(','),
    parts: {
      ReportHeader: readBand(header),
      ReportTitle: readBand(title),
      ReportSummary: readBand(summary),
      ReportFoot: readBand(foot),
    },
    sections: sections.map(readSection),
  };
}

export function reportText({ parameters, parts, sections }: StoredReport): string {
  const bands = REPORT_PARTS.map((name) => bandText(parts[name]));
  return [parameters.join(','), ...bands, ...sections.map(sectionText)].join(REPORT);
}

export function readSection(text: string): StoredSection {
  const [settings, header = '', body = '', footer = '', ...groupBreaks] = text.split(SUBSECTION);
  return {
    settings: readSettings(settings || '{}'),
    header: readBand(header),
    body: readBand(body),
    footer: readBand(footer),
    groupBreaks: groupBreaks.map(readGroupBreak),
  };
}

export function sectionText({ settings, header, body, footer, groupBreaks }: StoredSection): string {
  const bands = [header, body, footer].map(bandText);
  return [settingsText(settings), ...bands, ...groupBreaks.map(groupBreakText)].join(SUBSECTION);
}

export function readGroupBreak(text: string): StoredGroupBreak {
  const [, dimension = '', before = '', after = '', own = ''] = text.split(GROUP_BREAK);
  return { dimension, before: readBand(before), after: readBand(after), more: readMore(own)[1] };
}

function groupBreakText({ dimension, before, after, more }: StoredGroupBreak): string {
  const own = moreText(more);
  return ['', dimension, bandText(before), bandText(after), ...(own ? [own] : [])].join(GROUP_BREAK);
}

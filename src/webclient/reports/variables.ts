/** Elements whose values other formulas of the report can use, by name. */
import { page } from '../../page';
import type { Band } from '../../surroundings/reportLayout/bands/band';
import { REPORT_PARTS } from '../../surroundings/reportLayout/definition/report';
import '../analysis/reports/layout/designer';
import { reportPage } from './reportPage';
import './menuState';

/** As they are now: elements come, go and get other names. */
export function variablesOfReport(): string[] {
  const elements = everyBand().flatMap(({ arrElements }) => arrElements);
  const names = elements.filter(({ element }) => element.Rep_bAsVariable).map(({ element }) => element.Rep_name);
  page.aVarsNams = Object.fromEntries(names.map((name) => [name, 1]));
  return Object.keys(page.aVarsNams);
}

function everyBand(): Band[] {
  const sections = Array.from(page.arrSections ?? []).flatMap((section) => section ?? []);
  const groupBreaks = sections.flatMap(({ arrCuts }) => Array.from(arrCuts)).flatMap((groupBreak) => groupBreak ?? []);
  return [
    ...REPORT_PARTS.flatMap((name) => reportPage.GetReportSection(name)?.oPart ?? []),
    ...sections.flatMap(({ header, body, footer }) => [header, body, footer]),
    ...groupBreaks.flatMap(({ oCutBefore, oCutAfter }) => [oCutBefore, oCutAfter]),
  ];
}

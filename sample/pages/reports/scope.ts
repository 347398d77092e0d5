/** Whoever opens a report may say which part of the business it is to be about. */
import { readReport, reportText, type StoredSection } from '../../../src/surroundings/reportLayout/definition/report';
import { chosenOn } from '../../dashboards/view';
import { languageOf } from '../../server/language';
import type { PageRequest } from '../../server/request';
import { PERIOD } from './reading/period';

interface Scope {
  filter: string;
  /** The kind of period, with its first and last date. */
  period?: readonly [key: string, from: string, until: string];
}

export function inScope(definition: string, request: PageRequest): string {
  const { filter, period } = scopeOf(request);
  if (!filter && !period) return definition;
  const { parameters, parts, sections } = readReport(definition);
  const narrowed = ({ settings, ...section }: StoredSection): StoredSection => {
    return { ...section, settings: { ...settings, filter: [settings.filter, filter].filter(Boolean).join(' AND ') } };
  };
  return reportText({
    parameters: period ? parameters.toSpliced(PERIOD, period.length, ...period) : parameters,
    parts,
    sections: sections.map(narrowed),
  });
}

/** "_ARSF_4_ARSF_2024-03-01_ARSF_2024-03-31_ARSF_[Region].[RegionKey].[1]_ARSF_3" is a clicked value. */
function scopeOf(request: PageRequest): Scope {
  const { form } = request;
  const [, key, from, until, filter] = (form.get('FILTERS') ?? '').split('_ARSF_');
  if (key && from && until && filter !== undefined) return { filter, period: [key, from, until] };
  // Only where a dashboard opens a report itself, and not its menu, the form is about the report.
  if (form.get('bRep') !== '1' || !form.has('Stage')) return { filter: '' };
  const chosen = chosenOn(form, languageOf(request));
  return { filter: chosen.filter, period: [`${chosen.period.key}`, chosen.date, chosen.date] };
}

/** The page of frames around a report: above it the toolbar, below the report itself, to read or to edit. */
import { readReport, reportText, type StoredSection } from '../../../src/surroundings/reportLayout/definition/report';
import type { Finished } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { framesPage } from '../analysis/frames';
import { askedReport } from './asked';
import { savedReport } from './saved';

/** Where the parameters of a report tell its period. */
const PERIOD = 2;

export function reportFramesPage(request: PageRequest): Finished {
  const { form, query } = request;
  const saved = savedReport(request);
  const definition = saved?.definition ?? askedReport(request);
  const editMode = (query.get('bEditMode') ?? form.get('editMode')) === '1' ? '1' : '0';
  return framesPage(request, {
    address: 'report.php',
    name: saved?.name ?? form.get('sNameFav') ?? '',
    fields: { EASMD: filtered(definition, form.get('FILTERS') ?? ''), editMode, EASOption: '', EASNewValue: '' },
    hasTree: false,
    showsTree: 0,
  });
}

/** "_ARSF_4_ARSF_2024-03-01_ARSF_2024-03-31_ARSF_[Region].[RegionKey].[1]_ARSF_3": a clicked value; or a filter alone. */
function filtered(definition: string, filters: string): string {
  if (!filters) return definition;
  const { parameters, parts, sections } = readReport(definition);
  const [, key, from, until, ofValue] = filters.split('_ARSF_');
  const filter = ofValue ?? filters;
  const narrowed = ({ settings, ...section }: StoredSection): StoredSection => {
    return { ...section, settings: { ...settings, filter: [settings.filter, filter].filter(Boolean).join(' AND ') } };
  };
  const period = key && from && until ? [key, from, until] : parameters.slice(PERIOD, PERIOD + 3);
  return reportText({
    parameters: parameters.toSpliced(PERIOD, 3, ...period),
    parts,
    sections: sections.map(narrowed),
  });
}

/** The page of frames around a report: above it the toolbar, below the report itself, to read or to edit. */
import { type Answer, notFound, type PageRequest } from '../../server/request';
import { framesPage } from '../analysis/frames';
import { askedReport } from './asked';
import { reportPage } from './page';
import { isMissing, savedReport } from './saved';
import { inScope } from './scope';

/** What may be asked for in place of the report's page: as a field of the form, or in the address. */
const FILES = { excel: 'bExcel', pdf: 'bPDF' };

export function reportFramesPage(request: PageRequest): Answer {
  if (isMissing(request)) return notFound;
  const { form, query } = request;
  const saved = savedReport(request);
  const EASMD = inScope(saved?.definition ?? askedReport(request), request);
  const name = saved?.name ?? form.get('sNameFav') ?? '';
  const file = Object.entries(FILES).find(([field, word]) => form.get(field) === '1' || query.get(word) === '1');
  if (file) return reportPage({ ...request, form: new URLSearchParams({ EASMD, sNameFav: name, [file[0]]: '1' }) });
  const editMode = (query.get('bEditMode') ?? form.get('editMode')) === '1' ? '1' : '0';
  return framesPage(request, {
    address: 'report.php',
    name,
    fields: { EASMD, editMode, EASOption: '', EASNewValue: '' },
    hasTree: false,
    showsTree: 0,
  });
}

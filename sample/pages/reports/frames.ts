/** The page of frames around a report: above it the toolbar, below the report itself, to read or to edit. */
import type { Finished } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { framesPage } from '../analysis/frames';
import { askedReport } from './asked';
import { savedReport } from './saved';
import { inScope } from './scope';

export function reportFramesPage(request: PageRequest): Finished {
  const { form, query } = request;
  const saved = savedReport(request);
  const definition = saved?.definition ?? askedReport(request);
  const editMode = (query.get('bEditMode') ?? form.get('editMode')) === '1' ? '1' : '0';
  return framesPage(request, {
    address: 'report.php',
    name: saved?.name ?? form.get('sNameFav') ?? '',
    fields: { EASMD: inScope(definition, request), editMode, EASOption: '', EASNewValue: '' },
    hasTree: false,
    showsTree: 0,
  });
}

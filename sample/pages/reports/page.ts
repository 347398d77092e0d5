/** The page of a report, after each request anew, or the report as a file: `/report.php`. */
import type { Answer, PageRequest } from '../../server/request';
import { changedReport } from './changes';
import { editedReportPage, isReportEdited } from './editedReport';
import { chosenParts, exportedReport } from './exported';
import { readReportPage } from './reading/page';

export function reportPage(request: PageRequest): Answer {
  const form = new URLSearchParams(request.form);
  const [definition = '', word = '', value = '', parts = ''] = [
    ...['EASMD', 'EASOption', 'EASNewValue', 'iSectionsExport'].map((name) => form.get(name) ?? ''),
  ];
  if (definition) form.set('EASMD', chosenParts(changedReport(definition, word, value), parts));
  const changed = { ...request, form };
  if (form.get('excel') === '1') return exportedReport(changed);
  return isReportEdited(changed) ? editedReportPage(changed) : readReportPage(changed);
}

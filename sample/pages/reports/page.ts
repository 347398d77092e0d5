/** The page of a report, after each request anew, or the report as a file: `/report.php`. */
import { rememberLanguage } from '../../server/language';
import { type PageRequest, pageReply, type Reply } from '../../server/request';
import { receivedPage } from '../received';
import { changedReport } from './changes';
import { editedReportPage, isReportEdited } from './editedReport';
import { chosenParts, exportedReport } from './exported';
import { readReportPage } from './reading/page';

export function reportPage(request: PageRequest): Reply {
  const form = new URLSearchParams(request.form);
  const [definition = '', word = '', value = '', parts = ''] = [
    ...['EASMD', 'EASOption', 'EASNewValue', 'iSectionsExport'].map((name) => form.get(name) ?? ''),
  ];
  if (definition && !definition.includes('_#XWRep#_')) return pageReply(receivedPage(request)); // an analysis that becomes a file
  if (definition) form.set('EASMD', chosenParts(changedReport(definition, word, value), parts));
  const changed = { ...request, form };
  if (form.get('excel') === '1') return exportedReport(changed);
  const page = isReportEdited(changed) ? editedReportPage(changed) : readReportPage(changed);
  return pageReply(page, rememberLanguage(request));
}

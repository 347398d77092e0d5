import { setFieldValue } from '../../common/elements';
import { formWithId } from '../../common/requests/forms';
import { postInto } from '../drillNavigation/windows';
import { GetMyWindow } from '../page/askedByOthers';

/** What the fields hold while nothing is exported. */
const AT_REST = { excel: '0', pdf: '0', ppt: '0', xml: '0', pdf_fmt: 'html', NavUserAgent: '', iSectionsExport: '' };

/** The file comes in a window of its own, and this page stays. */
export function postExport(fields: Readonly<Record<string, string>>): void {
  for (const [id, value] of Object.entries(fields)) setFieldValue(id, value);
  postInto('_blank', `report.php?${GetMyWindow()}`);
  formWithId('ScenForm').setAttribute('target', '_self');
  for (const [id, value] of Object.entries(AT_REST)) setFieldValue(id, value);
}

/** Templates for dimension filters and period filters: how they look and what they offer. */
import { page } from '../../../page';
import { openWindowDialog } from '../../common/dialogs/opening';
import { isDesigning } from '../../common/pageKind';
import { getckIdparam } from '../../common/requests/addresses';
import '../../common/texts/table';
import '../lifeCycle/thisStage';
import { postFields } from '../posts/updateFrame';

/** What a template is for: a description of the component, and its type. */
type TemplateOwner = readonly [component: string, type: number];

export function chooseTemplate(owner: TemplateOwner): void {
  const address = `${page.jsDir}set_table_template.php${getckIdparam('?')}`;
  openWindowDialog(address, [window, page.ML, owner[1]], owner, 500, 550, SetFDimTemplateModalValues);
}

/** Sends the chosen template; the reply shows the component with it. */
export function SetFDimTemplateModalValues(template: string, [component, type]: TemplateOwner): void {
  if (!template || isDesigning()) return;
  const fields = { EASOption: 'NewTemplate', EASNewValue: [template, type, component].join('|') };
  postFields(fields, `${page.jsDir}eas_comm.php`);
}

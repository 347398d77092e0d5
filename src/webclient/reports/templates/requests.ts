/** The server keeps the templates. Its answers renew the lists of this page, and fill the part that gets one. */

import { page } from '../../../page';
import type { ReportPart } from '../../../surroundings/reportLayout/parts';
import { postBeside } from '../../analysis/requests/besideAnalysis';
import { askToDelete } from '../../common/dialogs/askToDelete';
import { openWindowDialog } from '../../common/dialogs/opening';
import { getckIdparam } from '../../common/requests/addresses';
import { formWithId, sendBetween, sendWith } from '../../common/requests/forms';
import { type PostTerms, postIntoFrame } from '../../common/requests/framePosts';
import '../../common/texts/table';
import '../menuState';
import { releaseDeleted } from '../selection/releaseDeleted';
import { getNameTemplate } from './lists';

/** How the server calls each kind of template, and the number of its list. Other parts have none. */
const KINDS: Readonly<Record<string, { type: number; list: number } | undefined>> = {
  ReportHeader: { type: 4, list: 0 },
  ReportFoot: { type: 5, list: 3 },
};

export function SaveTemplate({ oPart }: ReportPart): void {
  const kind = KINDS[oPart.divPart.Rep_id];
  if (!kind) return;
  const template = `${kind.type},${oPart.saveTemplate(',')}`;
  const address = `saveas.php?_child=:child:${getckIdparam()}`;
  openWindowDialog(address, [window, '', page.ML[570]], [template] as const, 400, 180, saveTemplateModalValues);
}

/** The person has given the name. */
export function saveTemplateModalValues(name: string, [template]: readonly [template: string]): void {
  if (name)
    sendBetween({ EASMD: template, sNameFav: name }, () => postBeside('saveas2.php', { expects: 'confirmation' }));
}

export function DelTemplate({ oPart }: ReportPart, template: string): void {
  const kind = KINDS[oPart.divPart.Rep_id];
  if (!kind) return;
  const name = getNameTemplate(`REP_TMP_DEL_${template}`, kind.list);
  askToDelete(name, () => post('del_ana_fav.php', template, { expects: 'confirmation' }));
}

/** Several may be on their way: each part is noted when its own is asked for. */
export function GetTemplateDetail(part: ReportPart, template: string): void {
  if (!KINDS[part.oPart.divPart.Rep_id]) return;
  const sent = () => {
    page.oSectionRestore = part;
  };
  post('get_report_template.php', template, { subject: part, expects: 'data', sent, answered: releaseDeleted });
}

function post(address: string, template: string, terms: PostTerms): void {
  const form = formWithId('Fconcept_cube');
  sendWith({ key: template }, () => postIntoFrame(form, form.target, address, terms));
}

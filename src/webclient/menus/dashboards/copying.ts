/**
 * The main menu copies the open dashboard for another person. The server asks back where a name is taken: each answer
 * is a new request.
 */

import { page } from '../../../page';
import { call } from '../../common/attempt';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { isInApp } from '../../common/pageContext';
import { isDesigning } from '../../common/pageKind';
import { fromThisPage } from '../../common/requests/addresses';
import { parentPage } from '../../common/windows/parentPage';
import '../../common/texts/table';
import '../../stage/lifeCycle/thisStage';
import { postIntoUpdateFrame } from '../../stage/posts/updateFrame';
import { getRenameDash, getReplaceDash, getSetUsers, processInfo, proposedName, splitAtFirst } from './copyQuestions';

const NONE = '-1';

/** Without a user, asks for one. The option says what to do with the name, "RENAME" or "REPLACE". */
export function CopyDash(user?: string | number | null, value?: string | null, option?: string | null): void {
  const fields = { EASNewValue: value ?? '', EASOption: option ?? '' };
  if (user === undefined || user === null) getSetUsers(fields.EASNewValue, fields.EASOption);
  else postWith({ BftUser: `${user}`, ...fields }, 'dash_copy.php');
}

/** The server's page has copied or exported a dashboard, or asks for what it needs. */
export function CopyWait(reply: string, infoText = ''): void {
  const info = processInfo(infoText);
  const [word = '', name = ''] = splitAtFirst(reply, ':');
  if (reply.startsWith('Error: ')) alert(reply);
  else if (word === 'RENAME_DASH') getRenameDash(proposedName(name), infoText);
  else if (word === 'REPLACE_RENAME') getReplaceDash(name, info.GpoDashName ?? '', info);
  else if (reply === 'EXPORT_DASH:') exportCopy(info);
  else if (reply === 'EXPORTPHPEND') showCopy(info);
}

function exportCopy({ User = NONE, Stage = NONE, DashName = '' }: Partial<Record<string, string>>): void {
  const fields = { BftUser: User, CompOption: 'EXPORTPHP', CompNewValue: Stage, EASNewValue: DashName };
  postWith(fields, 'loadeditstage.php');
}

/** In the designer, which the phone app doesn't have. */
function showCopy({ ReloadTree, CveDash }: Partial<Record<string, string>>): void {
  if (ReloadTree !== '1' || !CveDash || isInApp()) {
    alert(page.ML[144]);
    return;
  }
  const main = parentPage();
  if (isDesigning() && main?.bDashSaved === false) {
    // The explorer lists it, whatever people answer about the changes to this one.
    call(main, { refreshTree: [], GoStageNotExported: [Number(CveDash)] });
    return;
  }
  const query = new URLSearchParams({ nStage: CveDash, CompOption: 'DB', CompNewValue: 'Load', TreeReload: '1' });
  location.href = fromThisPage(`${page.jsDir}loadeditstage.php?${query}`);
}

/** The fields have these values for one post only. */
function postWith(fields: Readonly<Record<string, string>>, address: string): void {
  const before = Object.keys(fields).map((id) => [id, fieldWithId(id)?.value ?? ''] as const);
  for (const [id, value] of Object.entries(fields)) setFieldValue(id, value);
  postIntoUpdateFrame(page.jsDir + address, { expects: 'change' });
  for (const [id, value] of before) setFieldValue(id, value);
}

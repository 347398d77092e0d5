/** Copies the dashboard for another person. The server asks back where a name is taken: each answer is a new request. */
import { page } from '../../../page';
import { fromThisPage } from '../../common/addresses';
import { askForValue } from '../../common/dialogs/askForValue';
import { fieldWithId, setFieldValue } from '../../common/elements';
import '../../common/session';
import '../../common/texts/table';
import '../../data/catalogue/users';
import '../../stage/lifeCycle/thisStage';
import { postIntoUpdateFrame } from '../../stage/posts/updateFrame';

const LONGEST_NAME = 27;
const NONE = '-1';

/** Without a user, asks for one. The option says what to do with the name, "RENAME" or "REPLACE". */
export function CopyDash(user?: string | number, value = '', option = ''): void {
  if (user === undefined) getSetUsers(value, option);
  else postWith({ BftUser: `${user}`, EASNewValue: value, EASOption: option }, 'dash_copy.php');
}

/** The server's page has copied or exported a dashboard, or asks for what it needs. */
export function CopyWait(reply: string, infoText: string): void {
  const info = processInfo(infoText);
  const [word = '', name = ''] = splitAtFirst(reply, ':');
  if (reply.startsWith('Error: ')) alert(reply);
  else if (word === 'RENAME_DASH') getRenameDash(proposal(name), infoText.replace('User::', ''));
  else if (word === 'REPLACE_RENAME') getReplaceDash(name, info);
  else if (reply === 'EXPORT_DASH:') exportCopy(info);
  else if (reply === 'EXPORTPHPEND') showCopy(info);
}

/** Pieces such as "User::7", joined by "_XWSep_". */
export function processInfo(text: string): Partial<Record<string, string>> {
  const pieces = text.split('_XWSep_').filter(Boolean);
  return Object.fromEntries(
    pieces.map((piece) => {
      const [key = '', value = ''] = splitAtFirst(piece, '::');
      return [key, value.replaceAll('_XWSep::_', '::')];
    }),
  );
}

function splitAtFirst(text: string, separator: string): [string, string] {
  const at = text.indexOf(separator);
  return at < 0 ? [text, ''] : [text.slice(0, at), text.slice(at + separator.length)];
}

function getSetUsers(value: string, option: string): void {
  const users = (page.aUserKeys ?? []).map((key, at) => {
    const name = page.aUserDescs?.[at + 1] ?? '';
    const shortName = name.length > LONGEST_NAME ? `${name.slice(0, LONGEST_NAME)}...` : name;
    return [key, shortName, Number(key) === page.CurrentUserKey] as const;
  });
  askForValue({ title: page.ML[529], label: page.ML[463], value: users }, (user) => CopyDash(user, value, option));
}

/** A name that is hardly taken too. */
function proposal(name: string): string {
  const now = new Date();
  return `${name}(${now.getHours() + now.getMinutes() + now.getSeconds()})`;
}

function getRenameDash(value: string, user: string): void {
  askForValue({ title: page.ML[529], label: page.ML[74], value }, (name) => CopyDash(user, name, 'RENAME'));
}

function getReplaceDash(name: string, { User = '', GpoDashName = '' }: Partial<Record<string, string>>): void {
  const label = page.ML[852].replace('_XWSDASHNAME_', () => name).replace('_XWSGPODASHNAME_', () => GpoDashName);
  const choices = [
    [0, page.ML[853], true],
    [1, page.ML[677]],
  ] as const;
  askForValue({ title: page.ML[529], label, value: choices }, (choice) =>
    CopyDash(User, name, choice === '0' ? 'REPLACE' : 'RENAME'),
  );
}

function exportCopy({ User = NONE, Stage = NONE, DashName = '' }: Partial<Record<string, string>>): void {
  const fields = { BftUser: User, CompOption: 'EXPORTPHP', CompNewValue: Stage, EASNewValue: DashName };
  postWith(fields, 'loadeditstage.php');
}

function showCopy({ ReloadTree, CveDash }: Partial<Record<string, string>>): void {
  if (ReloadTree !== '1' || !CveDash) {
    alert(page.ML[144]);
    return;
  }
  const query = new URLSearchParams({ nStage: CveDash, CompOption: 'DB', CompNewValue: 'Load', TreeReload: '1' });
  location.href = fromThisPage(`${page.jsDir}loadeditstage.php?${query}`);
}

/** The fields have these values for one post only. */
function postWith(fields: Readonly<Record<string, string>>, address: string): void {
  const before = Object.keys(fields).map((id) => [id, fieldWithId(id)?.value ?? ''] as const);
  for (const [id, value] of Object.entries(fields)) setFieldValue(id, value);
  postIntoUpdateFrame(page.jsDir + address);
  for (const [id, value] of before) setFieldValue(id, value);
}

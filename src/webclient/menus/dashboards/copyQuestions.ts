/**
 * What the server asks back while a dashboard is copied: for whom, under which name, and whether it may replace another
 * one. Each answer is a new request, which the page sends itself (`CopyDash`).
 */
import { type MainPage, page } from '../../../page';
import { ui } from '../../../surroundings/ui/ui';
import { call } from '../../common/attempt';
import { getckIdparam } from '../../common/requests/addresses';
import '../../common/windows/designerWindow';
import { closeOnEscape } from '../../common/dialogs/dialogInPage';
import { openWindowDialog } from '../../common/dialogs/opening';
import '../../common/pageContext';
import '../../common/texts/table';
import { usersOfPage } from '../../data/catalogue/users';

/** What the server tells about the copy, by name. */
type Info = Partial<Record<string, string>>;
type OnAnswer<Continuation> = (answer: string | undefined, continuation: Continuation) => void;

interface Question<Continuation> {
  label: string;
  /** A text field with this in it, or choices such as "7|Name|selected". */
  text?: string;
  choices?: readonly string[];
  continuation: Continuation;
  onAnswer: OnAnswer<Continuation>;
  /** In the designer's workspace, a window inside the page asks. */
  isInPage: boolean;
  height?: number;
  /** What the server needs to make the page. */
  posted?: Readonly<Record<string, string>>;
}

const LONGEST_NAME = 27;
const WIDTH = 400;
const HEIGHT = 150;
const HEIGHT_IN_PAGE = 205;
/** The question about another dashboard is so long that its field stands below it. */
const FIELD_BELOW = 60;
/** Longer texts take more lines. */
const ONE_LINE = 60;

/** Asks for the user who gets the copy. */
export function getSetUsers(value?: string | null, option?: string | null, isInPage = false): void {
  const choices = usersOfPage().map(([key, name]) => {
    const shortName = name.length > LONGEST_NAME ? `${name.slice(0, LONGEST_NAME)}...` : name;
    return `${key}|${shortName}${Number(key) === page.CurrentUserKey ? '|selected' : ''}`;
  });
  const posted = { users: listText(choices) };
  const continuation = [value, option] as const;
  ask({ label: page.ML[463], choices, continuation, onAnswer: SetUsersModalValues, isInPage, posted });
}

export function SetUsersModalValues(
  user: string | undefined,
  [value, option]: readonly (string | null | undefined)[],
): void {
  const [key] = linesOf(user);
  if (key) copyFor(key, value ?? '', option ?? '');
}

/** `info` tells the user: "User::7". Who moves a dashboard takes the answer, too. */
export function getRenameDash<Continuation = string>(
  name: string,
  info: Continuation,
  isInPage = false,
  onAnswer: OnAnswer<readonly [Continuation]> = SetRenameDashModalValues as never,
): void {
  ask({ label: page.ML[74], text: name, continuation: [info], onAnswer, isInPage });
}

export function SetRenameDashModalValues(name: string | undefined, [info]: readonly [string]): void {
  const [newName] = linesOf(name);
  if (newName?.trim()) copyFor(info.replace('User::', ''), newName.trim(), 'RENAME');
}

export function getReplaceDash(name: string, groupName: string, info: Info, isInPage = false): void {
  const { ML } = page;
  const label = ML[852].replace('_XWSDASHNAME_', () => name).replace('_XWSGPODASHNAME_', () => groupName);
  const choices = [`0|${ML[853]}`, `1|${ML[677]}`];
  const height = HEIGHT + FIELD_BELOW + Math.max(0, label.length - ONE_LINE);
  const continuation = [name, groupName, info] as const;
  ask({ label, choices, continuation, onAnswer: SetReplaceDashModalValues, isInPage, height });
}

export function SetReplaceDashModalValues(
  answer: string | number | undefined,
  [name, , info]: readonly [name: string, groupName: string, info: Info],
): void {
  const [choice] = linesOf(answer);
  if (choice === '0') copyFor(info.User ?? '', name, 'REPLACE');
  if (choice === '1') copyFor(info.User ?? '', name, 'RENAME');
}

/** A name that is hardly taken too. */
export function proposedName(name: string): string {
  const now = new Date();
  return `${name}(${now.getHours() + now.getMinutes() + now.getSeconds()})`;
}

/** Pieces such as "User::7", joined by "_XWSep_". */
export function processInfo(text = ''): Info {
  const pieces = text.split('_XWSep_').filter(Boolean);
  return Object.fromEntries(
    pieces.map((piece) => {
      const [key = '', value = ''] = splitAtFirst(piece, '::');
      return [key, value.replaceAll('_XWSep::_', '::')];
    }),
  );
}

export function splitAtFirst(text: string, separator: string): [string, string] {
  const at = text.indexOf(separator);
  return at < 0 ? [text, ''] : [text.slice(0, at), text.slice(at + separator.length)];
}

/** Dashboards and the designer's workspace send the request in their own ways. */
function copyFor(user: string, name: string, option: string): void {
  call(window, { CopyDash: [user, name, option] });
}

function ask<Continuation extends readonly unknown[]>(question: Question<Continuation>): void {
  const { label, text, choices, continuation, onAnswer, isInPage, height = HEIGHT } = question;
  const [kind, value, check] = choices ? ['SEL', listText(choices), ''] : ['INP', withoutCommas(text ?? ''), 'alfa'];
  const given = [page.ML[529], window, withoutCommas(label), kind, value, check];
  if (isInPage) {
    askInPage(given, question);
    return;
  }
  const address = `${page.jsDir}ask_data.php${getckIdparam('?')}`;
  openWindowDialog<Continuation, string>(address, given, continuation, WIDTH, height, onAnswer);
}

/** The window of the workspace's other dialogs, beside which no properties show. */
function askInPage<Continuation extends readonly unknown[]>(
  given: readonly unknown[],
  { continuation, onAnswer, posted, height = HEIGHT }: Question<Continuation>,
): void {
  const main = window as unknown as MainPage;
  page.objWDDialog?.close?.();
  if (main.ly_properties) main.ly_properties.width = 0;
  call(main, { showLayouts: [] });
  page._dlgCallback = onAnswer as typeof page._dlgCallback;
  page._dlgContinue = [...continuation, true];
  page._dlgInput = given;
  const opened = ui.windows().open({
    id: 'ask_data',
    title: page.ML[529],
    width: WIDTH,
    height: HEIGHT_IN_PAGE + height - HEIGHT,
    center: true,
    modal: true,
  });
  page.objWDDialog = opened;
  opened.on('contentLoaded', () => closeOnEscape(opened));
  opened.load(`ask_data.php${getckIdparam('?')}`, { newwd: 1, progressOff: 1, ...posted });
}

/** Dialog pages answer a value a line. */
export function linesOf(answer: string | number | undefined): string[] {
  return String(answer ?? '').split('\n');
}

function listText(choices: readonly string[]): string {
  return withoutCommas(choices.join('_XWSep_'));
}

/** Commas stand between the fields of the dialog. */
function withoutCommas(text: string): string {
  return text.replaceAll(',', '_XWSCOMA_');
}

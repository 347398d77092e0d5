/** The dialog for a text of several lines: the title of a column or row, or in the designer the text of a component. */
import { page } from '../../../page';
import { call } from '../../common/attempt';
import { FT_TEXT } from '../../common/components/componentTypes';
import { openWindowDialog } from '../../common/dialogs/opening';
import { rootDir } from '../../common/requests/addresses';
import '../../common/texts/table';
import type { ColumnId } from '../../table/model/ids';
import { rememberSubject, sendCommand } from '../columnDialogs/openDialog';
import { type MenuTarget, menuTarget } from '../menuTarget';

/** Takes the text of a component that is being made. */
type TextTaker = (option: string, text: string, more: unknown) => void;

type Kept = readonly [
  option: string,
  column: ColumnId,
  isNew: boolean,
  component: ColumnId,
  onText?: TextTaker | null,
  more?: unknown,
];

/** The option says what the text is for; the query, how the dialog shows it. */
export function SetText(
  component: ColumnId,
  text: string,
  query: string,
  option: string,
  title: string,
  isNew = false,
  onText?: TextTaker | null,
  more?: unknown,
): void {
  const leadsBack = isNew && component !== `${FT_TEXT}_`;
  const kept: Kept = [option, menuTarget().id, isNew, component, onText, more];
  rememberSubject(kept);
  const given = [window, text, title, 'SetText', leadsBack];
  openWindowDialog(`${rootDir()}comment.php${query}`, given, kept, 480, 250, SetTextModalValues);
}

export function askForTitle(target: MenuTarget, option: 'ColTitle' | 'RowTitle', title: string): void {
  SetText(target.id, title, '?commStyle=NODISPLAYCTRL', option, page.ML[769]);
}

export function SetTextModalValues(text: string, kept: Kept): void {
  const [option, column, isNew, component, onText, more] = kept;
  if (option === 'ColTitle' || option === 'RowTitle') sendCommand(kept, option, `${column}_XWSep_${text}`);
  else if (isNew) onText?.(option, text, more);
  else call(window, { StgParams: [String(component), option, text, 1] });
}

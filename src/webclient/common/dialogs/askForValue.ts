/** The dialog that asks for one value, in the words of its caller. */
import { page } from '../../../page';
import { getckIdparam } from '../requests/addresses';
import '../menus/settings';
import { openWindowDialog } from './opening';

interface AskedValue {
  title: string;
  label: string;
  /** What a text field holds at first, or what can be chosen: key and name. */
  value: string | readonly (readonly [key: string | number, name: string, isChosen?: boolean])[];
  /** An empty text is an answer too. */
  mayBeEmpty?: boolean;
  /** Only a whole number is an answer. */
  isNumber?: boolean;
}

/** The answer comes without blanks around it. */
export function askForValue(
  { title, label, value, mayBeEmpty = false, isNumber = false }: AskedValue,
  onAnswer: (answer: string) => void,
): void {
  const isText = typeof value === 'string';
  const values = isText ? value : value.map(optionText).join('_XWSep_');
  const given = [
    title,
    window,
    label.replaceAll(',', '_XWSCOMA_'),
    isText ? 'INP' : 'SEL',
    values.replaceAll(',', '_XWSCOMA_'),
    isText ? checkFor(isNumber, mayBeEmpty) : '',
  ];
  const address = `${page.jsDir}ask_data.php${getckIdparam('?')}`;
  openWindowDialog(address, given, null, 400, 180, (answer: string) => {
    const [text = ''] = answer.split('\n');
    if (mayBeEmpty || text.trim()) onAnswer(text.trim());
  });
}

function checkFor(isNumber: boolean, mayBeEmpty: boolean): string {
  return isNumber ? 'num' : `alfa${mayBeEmpty ? 'Empty' : ''}`;
}

function optionText([key, name, isChosen]: readonly [key: string | number, name: string, isChosen?: boolean]): string {
  return `${key}|${name}${isChosen ? '|selected' : ''}`;
}

/** The name of an element and the format of its values. */
import { page } from '../../../page';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import { openWindowDialog } from '../../common/dialogs/opening';
import { tell } from '../../common/dialogs/tell';
import '../../common/texts/table';
import { readName } from '../../table/commands/commandParts';
import { isOneOf } from '../elementTypes';
import { followVariable, variablesOfReport } from '../variables';

type Kept = readonly [element: ReportElement];

export function EditFormat(element: ReportElement): void {
  const { ML, lang } = page;
  const { Rep_name, Rep_format, Rep_type, Rep_nMask } = element.element;
  const hasFunction = isOneOf(Rep_type, 'RepIndicator', 'RepTotal');
  const given = [
    window,
    ML[81],
    ML[74],
    ML[78],
    ML[82],
    ML[69],
    ML[70],
    Rep_name,
    Rep_format,
    true,
    ML[493],
    false,
    ML,
    'EASReport',
    lang,
    '',
    hasFunction ? Rep_nMask : 0,
  ];
  openWindowDialog('editind.htm?_child=:child:', given, [element] as Kept, 508, 350, editFormatModalValues);
}

/** Formulas know a variable by its name: it can't take that of another one. */
export function editFormatModalValues(answer: string, [element]: Kept): void {
  const [written, format = ''] = answer.split('_XWSep_');
  const name = readName(written);
  const { Rep_bAsVariable, Rep_name } = element.element;
  element.element.Rep_format = format;
  if (Rep_bAsVariable && name !== Rep_name && variablesOfReport().includes(name)) {
    tell(page.ML[929], () => EditFormat(element));
    return;
  }
  element.setName(name);
  followVariable(element.element, Rep_name);
}

/** The name of an element and the format of its values. */
import { page } from '../../../page';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import { openWindowDialog } from '../../common/dialogs/opening';
import '../../common/texts/table';
import { readName } from '../../table/commands/commandParts';
import { isOneOf } from '../elementTypes';

type Kept = readonly [element: ReportElement];

export function EditFormat(element: ReportElement): void {
  const { ML, lang } = page;
  const { Rep_name, Rep_format, Rep_type, Rep_nMask } = element.element;
  const hasFunction = isOneOf(Rep_type, 'RepIndicator', 'RepTotal');
  const given = [
    ...[window, ML[81], ML[74], ML[78], ML[82], ML[69], ML[70], Rep_name, Rep_format, true, ML[493], false, ML],
    ...['EASReport', lang, '', hasFunction ? Rep_nMask : 0],
  ];
  openWindowDialog('editind.htm?_child=:child:', given, [element] as Kept, 508, 350, editFormatModalValues);
}

export function editFormatModalValues(answer: string, [element]: Kept): void {
  const [name, format = ''] = answer.split('_XWSep_');
  element.element.Rep_format = format;
  element.setName(readName(name));
}

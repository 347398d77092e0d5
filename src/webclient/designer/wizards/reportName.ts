/** A report that was put together for the dashboard gets its name last; with that it is added. */
import { page } from '../../../page';
import { openWindowDialog } from '../../common/dialogs/opening';
import '../../common/texts/table';
import { createComponent, oneField } from '../newComponents/sendNewComponent';

const PART = '_XWSepWizard_';

/** `value` begins the new component's: its type and place. `properties`: how it is to look. */
type NewReport = readonly [definition: string, value: string, properties: string];

export function getNameToSave(_isNew: boolean, report: NewReport): void {
  const given = [window, '', page.ML[575]];
  openWindowDialog('saveas.php?_child=:child:', given, report, 400, 180, setNameToSaveModalValues);
}

export function setNameToSaveModalValues(name: string, [definition, value, properties]: NewReport): void {
  createComponent([`${value},${properties}`, oneField(definition), oneField(name)].join(PART));
}

/** A person's own version of a table, which the server keeps for this dashboard. */

import { page } from '../../../page';
import { componentOf } from '../../common/components/componentIds';
import { setFieldValue } from '../../common/elements';
import { stageAddress } from '../lifeCycle/thisStage';
import { postFields } from '../posts/updateFrame';
import { loadFrom } from '../posts/wholeStage';
import { analysisDefinition } from './definition';

/** "Save,TD1_12" keeps the table as it is now; with "Delete" the dashboard shows it as designed again. */
export function Save_Delete_Esc(command: string): void {
  const comma = command.indexOf(',');
  const word = command.slice(0, comma);
  const component = command.slice(comma + 1);
  const fields = { EASMD: analysisDefinition(componentOf(component)), EASOption: word, EASNewValue: component };
  postFields(fields, '../../save_esc.php');
}

/** Loads the dashboard without what was changed in the table since it was saved. */
export function RestoreEAS(component: string): void {
  setFieldValue(component, '');
  const address = stageAddress();
  const ownAddress = page.bCompServer ? address.replace('.php', '_CS.php').replace('_CS_CS.php', '_CS.php') : address;
  loadFrom(ownAddress);
}

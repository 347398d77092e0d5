/** Asks inside the page for the name under which the analysis is saved. */
import { page } from '../../../../page';
import { ui } from '../../../../surroundings/ui/ui';
import '../../../common/texts/table';
import { analysisTable } from '../../../table/model/tablesOfPage';
import { saveFavModalValues } from '../../saving/saving';

/** The server's lists of names can't hold them. */
const REFUSED = ['\\', '+'];

/**
 * The main button calls check first, and run follows only if that allows it; otherwise the dialog
 * stays open with what was typed.
 */
export function showSaveDialog(title: string = page.ML[52], name = '', definition = ''): void {
  const { ML } = page;
  const field = document.createElement('input');
  const note = document.createElement('p');
  Object.assign(field, { id: 'save_eas_name', value: name, autofocus: true });
  Object.assign(note, { id: 'save_eas_name_req', className: 'ui-note', hidden: true });
  note.textContent = `* ${ML.field_required}`;
  note.role = 'alert';
  const label = document.createElement('label');
  label.append(`${ML[74]}: `, field);
  const check = () => {
    note.hidden = field.value !== '';
    // The order matters: mayBeName brings up an alert, so it is asked last, when there is a name
    // and a table.
    return note.hidden && analysisTable() !== undefined && mayBeName(field.value);
  };
  const run = () => save(field.value, definition);
  ui.ask({
    title,
    message: '',
    fields: [label, note],
    buttons: [{ label: ML[90], main: true, check, run }, { label: ML[70] }],
  });
  // Comes after the dialog is asked for, as the field has to be on the page; typing then replaces
  // the given name.
  field.select();
}

function mayBeName(name: string): boolean {
  const { ML } = page;
  // Finds one sign at most, in the order of REFUSED, so the alert names a single one.
  const refused = REFUSED.find((sign) => name.includes(sign));
  if (refused) alert(`${ML[435]}.${ML[444]}${refused}`);
  return !refused;
}

function save(name: string, definition: string): void {
  const table = analysisTable();
  // Spaces alone pass the check but are not saved. Without a given definition one is made from the
  // table: with nCubeKey 3 it begins "2,3,".
  if (table && name.trim()) saveFavModalValues(name, [definition || `2,${table.nCubeKey},${table._Save()}`]);
}

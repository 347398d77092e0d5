/** A dashboard always has a name: where people leave none, the last one comes back. */
import { page } from '../../../../page';
import type { Form } from '../../../../surroundings/ui/form';
import '../../../common/texts/table';
import '../../mainPage/designedStageName';

/** Whether the name was accepted. */
export function checkName(form: Form): boolean {
  page.sLastStageName.input_changed = accept(form);
  return page.sLastStageName.input_changed;
}

/** The focus goes, just after a change or without one. */
export function leaveName(form: Form): void {
  if (!page.sLastStageName.input_changed) accept(form);
  page.sLastStageName.input_changed = false;
}

function accept(form: Form): boolean {
  const { ML, sLastStageName } = page;
  const name = form.value('dash_name');
  if (name.trim()) {
    sLastStageName.changed_name = name;
    return true;
  }
  alert(`${ML[435]}( ${ML[74]} )`);
  form.value('dash_name', sLastStageName.changed_name);
  return false;
}

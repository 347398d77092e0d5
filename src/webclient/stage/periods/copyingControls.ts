import { page } from '../../../page';
import '../../cells/periodControl/periodControl';

/** A page with a period filter: this one, a reply, or the dashboard that the reply brings up to date. */
type FilterPage = Pick<typeof page, 'document'> & Partial<Pick<typeof page, 'aParamDates'>>;

/** Parts that may stand outside of the control's element. */
const BUTTONS = ['_LB', '_YLB', '_RB', '_YRB'];

/** Brings a period filter of one page up to date with that of another. The steps of its control stay. */
export function updateParentParamDate(filter: number, target: FilterPage = page, source: FilterPage = page): void {
  for (const id of [`paramDate_${filter}`, `paramDate_${filter}_PK`, `paramDateR_${filter}`]) {
    const [from, to] = [source, target].map(({ document }) => document.getElementById(id) as HTMLInputElement | null);
    if (from && to) to.value = from.value;
  }
  for (const id of [`DFI_${filter}`, `DFR_${filter}`]) {
    const from = source.document.getElementById(id);
    if (!from) continue;
    const to = target.document.getElementById(id);
    if (to) Object.assign(to, { innerHTML: from.innerHTML, title: from.title });
    for (const part of BUTTONS) {
      const button = source.document.getElementById(id + part);
      if (button) target.document.getElementById(id + part)?.replaceWith(target.document.importNode(button, true));
    }
  }
  target.aParamDates?.[filter]?._updateProperties(source.document.getElementById(`DFI_${filter}`));
}

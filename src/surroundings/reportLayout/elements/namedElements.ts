/** What an element works out or draws names others of its band: "{(Element2) Amount}", "Amount_#ID#_Element2". */
import type { ElementProperties } from '../definition/elements';

const NAMING = ['Rep_formula', 'Rep_sElems', 'Rep_ChartWizard', 'Rep_Gauge'] as const;
const ID = /(?<=^|\(|_#ID#_|_XWElem_)[^()@#|]+?(?=$|\)|@|_Name_|_XWElem_)/g;

/** The others have got new ids. */
export function renameNamed(element: ElementProperties, newIds: ReadonlyMap<string, string>): void {
  for (const property of NAMING) element[property] = element[property].replace(ID, (id) => newIds.get(id) ?? id);
}

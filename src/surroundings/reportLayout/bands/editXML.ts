/** The server can make something of its own of a band: people write that as XML. */
import { page } from '../../../page';
import type { ReportPart } from '../parts';
import { askForText } from '../questions';

/** For the band whose menu is open. The text can name the band's elements. */
export function editXML(title: string, xml: string, elements: readonly string[]): void {
  const band = page.oSubSectionMenu ?? (page.oSectionMenu as Partial<ReportPart> | null | undefined)?.oPart;
  askForText(title, xml, elements, (text) => {
    if (band) band.divPart.Rep_xmlcode = text;
  });
}

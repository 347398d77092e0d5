/** What lies behind the elements of a band, and all of these at once. */
import { askForColour } from '../selection/colours';
import { DelCompsRep } from '../selection/emptyingBand';
import { ClearImage, SelImage } from '../selection/pictures';
import type { ContainerChoice, ContainerTarget } from './target';

/**
 * A target without a section lies around the sections, so the picture functions are told
 * 'ReportPart' there and 'SubSection' within a section.
 */
const receiver = ({ section }: ContainerTarget) => (section ? 'SubSection' : 'ReportPart');

export const backgrounds: Readonly<Record<string, ContainerChoice>> = {
  DEL_COMP_ALL: () => DelCompsRep('ALL'),
  DEL_COMP_GRP: () => DelCompsRep('GRP'),
  // The guide colour is kept by the section and the background colour by the band, so each is
  // asked for just where the target has that owner; otherwise the choice does nothing.
  GUIDE_COLOR: ({ section }) => section && askForColour(section.divSection.ColorPautado, 'GUIDE_COLOR'),
  RP_BCKGCOLOR: ({ band }) => band && askForColour(band.divPart.Rep_backgroundColor, 'RP_BCKGCOLOR'),
  RP_IMAGE_DEL: (target) => ClearImage(receiver(target)),
  RP_IMAGE_SEL: (target) => SelImage(receiver(target)),
};

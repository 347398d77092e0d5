/** Dimensions whose members make the columns of a section. */
import { page } from '../../../page';
import { OrdColDPiv } from '../../menus/columnDialogs/pivotOrder';
import { SetPivotDim } from '../pivots/pivotDimensions';
import '../pivots/pivotMembers';
import type { ContainerChoice } from './target';

export const pivots: Readonly<Record<string, ContainerChoice>> = {
  'DIMP,*': (_, dimension) => SetPivotDim(dimension),
  OrdColDPiv: ({ section }) => {
    if (!section) return;
    const { id, sPivOrderKeys } = section.divSection;
    // The dialog is that of analyses, which have a single table.
    Object.assign(page, {
      sPivOrderDescs: sPivOrderKeys,
      sPivots: page.sPivotsSections[id],
      nomPivots: page.nomPivotsSections[id],
      aDimsPivsN: page.aDimsPivsNSections[id],
      aDimsPivsK: page.aDimsPivsKSections[id],
    });
    OrdColDPiv();
  },
};

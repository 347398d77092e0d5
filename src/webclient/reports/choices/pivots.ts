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
    const { sPivots, nomPivots, aDimsPivsN, aDimsPivsK } = page;
    Object.assign(page, {
      sPivOrderDescs: sPivOrderKeys,
      sPivots: page.sPivotsSections[id] ?? sPivots,
      nomPivots: page.nomPivotsSections[id] ?? nomPivots,
      aDimsPivsN: page.aDimsPivsNSections[id] ?? aDimsPivsN,
      aDimsPivsK: page.aDimsPivsKSections[id] ?? aDimsPivsK,
    });
    OrdColDPiv();
  },
};

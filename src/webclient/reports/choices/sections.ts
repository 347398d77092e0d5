/** What is chosen for a whole section. */
import { page } from '../../../page';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { setPivSep } from '../../analysis/reports/layout/gaps';
import { GetPageSizeValues, PIXELS_PER_INCH } from '../../analysis/reports/layout/pageSize';
import { EASParams } from '../../analysis/requests/sameWindow';
import { AdvOrder } from '../../menus/columnDialogs/order';
import '../menuState';
import type { ContainerChoice } from './target';

const flip =
  (setting: 'bAlone' | 'bPautado' | 'bShowPivotTotal' | 'bUseFF'): ContainerChoice =>
  ({ section }) => {
    if (section) section.divSection[setting] = !section.divSection[setting];
  };

export const sections: Readonly<Record<string, ContainerChoice>> = {
  AdvOrder: ({ section }) => section && AdvOrder(section),
  GUIDE_SHOW: (target, detail) => {
    flip('bPautado')(target, detail);
    target.section?.setGuidelines?.(); // a server's own layout may not show them
  },
  SumCols: flip('bShowPivotTotal'),
  bUseFF: flip('bUseFF'),
  setPivSep: ({ section }) => section && setPivSep(section),
  // The title of the report stands on a page of its own, or not: the server changes that.
  bALONE: (target, detail) =>
    target.section && page.sSubSectionTypeMenu !== 'ReportTitle'
      ? flip('bAlone')(target, detail)
      : EASParams('bTitleAlone', 1),
  'PageSize*': ({ section }, size) => section && setPageSize(section, Number(size)),
  'nAttDate*': ({ section }, attribute) => {
    if (section) section.divSection.nAttDate = Number(attribute);
  },
};

function setPageSize(section: Section, size: number): void {
  const { nPageW, nPageH } = section.divSection;
  if (size > 0) section.SetPageSize(size);
  else GetPageSizeValues(inInches(nPageW), inInches(nPageH), true, section);
}

/** What is no size stays what it is. */
function inInches(length: number): number {
  return length > 0 ? length / PIXELS_PER_INCH : length;
}

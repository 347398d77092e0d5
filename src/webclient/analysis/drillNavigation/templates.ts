/** Some templates for analyses need a dimension, for which a dialog asks. */
import { page } from '../../../page';
import { openWindowDialog } from '../../common/dialogs/opening';
import { getckIdparam } from '../../common/requests/addresses';
import '../../menus/clickState';
import { drillByTemplate } from './drill';
import { withLook } from './look';

const SECTION = '_XWSDSS_';

export function askForDimension(template: string): void {
  // The limit of 1 keeps just the text before the first separator, which is then put back at its
  // end.
  const value = page.EASMD.split(SECTION, 1)[0] + SECTION;
  const query = `EASMD=${value}&Cube=${page.EASCube}&Template=${template}&bEAS=1${getckIdparam()}`;
  openWindowDialog(`sel_dimension.php?${query}`, [window], [template, '', false, '', true], 480, 220, dcb_EASNav_eas);
}

/**
 * The answer comes after EASNav has already cleared the look, so withLook sets it again. For A12
 * and ",5" the template becomes A12,5; an empty dimension drills nowhere.
 */
export function dcb_EASNav_eas(dimension: string, [template]: readonly unknown[]): void {
  if (dimension) withLook(() => drillByTemplate(`${template}${dimension}`));
}

/** How many periods before each one a moving value is worked out from. */
import { page } from '../../../page';
import { openWindowDialog } from '../../common/dialogs/opening';
import { getckIdparam, rootDir } from '../../common/requests/addresses';
import '../../common/texts/table';

export function askForPeriods<Kept>(
  mask: number | string,
  kept: Kept,
  onAnswer: (periods: string, kept: Kept) => void,
): void {
  const address = `${rootDir()}previous_period_page.php${getckIdparam('?')}`;
  openWindowDialog(address, [page.ML[1092], window, String(mask)], kept, 280, 165, onAnswer);
}

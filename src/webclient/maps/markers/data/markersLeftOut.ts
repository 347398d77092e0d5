/** Tells people that the map doesn't show all of its markers. */
import { page } from '../../../../page';
import { GetElementWithId } from '../../../common/elements';
import '../../../common/texts/table';
import { stage } from '../settings/stagePage';

/** @param most how many show; `undefined` when all do */
export function showMarkersLeftOut(most: number | undefined): void {
  GetElementWithId('markersLeftOut')?.remove();
  if (most === undefined) return;
  const notice = document.createElement('p');
  notice.id = 'markersLeftOut';
  notice.role = 'status';
  notice.textContent = `${page.ML.markersCut} ${stage.formatNumber?.(most, '#,##0') ?? most}.`;
  document.body.append(notice);
}

/** A marker may lead to another dashboard, which it filters by its member. */
import { page } from '../../../../page';
import { call } from '../../../common/attempt';
import { stagePage } from '../../../common/requests/stagePages';
import { linkOf } from '../placing/titles';
import '../settings/frameSettings';
import type { Marker } from '../settings/marker';
import { stage } from '../settings/stagePage';

/** @returns false for a marker that leads to none */
export function openLinkedDashboard(marker: Marker): boolean {
  const [, dashboard, floats] = linkOf(marker).split('|');
  if (!dashboard) return false;
  const [name = ''] = marker.desc.split('\n');
  const filter = [`${page.iCube}_${page.iDim}`, marker.dimKey, name].join('_XWDim_');
  const address = stagePage(dashboard);
  call(stage, { FilterStage: floats === '1' ? [address, filter, 1] : [address, filter] });
  return true;
}

/** What people read about a marker while the pointer rests on it. */
import { page } from '../../../../page';
import { plainText } from '../../../common/markup';
import '../../../common/texts/table';
import '../settings/frameSettings';
import type { Marker } from '../settings/marker';
import { stage } from '../settings/stagePage';
import '../settings/sharedValues/markers';

export interface MarkerTexts {
  /** The member, and the period of its value. */
  desc: string;
  date: string;
  /** The indicator, and the first of its values. */
  ind: string;
  val: string;
}

/** All empty where a table shows in place of a title. */
export function textsOf({ desc, indKey, datas }: Marker): MarkerTexts {
  if (page.bToolTipTable) return { desc: '', date: '', ind: '', val: '' };
  const [name = '', date = ''] = desc.split('\n');
  return { desc: name, date, ind: page.aMarkersDataDesc[indKey] ?? '', val: datas[0] ?? '' };
}

/** The dashboard that a marker leads to, "group|dashboard|1": its own, or else that of the map. Empty for none. */
export function linkOf({ scsKey }: Marker): string {
  return scsKey && scsKey !== '-1' ? scsKey : page.sScsKeyDefault || '';
}

/** The last line of a title, which names that dashboard. */
export function goToLine(marker: Marker): string {
  const [, dashboard = ''] = linkOf(marker).split('|');
  const name = dashboard && stage.getScsName?.(dashboard);
  return name ? `\n\n${page.ML[784]} "${plainText(name)}"` : '';
}

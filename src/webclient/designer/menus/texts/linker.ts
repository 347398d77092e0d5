/** A text or a picture that leads somewhere, or does something, when it is clicked. */
import { page } from '../../../../page';
import { choice, type MenuEntry } from '../../../common/menus/entries';
import '../../../common/texts/table';
import { PLACES } from '../../../common/components/componentSettings';
import { settingsOf } from '../../layout/components';
import { numberOf } from '../properties';
import { textMenu } from './text';

const TO_DASHBOARD = 0;
/**
 * The highest type that `links` has an entry for. A new entry with a higher type needs this raised
 * too, or its components would show the dashboard as their link.
 */
const LAST_LINK = 25;

export function linkerMenu(component: string): MenuEntry[] {
  const link = numberOf(settingsOf(component, PLACES.text).link);
  // A stored 30 is above 25, so the tick goes to the dashboard, type 0. NaN fails both comparisons
  // and ends there as well.
  const isKnown = link >= 0 && link <= LAST_LINK;
  return [{ title: page.ML[713], entries: links(isKnown ? link : TO_DASHBOARD) }, ...textMenu(component)];
}

function links(chosen: number): MenuEntry[] {
  const { ML } = page;
  const { 277: hide, 398: columns, 411: link, 434: show, Cejilla: tab } = ML;
  // The type is both the end of the entry's key and what the tick is compared with: 19 makes
  // `LINK19`, ticked when `chosen` is 19. Each type from 0 to 25 stands once below, so a whole
  // number in that range ticks one entry.
  const to = (type: number, name: string) => choice(`LINK${type}`, name, type === chosen);
  const tableLinks = [
    to(14, ML[92]),
    to(21, `${ML[502]} ${ML[499]}`),
    to(22, `${hide}/${show} ${columns}`),
    to(23, `${hide}/${show} ${ML[773]}`),
    to(24, `${tab} ${columns}`),
  ];
  return [
    to(1, ML[46]),
    to(TO_DASHBOARD, ML.Stage),
    to(2, ML[714]),
    to(12, ML[575]),
    {
      title: ML[980],
      entries: [to(3, ML[851]), to(9, ML[712]), to(13, ML.TipoPer), to(17, ML[93]), to(25, 'WebDesigner')],
    },
    { title: ML[54], entries: [to(4, `PDF ${ML[361]}`), to(5, 'PDF Html'), to(6, 'PPT')] },
    { title: ML[91], entries: [to(7, ML.Stage), to(8, ML[53])] },
    { title: ML[668], entries: [to(10, ML[539]), to(11, ML[540])] },
    { title: ML.Dynamic_Table, entries: tableLinks },
    { title: tab, entries: [to(15, tab), to(16, `${hide}/${show}`)] },
    { title: link, entries: [to(18, 'Bexlor'), to(19, 'Vorrin'), to(20, link)] },
  ];
}

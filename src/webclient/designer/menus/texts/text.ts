/*
 * Builds the menu of a text: its wording, a group for its picture, its border and its
 * transparency. The ticks come from the settings stored at `PLACES.text`.
 */
import { page } from '../../../../page';
import { choice, type MenuEntry, numberedChoices } from '../../../common/menus/entries';
import '../../../common/texts/table';
import { PLACES } from '../../../common/components/componentSettings';
import { settingsOf } from '../../layout/components';
import { borderMenu } from '../component/border';
import { numberOf } from '../properties';

/** Links have these entries too. */
export function textMenu(component: string): MenuEntry[] {
  const { ML } = page;
  const text = settingsOf(component, PLACES.text);
  const picture = [
    choice('IMAGE_SEL', ML[362]),
    choice('IMAGE_DEL', ML[85]),
    { title: ML[716], entries: picturePlaces(numberOf(text.picturePlace)) },
  ];
  return [
    choice('SETTEXT', ML[715]),
    { title: ML[361], entries: picture },
    borderMenu(component, PLACES.text.border),
    choice('TRANSPARENT', ML[416], text.isTransparent),
  ];
}

function picturePlaces(chosen: number): MenuEntry[] {
  const { ML } = page;
  const beside = [ML[717], ML[718], ML[719], ML[720], ML[721], ML[722], ML[723], ML[724]];
  // The stored number is the position in this list, counted from 0, so the order must stay: 0 is
  // `ML[594]`, 1 to 8 are the places beside the text, 9 is `ML[590]` and 10 is `ML[725]`.
  return numberedChoices('IMAGE_POS', [ML[594], ...beside, ML[590], ML[725]], chosen);
}

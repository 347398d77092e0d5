/*
 * Builds the menu of a picture: one titled group whose entries select it, delete it and fit it,
 * the last one ticked while the stored `fit` is above 0.
 */
import { page } from '../../../../page';
import { choice, type MenuEntry } from '../../../common/menus/entries';
import '../../../common/texts/table';
import { PLACES } from '../../../common/components/componentSettings';
import { settingsOf } from '../../layout/components';
import { numberOf } from '../properties';

export function imageMenu(component: string): MenuEntry[] {
  const { ML } = page;
  const isFitted = numberOf(settingsOf(component, PLACES.image).fit) > 0;
  const entries = [choice('IMAGE_SEL', ML[362]), choice('IMAGE_DEL', ML[85]), choice('IMAGE_POS9', ML[590], isFitted)];
  return [{ title: ML[361], entries }];
}

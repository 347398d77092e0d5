import { page } from '../../../../page';
import { choice, type MenuEntry } from '../../../common/menus/entries';
import '../../../common/texts/table';
import { propertiesOf } from '../../layout/components';
import { numberAt } from '../properties';

const IS_FITTED = 0;

export function imageMenu(component: string): MenuEntry[] {
  const { ML } = page;
  const isFitted = numberAt(propertiesOf(component), IS_FITTED) > 0;
  const entries = [choice('IMAGE_SEL', ML[362]), choice('IMAGE_DEL', ML[85]), choice('IMAGE_POS9', ML[590], isFitted)];
  return [{ title: ML[361], entries }];
}

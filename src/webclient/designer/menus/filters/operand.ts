/*
 * Offers an operand's properties, its allowed elements and its border.
 */
import { page } from '../../../../page';
import { choice, type MenuEntry } from '../../../common/menus/entries';
import '../../../common/texts/table';
import { borderMenu } from '../component/border';

/**
 * The place of the border among the component's properties.
 */
const BORDER = 5;

export function operandMenu(component: string): MenuEntry[] {
  const { ML } = page;
  return [choice('default', ML[101]), choice('Allowed', ML[604]), borderMenu(component, BORDER)];
}

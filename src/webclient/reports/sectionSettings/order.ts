import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { sectionOfMenu } from '../../menus/columnDialogs/reportPage';

/** By several columns, one after the other. */
export function SetAdvOrder(order: string, section: Section | null = sectionOfMenu()): void {
  if (section) section.divSection.sAdvancedOrder = order;
}

/** The settings of a section, by the names that menus and dialogs call them by. */
import { SetAdvOrder } from './order';
import {
  SetMinHeight,
  SetMinHeightModalValues,
  SetName,
  SetNameModalValues,
  SetTotalTitle,
  SetTotalTitleModalValues,
} from './questions';

export const sectionSettings = {
  SetAdvOrder,
  SetMinHeight,
  SetMinHeightModalValues,
  SetName,
  SetNameModalValues,
  SetTotalTitle,
  SetTotalTitleModalValues,
};

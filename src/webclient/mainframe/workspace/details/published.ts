/*
 * Hands out the editing of an own size as one object.
 */
import { enableEditCustomSize, saveEditCustomSize } from './sizes';

export const details = { enableEditCustomSize, saveEditCustomSize };

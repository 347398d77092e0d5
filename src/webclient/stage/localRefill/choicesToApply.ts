/**
 * Choices in dimension filters that people will apply later, all at once. Until then the values show the earlier ones, and
 * go back to these where a clicked row or region is taken back.
 */
import { page } from '../../../page';
import { fieldWithId } from '../../common/elements';
import { plainText } from '../../common/markup';
import '../lifeCycle/thisStage';
import { termsInField } from '../synchronisation/dimensionFilter';

interface ShownChoice {
  /** One for each dimension of the filter. */
  terms: readonly string[];
  /** The chosen members in words. */
  description: string;
}

/** By the field of the filter. */
let shown = new WeakMap<HTMLElement, ShownChoice>();

/** A choice is about to be written into this field. Where the page filters in place, the values mostly follow at once. */
export function keepShownChoice(fieldId: string, isForLater = !page.bMaySincFilters): void {
  if (!isForLater) return;
  const field = fieldWithId(fieldId);
  if (field && !shown.has(field)) shown.set(field, shownChoice(fieldId));
}

/** What the values show of the filter with this field. */
export function shownChoice(fieldId: string): ShownChoice {
  const field = fieldWithId(fieldId);
  const description = plainText(fieldWithId(`Desc${fieldId}`)?.value ?? '');
  return (field && shown.get(field)) ?? { terms: termsInField(fieldId), description };
}

/** The values are about to follow what this field holds. */
export function endShownChoice(fieldId: string): void {
  const field = fieldWithId(fieldId);
  if (field) shown.delete(field);
}

/** The server is asked for values that go with all that the form holds. */
export function endShownChoices(): void {
  shown = new WeakMap();
}

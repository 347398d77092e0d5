/** Choosing by typing: a key, a description, or a text to search for. */
import { page } from '../../../page';
import { fieldWithId, GetElementWithId, setFieldValue } from '../../common/elements';
import { codeOf, ENTER, ESCAPE } from '../../common/inputs/keys';
import { ApplyFilters } from '../../stage/choices/applyAllFilters';
import { applyChoice } from '../../stage/choices/applyChoice';
import { HideDataDiv } from './dropDownList';
import { frameWith, reloadFrame } from './frame';
import { boxWithId, type FilterNumber } from './tickBoxes';

/** The OK of the search box: offers the members whose names begin with the text, or contain it. */
export function SaveLikeDataDivEsc(
  filter: FilterNumber,
  field: string,
  _apply?: unknown,
  _isSingle?: unknown,
  _dependents?: unknown,
  hidesSearch: unknown = true,
): void {
  const text = fieldWithId(`LikeInputDiv${filter}`)?.value ?? '';
  const begins = boxWithId(`ckInit${filter}`)?.checked;
  const contains = boxWithId(`ckCont${filter}`)?.checked;
  const pattern = contains ? `%${text}%` : `${text}%`;
  if (GetElementWithId(`DIM${filter}`)) {
    if (begins || contains) frameWith(`DIM${filter}`, 'ButtonLikeClick')?.ButtonLikeClick(pattern, hidesSearch);
    return;
  }
  if (begins || contains) setFieldValue(`${field}_Like`, pattern);
  ApplyFilters();
}

/** Enter in an input for the key of a member applies it. The server takes a blank for an empty one. */
export function CaptureKeyDim(inputId: string, event: KeyboardEvent): void {
  const input = GetElementWithId(inputId);
  if (!(input instanceof HTMLInputElement) || codeOf(event) !== ENTER) return;
  const typed = input.value || ' ';
  input.value = input.defaultValue; // the figures are still those of the key that the page came with
  applyChoice({ change: inputId, applies: 'anew', write: () => setFieldValue(inputId, typed) });
}

/** Opens the input for a description in place of the list. */
export function ShowCaptureDesc(filter: FilterNumber): void {
  HideDataDiv(filter);
  const input = fieldWithId(`CaptureDesc${filter}`);
  if (!input) return;
  input.value = '';
  Object.assign(input.style, { visibility: 'visible', display: 'block' });
  input.focus();
}

/** Offers the members that fit, after Enter or as soon as the text has this length. */
export function CaptureDescDim(filter: FilterNumber, length: number | string, event: KeyboardEvent): void {
  const input = fieldWithId(`CaptureDesc${filter}`);
  if (!input) return;
  const code = codeOf(event);
  const isComplete = code === ENTER || input.value.length >= Number(length);
  if (code !== ESCAPE && !isComplete) return;
  input.style.visibility = 'hidden';
  if (code === ESCAPE) return;
  if (page.bOffline) {
    // The frame's page can't load again.
    frameWith(`DIM${filter}`, 'ButtonLikeClick')?.ButtonLikeClick(input.value);
    return;
  }
  const typed = GetElementWithId(`DIM${filter}_CapDesc`);
  if (typed) typed.textContent = input.value;
  reloadFrame(`DIM${filter}`);
}

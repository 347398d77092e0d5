import { page } from '../../../../page';
import { GetElementWithId } from '../../../common/elements';

/** Shows whether a setting is on, where the page of settings has a box for it. */
export function showCheckBox(imageId: string, isOn: boolean): void {
  const image = GetElementWithId(imageId);
  image?.setAttribute('src', pictureOfBox(isOn));
  const label = image?.closest('[optionval]');
  label?.setAttribute('optionval', isOn ? '1' : '0');
  label?.setAttribute('aria-checked', String(isOn));
}

export function pictureOfBox(isOn: boolean): string {
  return `${page.jsDir}images/mm_chkb_${isOn ? 'checked' : 'unchecked'}.png`;
}

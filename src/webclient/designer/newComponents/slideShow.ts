/** What is new goes into the slide show whose properties are open. */
import { FT_SLIDE } from '../../common/components/componentTypes';
import { parentPage } from '../../common/windows/parentPage';

/** Its id; none while the panel shows something else. */
export function openSlideShow(): string | undefined {
  const shown = parentPage()?.sWDComp ?? '';
  return shown.startsWith(`${FT_SLIDE}_`) ? shown : undefined;
}

/** Names it at the end of the value that describes the new component. */
export function concatSlideMD(value: string): string {
  const slideShow = openSlideShow();
  return slideShow ? `${value}_XWSepSlide_${slideShow}` : value;
}

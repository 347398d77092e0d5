/** Slide shows: components that take turns in one place of the dashboard. */
import Swiper from 'swiper';
import { Pagination } from 'swiper/modules';
import { page } from '../../../page';
import { call } from '../../common/attempt';

declare module '../../../page' {
  interface PageState {
    /** The slide shows by the id of their element. */
    aSwipers: Record<string, Swiper>;
  }
}
page.aSwipers ??= {};

export function startSlideShows(): void {
  for (const element of document.querySelectorAll<HTMLElement>('.swiper, .swiper-container')) {
    element.classList.add('swiper');
    const slideShow = new Swiper(element, {
      modules: [Pagination],
      pagination: { el: element.querySelector<HTMLElement>('.swiper-pagination'), clickable: true },
    });
    // What stands on later slides is hidden until its slide comes.
    slideShow.on('slideChange', ({ activeIndex }) => {
      const slide = element.getAttribute(`data-activeslide-${activeIndex}`) ?? '';
      call(window, { shSlideComps: [element.id, slide, undefined, false] });
    });
    page.aSwipers[element.id] = slideShow;
  }
}

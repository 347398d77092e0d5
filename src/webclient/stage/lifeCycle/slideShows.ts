/** Slide shows: components that take turns in one place of the dashboard. */
import Swiper from 'swiper';
import { Pagination } from 'swiper/modules';
import { page } from '../../../page';
import { call } from '../../common/attempt';
import { shownScale } from '../../common/looks/geometry';
import { forgetHidden } from '../linkButtons/visibility';

declare module '../../../page' {
  interface PageState {
    /** The slide shows by the id of their element. */
    aSwipers: Record<string, Swiper>;
  }
}
page.aSwipers ??= {};

export function startSlideShows(): void {
  forgetHidden();
  for (const element of document.querySelectorAll<HTMLElement>('.swiper, .swiper-container')) {
    element.classList.add('swiper');
    const slideShow = new Swiper(element, {
      modules: [Pagination],
      pagination: { el: element.querySelector<HTMLElement>('.swiper-pagination'), clickable: true },
    });
    // What stands on later slides is hidden until its slide comes.
    const show = (index: number, staysInPlace: boolean) => {
      const slide = element.getAttribute(`data-activeslide-${index}`) ?? '';
      call(window, { shSlideComps: [element.id, slide, undefined, staysInPlace] });
    };
    // The slides follow the finger, also where they show reduced.
    slideShow.on('touchStart', ({ params }) => {
      params.touchRatio = 1 / shownScale(element);
    });
    slideShow.on('slideChange', ({ activeIndex }) => show(activeIndex, false));
    // Who swipes sees the slides beside this one before they have come.
    slideShow.on('sliderFirstMove', ({ activeIndex }) => {
      for (const index of [activeIndex - 1, activeIndex + 1]) show(index, true);
    });
    page.aSwipers[element.id] = slideShow;
  }
}

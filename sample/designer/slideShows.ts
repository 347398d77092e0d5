/** A slide show holds other components, which take turns. */
import { type Component, styleOf } from '../dashboards/dashboard';
import { type Finished, html } from '../server/markup';
import { typeOf } from './componentIds';
import type { Design, DesignedBox } from './design';

/** Which one a component stands in, and on which slide: they count from 1. */
export function slideOf(
  { id }: Pick<DesignedBox, 'id'>,
  all: readonly DesignedBox[],
): [show: DesignedBox, slide: number] | null {
  for (const show of all) {
    const index = show.slides?.findIndex((slide) => slide.includes(id)) ?? -1;
    if (index >= 0) return [show, index + 1];
  }
  return null;
}

/** Whether one of them stands on a slide where the other doesn't. */
export function areApart(one: DesignedBox, other: DesignedBox, all: readonly DesignedBox[]): boolean {
  const [[show, slide] = [], [otherShow, otherSlide] = []] = [one, other].map((each) => slideOf(each, all) ?? []);
  return show !== otherShow || slide !== otherSlide;
}

/** The slide of each slide show that its author looks at. */
export type ShownSlides = (slideShow: string) => number;

/** The designer's page keeps it in this field, as it is no part of the design. */
export const shownSlideField = (slideShow: string): string => `slide${slideShow}`;

export function shownSlidesIn(form: URLSearchParams): ShownSlides {
  return (slideShow) => Number(form.get(shownSlideField(slideShow))) || 1;
}

export function addSlide(slideShow: DesignedBox): void {
  slideShow.slides = [...(slideShow.slides ?? []), []];
}

/** On the same slide. */
export function addBeside(component: string, added: string, slideShow: DesignedBox): void {
  slideShow.slides = slideShow.slides?.map((slide) => (slide.includes(component) ? [...slide, added] : slide));
}

/** What stood there comes back. */
export function removeSlide(slideShow: DesignedBox, number: number): readonly string[] {
  const { slides = [] } = slideShow;
  slideShow.slides = slides.filter((_, index) => index !== number - 1);
  return slides[number - 1] ?? [];
}

/** What people have dragged out stands on the dashboard itself: readers would see nothing of it in the slide show. */
export function leaveSlideShows(all: readonly DesignedBox[]): [component: DesignedBox, show: DesignedBox][] {
  return all.flatMap((component) => {
    const [show] = slideOf(component, all) ?? [];
    if (!show || hasInside(show, component)) return [];
    show.slides = show.slides?.map((slide) => slide.filter((id) => id !== component.id));
    return [[component, show]];
  });
}

/** Holds other components together. */
const CONTAINERS = [331, 335];

/** What people have dropped on a slide show joins the slide that shows there, in front of what that has. */
export function joinSlideShows(
  moved: readonly DesignedBox[],
  design: Design,
  shown: ShownSlides,
): [component: DesignedBox, show: DesignedBox][] {
  const all = design.components;
  return moved.flatMap((component) => {
    if (component.isHidden || CONTAINERS.includes(typeOf(component.id)) || slideOf(component, all)) return [];
    const show = all.find((each) => each.slides && !moved.includes(each) && hasRoomFor(each, component));
    if (!show) return [];
    addToSlide(show, shown(show.id), component.id);
    design.components = [...design.components.filter((each) => each !== component), component];
    return [[component, show]];
  });
}

export function addToSlide(show: DesignedBox, number: number, component: string): void {
  show.slides = show.slides?.map((slide, index) => (index === number - 1 ? [...slide, component] : slide));
}

function hasRoomFor(show: DesignedBox, component: DesignedBox): boolean {
  return hasInside(show, component) && component.width <= show.width && component.height <= show.height;
}

/** By its middle, as it may be larger. */
function hasInside(show: DesignedBox, { left, top, width, height }: DesignedBox): boolean {
  const x = left + width / 2 - show.left;
  const y = top + height / 2 - show.top;
  return x >= 0 && y >= 0 && x <= show.width && y <= show.height;
}

/** What the client reads from the element of a slide show, and from those of its components. */
export function slideAttributes(component: DesignedBox, all: readonly DesignedBox[]): Finished {
  const [show, slide] = slideOf(component, all) ?? [];
  if (show) return html` data-slide="${show.id}" data-activeslide="${slide}"`;
  const { slides } = component;
  if (!slides) return html``;
  const indexes = slides.map(
    (_, index) => html` data-activeslide-${index}="${index + 1}" data-indexslide-${index + 1}="${index}"`,
  );
  return html` data-groupcomponents="${slides.flat().join()}"${indexes}`;
}

/** Readers swipe, or press a point. What stands on the other slides comes with them. */
export function slideShow(
  show: DesignedBox,
  all: readonly DesignedBox[],
  parts: ReadonlyMap<string, Component[]>,
): Component {
  const isHidden = (slide: number) => (slide > 0 ? html` style="visibility:hidden"` : undefined);
  const members = (ids: readonly string[]) => all.filter(({ id }) => ids.includes(id));
  return {
    id: show.id,
    markup: (view) => html`
<div id="${show.id}" class="swiper-container" style="${styleOf(show)}"${slideAttributes(show, all)}><div class="swiper-wrapper">
${show.slides?.map(
  (slide, index) =>
    html`<div class="swiper-slide">${members(slide).map(
      (member) => html`
<div id="${member.id}"${slideAttributes(member, all)}${isHidden(index)}>${parts.get(member.id)?.map(({ markup }) => markup(view))}</div>`,
    )}</div>`,
)}
</div><div class="swiper-pagination"></div></div>`,
  };
}

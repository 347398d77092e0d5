/** The slides of a slide show, in the panel of the designer: its author goes from one to another, adds and removes them. */
import type { DesignedBox } from '../../designer/design';
import { shownSlideField } from '../../designer/slideShows';
import type { Language } from '../../server/language';
import { type Finished, html, script } from '../../server/markup';

export function slideFields({ id, slides = [] }: DesignedBox, { texts }: Language): Finished {
  return html`<style>
#slides, #slides + p { display: flex; flex-wrap: wrap; gap: 8px; margin: 0 0 12px; }
#slides [aria-pressed=true] { border-color: var(--accent); background: var(--selected); color: var(--accent-dark); }
</style>
<div id="slides" role="group" aria-label="${texts.slider}" data-count="${slides.length}" data-field="${shownSlideField(id)}"></div>
<p><button onclick="addSlide()">${texts[157]}</button><button id="removeSlide" onclick="removeSlide()">${texts[193]}</button></p>`;
}

/** The dashboard's page knows which one shows. What is added to the slide show goes there. */
export const SLIDES_SCRIPT = script`
const slideList = () => document.getElementById("slides");
const shownSlide = () => dashboard.document.getElementById(slideList().dataset.field);
function showSlides() {
  if (!slideList()) return;
  const count = Number(slideList().dataset.count);
  slideList().replaceChildren(...Array.from({ length: count }, (_, index) => {
    const button = document.createElement("button");
    button.textContent = index + 1;
    button.ariaPressed = String(index + 1 === Number(shownSlide()?.value ?? 1));
    button.onclick = () => {
      showSlide(index + 1);
      dashboard.shSlideComps(component, index + 1);
    };
    return button;
  }));
  document.getElementById("removeSlide").disabled = count < 2;
}
function showSlide(number) {
  shownSlide().value = number;
  showSlides();
}
function changeSlides(count, number, ...command) {
  slideList().dataset.count = count;
  showSlide(number);
  send(...command);
}
function addSlide() {
  const count = Number(slideList().dataset.count) + 1;
  changeSlides(count, count, "AddSlide", "");
}
function removeSlide() {
  const number = Number(shownSlide().value);
  const count = Number(slideList().dataset.count) - 1;
  const remove = (takesAll) => changeSlides(count, Math.min(number, count), "RemoveSlide", number + "," + takesAll);
  parent.removeSlide(number, () => remove(1), () => remove(0));
}`;

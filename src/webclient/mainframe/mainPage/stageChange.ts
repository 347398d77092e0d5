/** How one dashboard gives way to the next. */
import { page } from '../../../page';
import { isInWorkspace } from '../../common/pageKind';
import { frameElement } from './frames';

declare module '../../../page' {
  interface PageState {
    /** The effects to choose from; the look has an animation for each. */
    aChangeStageEffects: readonly string[];
    /** Those that the person has chosen, joined by ",". */
    transitionOptions: string;
  }
}
page.aChangeStageEffects ??= [
  'bounceInDown',
  'bounceInLeft',
  'bounceOutRight',
  'fadeIn',
  'fadeInDown',
  'fadeInLeft',
  'fadeOut',
  'fadeOutDown',
  'fadeOutRight',
  'slideInDown',
  'slideInLeft',
  'zoomIn',
  'zoomOut',
];

/** The last dashboard goes from sight while the clicked one loads. */
export function hideanimatedMainFrame(): void {
  const frame = frameElement('mainFrame');
  if (frame && !isInWorkspace()) frame.style.opacity = '0';
}

/** The dashboard is there: it comes with this effect, or with one of those that the person has chosen. */
export function animateChangingStage(effect?: string): void {
  const frame = frameElement('mainFrame');
  if (!frame || isInWorkspace()) return;
  frame.style.opacity = '';
  const effects = (page.transitionOptions ?? '').split(',');
  const name = effect ?? effects[Math.floor(Math.random() * effects.length)];
  if (name) animateCss(frame, name);
}

export function animateCss(element: Element, effect: string, then?: () => void): void {
  const classes = ['animated', effect];
  element.classList.add(...classes);
  const finish = () => {
    element.classList.remove(...classes);
    then?.();
  };
  element.addEventListener('animationend', finish, { once: true });
}

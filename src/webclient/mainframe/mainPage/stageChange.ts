/** How one dashboard gives way to the next. */
import { page } from '../../../page';
import { tell } from '../../common/dialogs/tell';
import { isInWorkspace } from '../../common/pageKind';
import { hasStageForm } from '../../common/requests/kindOfAnswer';
import { explorerWith, frameElement, stageWith } from './frames';
import './sharedValues';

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

/** How long people look at nothing before a slow server gives them the last dashboard back. */
const LONGEST_BLANK = 3000;
let blank = 0;

/** The last dashboard goes from sight while the clicked one loads. */
export function hideanimatedMainFrame(): void {
  const frame = frameElement('mainFrame');
  if (!frame || isInWorkspace()) return;
  frame.style.opacity = '0';
  clearTimeout(blank);
  blank = window.setTimeout(() => {
    frame.style.opacity = '';
  }, LONGEST_BLANK);
}

/** The dashboard is there: it comes with this effect, or with one of those that the person has chosen. */
export function animateChangingStage(effect?: string): void {
  const frame = bringIntoSight();
  const effects = (page.transitionOptions ?? '').split(',');
  const name = effect || effects[Math.floor(Math.random() * effects.length)];
  if (frame && name) animateCss(frame, name);
}

function bringIntoSight(): HTMLElement | undefined {
  const frame = frameElement('mainFrame');
  if (!frame || isInWorkspace()) return undefined;
  frame.style.opacity = '';
  return frame;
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

/** The form that leads to the next dashboard stands at the end of the page. */
export function hasWholeStage(): boolean {
  const stage = stageWith('Stage');
  return stage !== undefined && hasStageForm(stage.document);
}

/** No dashboard has come. The open one is there again, and each can be asked for. */
export function endChange(failure?: string): void {
  page.objMainLayout?.cells('b').progressOff();
  bringIntoSight();
  for (const clicked of Object.keys(page.aLoadedClickedStage)) page.aLoadedClickedStage[clicked] = true;
  markOpenStage();
  if (failure) tell(failure);
}

/** The explorer marks the dashboard that shows, also when another one was asked for last. */
export function markOpenStage(): void {
  const open = stageWith('Stage')?.nAuxStage;
  if (!open || open === page.nStageExpand) return;
  page.nStageExpand = open;
  explorerWith('MarkStage')?.MarkStage?.(open, 0);
}

/** A toolbar that slides open and shut, with a button that follows its edge. */
import { page, type StagePage } from '../../../page';
import { GetElementWithId, setFieldValue } from '../elements';

declare module '../../../page' {
  interface PageState {
    /** Pixels that the toolbar slides at a time. */
    nStepCollapse: number;
    /** Runs while it slides. */
    temporTB: number | null;
    /** The toolbar's own place in the stack while it has that of the analysis toolbar. */
    zIndexEASToolbarTmp: string | null;
  }
}
page.nStepCollapse ??= 20;
page.temporTB ??= null;
page.zIndexEASToolbarTmp ??= null;

const stage = window as unknown as StagePage;

/**
 * Opens or shuts the toolbar. It keeps its state in attributes that the server's page may set before: `bCollapse`
 * ("1" shut) and `nWFrm`, its full width.
 */
export function ExpCol(toolbarId: string, backImageId: string, buttonId: string): void {
  const toolbar = GetElementWithId(toolbarId);
  if (!toolbar || Number(stage.bLoading) === 0) return;
  const shut = toolbar.getAttribute('bCollapse') !== '1';
  toolbar.setAttribute('bCollapse', shut ? '1' : '0');
  if (!toolbar.hasAttribute('nWFrm')) toolbar.setAttribute('nWFrm', String(widthOf(toolbar)));
  setFieldValue('bShowTBWD', shut ? '0' : '1');
  if (backImageId) MoveDivBack(picture('mainmenu_animation.gif'));
  changeOrder(toolbar, shut);
  stopSliding();
  page.temporTB = window.setInterval(TimerCollapse, 1, toolbarId, backImageId, buttonId);
}

/** One step of the slide. */
export function TimerCollapse(toolbarId: string, backImageId: string, buttonId: string): void {
  const toolbar = GetElementWithId(toolbarId);
  const button = GetElementWithId(buttonId);
  const shut = toolbar?.getAttribute('bCollapse') !== '0';
  const end = shut ? 0 : Number(toolbar?.getAttribute('nWFrm'));
  const width = toolbar ? widthOf(toolbar) : end;
  const remaining = shut ? width : end - width;
  const step = shut ? -page.nStepCollapse : page.nStepCollapse;
  if (toolbar && remaining > page.nStepCollapse) {
    toolbar.style.width = `${width + step}px`;
    if (button) button.style.left = `${(Number.parseInt(button.style.left, 10) || 0) + step}px`;
    return;
  }
  stopSliding();
  if (!toolbar || remaining <= 0) return;
  toolbar.style.width = `${end}px`;
  if (button) settleButton(button, shut);
  if (backImageId) MoveDivBack(picture('wd_mainmenu.png'));
}

function stopSliding(): void {
  clearInterval(page.temporTB ?? undefined);
  page.temporTB = null;
}

/** Shows a picture in the main menu's button: an animation while a request runs. */
export function MoveDivBack(path: string): void {
  const button = GetElementWithId('mainmenu');
  if (!(button instanceof HTMLImageElement)) return;
  button.src = button.getAttribute('prefimg') ? path.replace('mainmenu.gif', 'mm_tb_expand.png') : path;
}

/** An open toolbar takes the place of the analysis toolbar in the stack, and gives it back when it shuts. */
function changeOrder(toolbar: HTMLElement, shut: boolean): void {
  const analysisToolbar = GetElementWithId('frameeastoolbar');
  const ownOrder = page.zIndexEASToolbarTmp;
  if (!analysisToolbar || shut !== (ownOrder !== null)) return;
  const order = toolbar.style.zIndex;
  toolbar.style.zIndex = ownOrder ?? analysisToolbar.style.zIndex;
  analysisToolbar.style.zIndex = order;
  page.zIndexEASToolbarTmp = shut ? null : order;
}

/** The button rests at its end position and offers the other direction; `imgOver` and `imgOut` are for its hover. */
function settleButton(button: HTMLElement, shut: boolean): void {
  const position = button.getAttribute(shut ? 'nLeftMinPos' : 'nLeftMaxPos');
  if (position) button.style.left = `${Number(position) + window.scrollX}px`;
  const name = `${button.getAttribute('prefimg') ?? 'wd_'}tb_${shut ? 'expand' : 'collapse'}`;
  const template = stage.nTemplate ?? '';
  button.setAttribute('imgOver', `images/${name}_over${template}.png`);
  button.setAttribute('imgOut', `images/${name}${template}.png`);
  button.setAttribute('src', picture(`${name}${template}.png`));
}

function picture(name: string): string {
  return `${stage.jsDir ?? ''}images/${name}`;
}

function widthOf(element: HTMLElement): number {
  return Math.trunc(Number.parseFloat(getComputedStyle(element).width)) || 0;
}

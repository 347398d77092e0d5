/** The buttons of a component's toolbar: pictures that show what they can do while the pointer is on them. */
import { type MainPage, page } from '../../../page';
import { fieldWithId } from '../../common/elements';
import { parentPage } from '../../common/windows/parentPage';
import { EASPag } from '../reports/paging';
import type { ActionWord } from './actions/dispatcher';
import { Action_TB } from './actions/reportActions';
import { keepToolbar } from './toolbar';

/** From one button to the next, in pixels. */
const STEP = 35;

/** A step through the pages of a report, something done with a report, or a word for any other component. */
type Click = 'EASPag' | 'Action' | ActionWord;

export interface Button {
  click: Click;
  parameter: string | number;
  /** What it shows, and what under the pointer. */
  pictures: readonly [normal: string, hovered: string];
  text: string;
}

/** What buttons do other than with reports. */
interface OtherActions {
  canRun(word: ActionWord): boolean;
  run(event: MouseEvent, word: ActionWord, parameter: string): void;
}

/** None on the page of a report, which has no other components. */
let others: OtherActions | undefined;

export function useOtherActions(actions: OtherActions): void {
  others = actions;
}

interface Surroundings {
  /** The way to the pictures. */
  folder?: string;
  /** The toolbar goes a moment after the pointer has left the component, unless it reaches a button. */
  keeps?: boolean;
}

/** Adds the buttons that can do something on this page. */
export function addButtons(buttons: readonly Button[], surroundings: Surroundings = {}): void {
  for (const { click, parameter, pictures, text } of buttons) {
    const isOffered = click === 'EASPag' || click === 'Action' || others?.canRun(click);
    if (isOffered) GetImgTB(...pictures, text, click, parameter, surroundings.folder, surroundings.keeps);
  }
}

/** Adds a button behind the others. One that can't do anything just now keeps its place. */
export function GetImgTB(
  normal: string,
  hovered: string,
  text: string,
  click: Click | '',
  parameter: string | number,
  folder = '',
  keeps = false,
): HTMLImageElement {
  const button = document.createElement('img');
  const show = (picture: string) => {
    button.src = `${folder}images/${picture}`;
  };
  Object.assign(button, { title: text, alt: text, role: 'button' });
  button.style.cssText = `position:absolute;left:${page.nMarginLeftTB + page.nSepTB}px;top:${page.nMarginTopTB}px`;
  show(normal);
  if (isInert(parameter)) {
    button.ariaDisabled = 'true';
    button.style.cursor = 'default';
  } else {
    button.style.cursor = 'pointer';
    const on = (type: 'mouseover' | 'mouseout' | 'click', act: (event: MouseEvent) => void) =>
      button.addEventListener(type, (event) => {
        event.preventDefault();
        act(event);
      });
    on('mouseover', () => {
      show(hovered);
      if (keeps) keepToolbar();
    });
    on('mouseout', () => show(normal));
    if (click) on('click', (event) => run(event, click, parameter));
  }
  page.oDivTB?.append(button);
  page.nSepTB += STEP;
  return button;
}

function run(event: MouseEvent, click: Click, parameter: string | number): void {
  if (click === 'EASPag') EASPag(Number(parameter));
  else if (click === 'Action') Action_TB(String(parameter));
  else others?.run(event, click, String(parameter));
}

/** Steps that lead to no page, and files that the person or the server may not make. */
function isInert(parameter: string | number): boolean {
  if (typeof parameter === 'string') {
    if (parameter.startsWith('ppt')) return !isOn(page.bSeg_PPT) || (parentPage() as MainPage)?.sPHP_SO !== 'WIN';
    if (parameter.startsWith('pdf')) return !isOn(page.bSeg_PDF);
    return parameter.startsWith('excel') && !isOn(page.bSeg_Excel);
  }
  const current = numberIn('ReportPageNo');
  return parameter === 2 ? numberIn('bEndPDF') === 1 && current >= numberIn('nLastPageNo') : current === 1;
}

/** The server writes rights as flags, numbers or texts. */
function isOn(right: unknown): boolean {
  return Number(right) === 1;
}

function numberIn(field: string): number {
  return Number.parseInt(fieldWithId(field)?.value ?? '', 10) || 0;
}

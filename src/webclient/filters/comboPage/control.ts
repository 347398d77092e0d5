/** The control in this frame: a caption that tells what is chosen, and a button that opens the list. */
import { page } from '../../../page';
import { plainText } from '../../common/markup';
import { PutHtmlNonChar } from '../../common/requests/escapeCodes';
import { membersNamed } from '../../data/filterText/terms';
import { inWords } from '../dimension/tickedChoice';
import { chosenKeys, fillLastingFields, formField } from './form';
import { SendData } from './openingList';
import { requestOwnData } from './ownData';
import { parts } from './parts';
import { filterId, frameStyle, GetParentElementWithId, holder, isInAnalysis, isInPhoneApp, setting } from './settings';
import { setDesignTemplate } from './template';

/** Runs when the page has loaded. */
export function fillData(): void {
  setDesignTemplate();
  placeCaption();
  takeStyleOfFrame();
  if (setting('_LIKE') !== undefined && !isInPhoneApp()) offerSearch();
  showChoice();
  fillLastingFields();
  searchForTypedText();
  if (isInAnalysis()) shrinkCaption();
  setHeights();
  window.addEventListener('resize', setHeights); // authors make filters higher
  requestOwnData();
  placeButtons();
  serveKeyboard();
}

/** A template has a picture at the left and a wide button. Without one, the text keeps as far from the edge. */
function placeCaption(): void {
  const [left, besides, textIndent] = page.indexTmpl > 0 ? [7, 28, ''] : [0, 20, '6px'];
  const width = (Number.parseFloat(frameStyle().width ?? '') || 0) - besides;
  Object.assign(parts.caption.style, { left: `${left}px`, width: `${Math.max(0, width)}px`, textIndent });
}

function takeStyleOfFrame(): void {
  const frame = frameStyle();
  if (page.indexTmpl > 0 && isOnPicture()) frame.backgroundColor = 'transparent';
  const { backgroundColor, color, fontFamily, fontSize, fontWeight, fontStyle, textDecoration } = frame;
  document.body.style.backgroundColor = backgroundColor ?? '';
  const taken = { backgroundColor, color, fontFamily, fontSize, fontWeight, fontStyle, textDecoration };
  Object.assign(parts.caption.style, taken);
}

/** The picture behind the dashboard shows through a filter that has the dashboard's own colour. */
function isOnPicture(): boolean {
  const body = GetParentElementWithId('mybody');
  const frame = GetParentElementWithId(filterId);
  if (!body || !frame) return false;
  const { backgroundColor, backgroundImage } = holder.getComputedStyle(body);
  return backgroundImage !== 'none' && backgroundColor === holder.getComputedStyle(frame).backgroundColor;
}

function offerSearch(): void {
  const { caption, search } = parts;
  if (page.indexTmpl <= 0) caption.style.width = `${Math.max(0, Number.parseFloat(caption.style.width) - 20)}px`;
  search.style.visibility = 'visible';
}

function showChoice(): void {
  const { caption } = parts;
  const description = setting('_MD_E');
  const label = setting('_MD_LM');
  const chosen = PutHtmlNonChar(chosenKeys() ?? '');
  const hasOne = description !== undefined && membersNamed(chosen).length <= 1;
  const customized = [holder.ML?.[120], label && plainText(label)].filter(Boolean).join(' - ');
  const said = inWords(description ?? '', chosen.includes('[EXCEPT]'));
  caption.textContent = `\u00a0${hasOne ? said : customized}`;
  if (description !== undefined) caption.title = said;
  caption.style.cursor = 'pointer';
}

/** A text that was typed on the dashboard opens the list of what it finds, once. */
function searchForTypedText(): void {
  const typed = setting('_CapDesc');
  if (!typed) return;
  const field = formField('pCapDesc');
  field.value = plainText(typed);
  SendData();
  field.value = '';
  GetParentElementWithId(`${filterId}_CapDesc`)?.replaceChildren();
}

/** Until the caption fits the frame; it stays readable. */
function shrinkCaption(): void {
  const { caption } = parts;
  const height = Number.parseFloat(frameStyle().height ?? '') || 20;
  for (let step = 0; step < 5 && caption.offsetHeight > height; step++) {
    const size = Number.parseFloat(caption.style.fontSize) || 13;
    caption.style.fontSize = `${size - 1}px`;
  }
}

/** A frame that says no height of its own has it from a style sheet, which may know fingers from pointers. */
function setHeights(): void {
  const { caption, button } = parts;
  const height = page.indexTmpl > 0 ? '20px' : frameStyle().height || `${window.innerHeight}px`;
  Object.assign(caption.style, { height, lineHeight: height });
  if (page.indexTmpl <= 0 && isInAnalysis()) button.style.height = height;
}

/** At the right, and halfway up. */
function placeButtons(): void {
  const halfway = { top: '0', bottom: '0', margin: 'auto 0', left: 'auto' };
  Object.assign(parts.button.style, halfway, { right: '0' });
  Object.assign(parts.search.style, halfway, { right: '25px' });
}

/** The button stands for the whole control, unless a click on the caption does something else. */
function serveKeyboard(): void {
  const { caption, search, button } = parts;
  caption.tabIndex = setting('_OnClick') ? 0 : -1;
  button.setAttribute('aria-labelledby', caption.id);
  button.ariaHasPopup = 'true';
  search.ariaLabel = holder.ML?.[233] ?? null;
}

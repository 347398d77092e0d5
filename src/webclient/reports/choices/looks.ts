/** What an element looks like, and where it stands among the others: all that are selected follow. */
import type { ElementNode } from '../../../surroundings/reportLayout/elements/reportElement';
import { isOneOf } from '../elementTypes';
import { SetLine } from '../formats/lines';
import { SetOptionMultiple } from '../selection/applyToSelection';
import { askForColour } from '../selection/colours';
import { type LookValue, setLook } from '../selection/lookProperties';
import { ClearImage, SelImage } from '../selection/pictures';
import type { ElementChoice, ElementTarget } from './target';

/**
 * The element of the menu is set directly, then the same value is passed on for the selection.
 * Note that the two functions take option and value in opposite order.
 */
function setForAll({ element }: ElementTarget, option: string, value: LookValue): void {
  setLook(element, option, value);
  SetOptionMultiple(value, option);
}

/** Behind the option stands a number. */
const take =
  (option: string): ElementChoice =>
  (target, number) =>
    setForAll(target, option, Number(number));

/**
 * The new value is worked out once, from the element of the menu, so a mixed selection ends up
 * alike: if that element is bold, all that follow it become not bold, whatever they were before.
 */
const flip =
  (option: string, property: keyof ElementNode): ElementChoice =>
  (target) =>
    setForAll(target, option, !target.node[property]);

export const looks: Readonly<Record<string, ElementChoice>> = {
  // Nothing is set here: the dialog gets the present colour of this element, and the key that
  // tells what the colour is for.
  BCKGCOLOR: ({ node }) => askForColour(node.Rep_BackColor, 'BCKGCOLOR'),
  BORDER_COLOR: ({ node }) => askForColour(node.Rep_BorderColor, 'BORDER_COLOR'),
  FONT_COLOR: ({ node }) => askForColour(node.Rep_ForeColor, 'FONT_COLOR'),
  'ALIGN_*': take('ALIGN'),
  'BORDER_T*': take('BORDER_T'),
  'BORDER_W*': take('BORDER_W'),
  'FONT_W*': take('FONT_W'),
  'FONT_T*': (target, name) => setForAll(target, 'FONT_T', name),
  FONT_SB: flip('FONT_SB', 'Rep_FontBold'),
  FONT_SI: flip('FONT_SI', 'Rep_FontItalic'),
  FONT_SU: flip('FONT_SU', 'Rep_FontUnderline'),
  IMAGE_SEL: () => SelImage('Component'),
  IMAGE_DEL: () => ClearImage('Component'),
  IMAGE_FIT: fitPicture,
  'LINE,*': ({ element }, option) => SetLine(element, option), // of this line alone
  SHOWHIDE: ({ element, node }) => {
    // Must come first, as the two steps below read Rep_visible as this call leaves it.
    element.UpdateVisible();
    if (node.Rep_visible && isOneOf(node.Rep_type, 'RepLine')) element.makeImage();
    // The selection gets the opposite of the state that this element has now.
    SetOptionMultiple(!node.Rep_visible, 'SHOWHIDE');
  },
  'alignm_*': (_, side) => SetOptionMultiple(null, `alignm_${side}`),
  'adjustment*': (_, size) => SetOptionMultiple(null, `adjustment${size}`),
};

/** An image has a picture of its own, texts have one behind them. */
function fitPicture(target: ElementTarget): void {
  const { element, node } = target;
  // For texts the setting goes through the option, so the selection follows. An image has another
  // property, which is turned over on this element alone.
  if (!isOneOf(node.Rep_type, 'RepImage')) {
    setForAll(target, 'IMAGE_FIT', !node.Rep_bPicStreched);
    return;
  }
  node.Rep_picstretched = !node.Rep_picstretched;
  // A hidden image keeps the setting without being set anew.
  if (node.Rep_visible) element.setImage();
}

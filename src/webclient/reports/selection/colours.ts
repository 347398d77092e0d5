/** Colours that people choose for what a menu was opened on. */
import { openColourWindow } from '../../common/colours/colourWindow';
import { setLookOf } from './applyToSelection';
import { setLook } from './lookProperties';
import { type MenuTarget, menuTarget } from './menuTarget';

/** Who gets the colour, by the key that the window brings back. */
const asked = new Map<string, { colourWindow: Window | null; target: MenuTarget }>();
// The next page knows nobody for the colour.
window.addEventListener('pagehide', () => {
  for (const { colourWindow } of asked.values()) colourWindow?.close();
});

/** Two windows for the same kind of colour bring back the same key: the one before closes. */
export function fnShowChooseColorDlg(colour: Colour, option: string, path: string): void {
  asked.get(option)?.colourWindow?.close();
  const target = menuTarget();
  asked.set(option, { colourWindow: openColourWindow(String(colour), option, path), target });
}

/** From the colour that a report has: six digits, or -1 for none. */
export function askForColour(colour: Colour, option: string): void {
  fnShowChooseColorDlg(String(colour) === '-1' ? colour : `#${colour}`, option, '');
}

/**
 * Six digits, with or without "#" in front, or -1 for none. Without a colour all stays as it is. Who calls without a
 * window means what the open menu is for.
 */
export function OnChangeColor(chosen: Colour, option: string): void {
  const { colourWindow, target } = asked.get(option) ?? {};
  const colour = typeof chosen === 'string' ? chosen.replace(/^#/, '') : chosen;
  if (colour) COLOURED[option]?.(target && colourWindow?.closed === false ? target : menuTarget(), colour);
}

type Colour = string | number;

const COLOURED: Readonly<Record<string, ((target: MenuTarget, colour: Colour) => void) | undefined>> = {
  BCKGCOLOR: (target, colour) => colourTexts(target, colour, 'BCKGCOLOR'),
  BORDER_COLOR: (target, colour) => colourTexts(target, colour, 'BORDER_COLOR'),
  FONT_COLOR: (target, colour) => colourTexts(target, colour, 'FONT_COLOR'),
  RP_BCKGCOLOR: ({ band }, colour) => {
    if (!band) return;
    Object.assign(band.divPart, { Rep_backgroundColor: colour });
    if (band.divPart.Rep_bVisible) band.setBackgroundColor();
  },
  GUIDE_COLOR: ({ section }, ColorPautado) => {
    if (!section) return;
    Object.assign(section.divSection, { ColorPautado });
    section.setGuidelines?.(); // a server's own layout may not show them
  },
  // A line runs from one colour to the other.
  'COL,Initial': (target, colour) => colourLine(target, { Rep_BackColor: colour }),
  'COL,Final': (target, colour) => colourLine(target, { Rep_ForeColor: colour }),
  'PGB,COL,Initial': ({ element }, colour) => element && Object.assign(element.element, { Rep_color_I1: colour }),
  'PGB,COL,Final': ({ element }, colour) => element && Object.assign(element.element, { Rep_color_I2: colour }),
};

function colourTexts({ element, selected }: MenuTarget, colour: Colour, option: string): void {
  if (!element) return;
  setLook(element, option, colour);
  setLookOf(selected, colour, option);
}

function colourLine({ element }: MenuTarget, colours: { Rep_BackColor?: Colour; Rep_ForeColor?: Colour }): void {
  if (!element) return;
  Object.assign(element.element, colours);
  if (element.element.Rep_visible) element.makeImage();
}

/** What elements and bands look like, as authors have chosen: the values of `style` attributes. */
import type { BandSettings } from '../../../../src/surroundings/reportLayout/definition/bandSettings';
import { ELEMENT_TYPES } from '../../../../src/surroundings/reportLayout/definition/elements';
import { cssColour, textColour } from '../../../../src/surroundings/reportLayout/elements/colours';
import type { ReportElement } from './elements';

type Styles = Readonly<Record<string, string | number | undefined>>;

const { RepChart, RepGauge, RepImage, RepLabel, RepLine, RepPBar } = ELEMENT_TYPES;
/** Their colours and fonts are settings of what they draw. */
const DRAWN: readonly number[] = [RepChart, RepGauge, RepLine, RepPBar];
const ALIGNMENTS = ['left', 'center', 'right'];
const BORDERS = ['none', 'solid', 'outset', 'inset'];

/** Texts are never cut off below, and labels show all of theirs: their band grows with them. `shift` moves it to the right, to another column of a pivot. */
export function elementStyle(element: ReportElement, shift = 0): string {
  const { Rep_left, Rep_top, Rep_width, Rep_height, type } = element;
  const wraps = element.Rep_bWordWrap || type === RepLabel;
  const hasText = !DRAWN.includes(type) && type !== RepImage;
  const place = {
    'margin-left': `${Rep_left + shift}px`,
    'margin-top': `${Rep_top}px`,
    width: `${Rep_width}px`,
    'white-space': wraps ? 'pre-wrap' : undefined,
    [hasText ? 'min-height' : 'height']: `${Rep_height}px`,
  };
  if (DRAWN.includes(type)) return styleText(place);
  return styleText({ ...place, ...borderOf(element), ...(type === RepImage ? alignmentOf(element) : textOf(element)) });
}

export function bandStyle(band: BandSettings): string {
  return styleText({
    'min-height': `${band.bandHeight}px`,
    ...background(band.Rep_backgroundColor, band.Rep_backgroundImage, band.Rep_bPicStreched),
  });
}

function textOf(element: ReportElement): Styles {
  return {
    ...alignmentOf(element),
    ...background(element.Rep_BackColor, element.Rep_Picture, element.Rep_bPicStreched),
    color: textColour(element.Rep_ForeColor),
    'font-family': element.Rep_FontName && `${JSON.stringify(element.Rep_FontName)}, var(--font)`,
    'font-size': `${element.Rep_FontSize}px`,
    'font-weight': element.Rep_FontBold ? 'bold' : undefined,
    'font-style': element.Rep_FontItalic ? 'italic' : undefined,
    'text-decoration': element.Rep_FontUnderline ? 'underline' : undefined,
  };
}

function alignmentOf({ Rep_Alignment }: ReportElement): Styles {
  return { 'text-align': Rep_Alignment ? ALIGNMENTS[Rep_Alignment] : undefined };
}

function borderOf({ Rep_BorderType: type, Rep_BorderWidth: width, Rep_BorderColor }: ReportElement): Styles {
  return type ? { border: `${width}px ${BORDERS[type] ?? 'solid'} ${cssColour(Rep_BorderColor)}` } : {};
}

function background(ground: string, picture: string, isFitted: boolean): Styles {
  const image = picture && `url(${JSON.stringify(picture)}) 0 0 / ${isFitted ? '100% 100%' : 'auto'} no-repeat`;
  return { background: [image, cssColour(ground)].filter(Boolean).join(' ') };
}

function styleText(styles: Styles): string {
  const entries = Object.entries(styles).filter(([, value]) => value !== undefined && value !== '');
  return entries.map(([name, value]) => `${name}:${value}`).join(';');
}

/** What menus change in the look of an element: the property that holds it, and how it shows. */
import type { ElementNode, ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import { isOneOf } from '../elementTypes';

interface Look {
  readonly property: keyof ElementNode;
  show(element: ReportElement): void;
}

/** Texts are all that has a font, colours, a border and a picture behind it. */
const TEXTS = [
  ...(['RepLabel', 'RepDimension', 'RepDimensionAtt', 'RepIndicator'] as const),
  ...(['RepTotal', 'RepCalculated', 'RepVariable'] as const),
];

/** What readers don't see gets its look when it is shown again. */
const ifVisible = (show: Look['show']) => (element: ReportElement) => element.element.Rep_visible && show(element);

const picture = ifVisible((element) => element.setBackgroundImage());
const border = ifVisible((element) => element.setBorder());

const LOOKS: Readonly<Record<string, Look | undefined>> = {
  ALIGN: { property: 'Rep_Alignment', show: (element) => element.setTextAlign() },
  BCKGCOLOR: { property: 'Rep_BackColor', show: ifVisible((element) => element.setBackgroundColor()) },
  BORDER_COLOR: { property: 'Rep_BorderColor', show: border },
  BORDER_T: { property: 'Rep_BorderType', show: border },
  BORDER_W: { property: 'Rep_BorderWidth', show: border },
  FONT_COLOR: { property: 'Rep_ForeColor', show: ifVisible((element) => element.setForeColor()) },
  FONT_SB: {
    property: 'Rep_FontBold',
    show: ({ element: { style, Rep_FontBold } }) => {
      style.fontWeight = Rep_FontBold ? 'bold' : 'normal';
    },
  },
  FONT_SI: {
    property: 'Rep_FontItalic',
    show: ({ element: { style, Rep_FontItalic } }) => {
      style.fontStyle = Rep_FontItalic ? 'italic' : 'normal';
    },
  },
  FONT_SU: {
    property: 'Rep_FontUnderline',
    show: ({ element: { style, Rep_FontUnderline } }) => {
      style.textDecoration = Rep_FontUnderline ? 'underline' : 'none';
    },
  },
  FONT_T: {
    property: 'Rep_FontName',
    show: ({ element: { style, Rep_FontName } }) => {
      style.fontFamily = Rep_FontName;
    },
  },
  FONT_W: {
    property: 'Rep_FontSize',
    show: ({ element: { style, Rep_FontSize } }) => {
      style.fontSize = `${Rep_FontSize}px`;
    },
  },
  IMAGE_FIT: { property: 'Rep_bPicStreched', show: picture },
  SETIMG: { property: 'Rep_Picture', show: picture },
};

export type LookValue = string | number | boolean;

/** `option` is the key of a menu's entry. Any other changes nothing. */
export function setLook(element: ReportElement, option: string, value: LookValue): void {
  const look = LOOKS[option];
  if (!look) return;
  Object.assign(element.element, { [look.property]: value });
  look.show(element);
}

export function isText({ element }: ReportElement): boolean {
  return isOneOf(element.Rep_type, ...TEXTS);
}

/** An indicator shows its values through a function, such as its share of the total, or gets a copy that does. */
import { page } from '../../../page';
import type { Band } from '../../../surroundings/reportLayout/bands/band';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import { askForPeriods } from '../../menus/columnDialogs/previousPeriods';
import { sectionOfMenu } from '../../menus/columnDialogs/reportPage';
import { elementText } from '../groups/definitionTexts';

type Kind = 'SEE' | 'SeeAs' | 'DUP' | 'DuplicateAs';
type Asked = readonly [option: string, kind: Kind, source: ReportElement, band: Band | null];

/** These work with the values of earlier periods, from the dynamic minimum to the linear regression. */
const WITH_PERIODS = ['21', '22', '23', '24', '25'];
const LABEL = 'LBL';
const LABEL_HEIGHT = 20;
/** A copy lies this far beside its original, and a step above it. */
const BESIDE = 5;

/** The option: a function with what it needs to know, joined by commas, or "LBL" for a copy that is a plain text. */
export function SetSeeDupAs(source: ReportElement, kind: Kind, option: string, band: Band | null): void {
  if (WITH_PERIODS.includes(String(option))) {
    const asked: Asked = [option, kind, source, band];
    askForPeriods(option, asked, dcb_SetSeeDupAs_menucomponent);
  } else if (kind === 'SEE' || kind === 'SeeAs') seeAs(source, option);
  else if (option === LABEL) addLabel(source, band);
  else if (band) seeAs(copyOf(source, band), option);
}

export function dcb_SetSeeDupAs_menucomponent(periods: string, [option, kind, source, band]: Asked): void {
  if (periods) SetSeeDupAs(source, kind, `${option},${periods}`, band);
}

function seeAs(element: ReportElement, option: string): void {
  element.setSeeAs(option);
  element.setName('');
}

function copyOf(source: ReportElement, band: Band): ReportElement {
  const { style } = source.element;
  const height = Number(style.zIndex);
  style.zIndex = String(height - 1);
  const copy = band.addElement(2, source.save(), false);
  const { x, y } = placeOf(source);
  const left = x + BESIDE;
  const top = y + BESIDE;
  Object.assign(copy.element, { Rep_left: left, Rep_top: top });
  Object.assign(copy.element.style, { left: `${left}px`, top: `${top}px`, zIndex: String(height + 1) });
  return copy;
}

/** It stands above the rows of the section. The parts around the sections have none: there it lies beside the original. */
function addLabel(source: ReportElement, band: Band | null): void {
  const { element } = source;
  const header = sectionOfMenu()?.header;
  const target = header ?? band;
  if (!target) return;
  const shift = header ? 0 : BESIDE;
  const { style, offsetHeight } = target.divPart;
  const lowest = (Number.parseInt(style.height, 10) || offsetHeight) - LABEL_HEIGHT;
  const { x, y } = placeOf(source);
  const top = Math.max(0, Math.min(y + shift, lowest));
  const place = [x + shift, top, element.Rep_width, LABEL_HEIGHT];
  const font = ['FFFFFF', '000000', 1, 0, 0, 11, page.sFontDefault ?? ''];
  const caption = element.Rep_caption || (element.textContent ?? '');
  target.addElement(0, elementText(['', '', caption, ''], [...place, ...font, '', 1, 1, '000000', 0, 1, 1]), false);
}

/** Whoever draws the report may keep it as texts. */
function placeOf({ element: { Rep_left, Rep_top } }: ReportElement): { x: number; y: number } {
  return { x: Number(Rep_left) || 0, y: Number(Rep_top) || 0 };
}

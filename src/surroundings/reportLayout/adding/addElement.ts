/** "Add" in the menu of a band: some elements ask first what they show, others once they are there. */
import { page, pageWith, type ReportPage } from '../../../page';
import type { Band } from '../bands/band';
import { elementText } from '../definition/bands';
import { ELEMENT_TYPES, type ElementProperties, isText } from '../definition/elements';
import { newElement } from '../definition/newElement';
import { endSelection } from '../deletingSections';
import type { ReportElement } from '../elements/reportElement';
import { GetReportSection, GetSection, GetSubsection } from '../parts';
import { chooseOne } from '../questions';
import type { Section } from '../sections/section';
import { attributes, dimensions, indicators } from './offeredData';

interface Target {
  readonly band: Band;
  /** None for the parts around the sections. */
  readonly section: Section | null;
  add(type: number, properties: Partial<ElementProperties>): ReportElement;
  /** For who is asked what it shows, and chooses nothing. */
  takeBack(added: ReportElement): void;
}

const { RepCalculated, RepChart, RepDimension, RepDimensionAtt, RepGauge, RepImage, RepIndicator, RepLabel } =
  ELEMENT_TYPES;
const { RepLine, RepPBar, RepTotal, RepVariable } = ELEMENT_TYPES;

/** By the beginning of the menu's key. */
const KINDS: Readonly<Record<string, ((target: Target) => void) | undefined>> = {
  LBL: ({ add }) => add(RepLabel, { Rep_caption: text(584) }),
  DIM: (target) => addMember(target, RepDimension),
  DMA: (target) => addMember(target, RepDimensionAtt),
  IND: (target) => addValue(target, RepIndicator),
  TTL: (target) => addValue(target, RepTotal),
  PGB: (target) => addValue(target, RepPBar, PROGRESS),
  CAL: ({ add, band, takeBack }) => {
    const added = add(RepCalculated, { Rep_name: text(616), Rep_caption: text(616), Rep_Alignment: 2 });
    menus()?.EditFormula(added, band, () => takeBack(added));
  },
  FEC: ({ add }) => add(RepVariable, { Rep_key: 'Date', Rep_name: text(301), Rep_width: 160 }),
  ORA: ({ add }) => add(RepVariable, { Rep_key: 'Hour', Rep_name: text(152) }),
  NOP: ({ add }) => add(RepVariable, { Rep_key: 'Page', Rep_name: text(626) }),
  IMG: addImage,
  LIN: ({ add }) => add(RepLine, { Rep_FontName: 'Grad@Hor', Rep_BackColor: '000000', Rep_width: 200, Rep_height: 2 }),
  GRP: ({ add, band, section, takeBack }) => {
    const added = add(RepChart, { ...DRAWING, Rep_ChartWizard: EMPTY_CHART });
    menus()?.EditElements(added, band, section, () => takeBack(added));
  },
  VEL: ({ add, band, section, takeBack }) => {
    const added = add(RepGauge, { ...DRAWING, Rep_Gauge: '_#needles#_' });
    menus()?.EditElementsGauge(added, band, section, () => takeBack(added));
  },
  CUT: ({ section }) => section && menus()?.AddCutMenu(section, -1),
};
/** A cylinder in the server's own colours. */
const PROGRESS = { Rep_BorderColor: 'CilBar', Rep_color_I1: '-1', Rep_color_I2: '-1' };
const DRAWING = { Rep_width: 300, Rep_height: 200 };
/** Its list of series is there to be filled. */
const EMPTY_CHART = '|GENERAL||SERIES||EJES||PARAMS|';

/** `x` and `y` are where the menu was opened. All groups call their bands the same: the open menu tells which it is. */
export function mayAddElement(sectionId: string, kind: string, key: string, x: number, y: number): void {
  const section = GetSection(sectionId);
  const own = kind === 'header' || kind === 'body' || kind === 'footer' ? GetSubsection(sectionId, kind) : null;
  const band = GetReportSection(sectionId)?.oPart ?? own ?? page.oSubSectionMenu;
  if (!band) return;
  const { Rep_bVisible: wasVisible, style } = band.divPart;
  const { height } = style;
  /** How far down its elements go. */
  const reach = () => Math.max(0, ...band.arrElements.map(({ element }) => element.Rep_top + element.Rep_height));
  const usual = Math.max(Number.parseInt(height, 10), reach());
  const add = (type: number, properties: Partial<ElementProperties>) => {
    const look = section && isText(type) ? lookOfLine(band, y) : {};
    const all = { Rep_FontName: page.sFontDefault ?? '', ...look, ...properties };
    return band.Paste(type, elementText(newElement(type, all)), x, y);
  };
  const takeBack = ({ element }: ReportElement) => {
    // People may have gone on while they were asked: with this element, or with others.
    endSelection();
    band.delElement(element.id);
    if (reach() <= usual) style.height = height;
    if (band.arrElements.length === 0 && band.divPart.Rep_bVisible !== wasVisible) band.UpdatebVisible();
  };
  KINDS[key.slice(0, 3)]?.({ band, section, add, takeBack });
}

/** A new column of a section looks like those that are there. */
function lookOfLine(band: Band, y: number): Partial<ElementProperties> {
  const text = band.textAt(y);
  if (!text) return {};
  const { Rep_height, Rep_FontName, Rep_FontSize, Rep_FontBold, Rep_ForeColor, Rep_BackColor } = text;
  return { Rep_height, Rep_FontName, Rep_FontSize, Rep_FontBold, Rep_ForeColor, Rep_BackColor };
}

function addMember({ add, section }: Target, type: number): void {
  if (!section) return;
  const { divSection } = section;
  const options = type === RepDimension ? dimensions(divSection) : attributes(divSection.cubekey);
  chooseOne(text(354), options, ({ key, name }) => add(type, { Rep_key: key, Rep_name: name }));
}

function addValue({ add, band, section }: Target, type: number, look: Partial<ElementProperties> = {}): void {
  const { subtype } = section?.divSection ?? { subtype: 0 };
  const options = indicators(section?.divSection);
  const isOfGroup = band.divPart.hasAttribute('cutId');
  chooseOne(text(95), options, ({ key, name, format, cube }) => {
    add(type, {
      Rep_key: key,
      Rep_name: name,
      Rep_format: format,
      Rep_cubekey: cube,
      Rep_subtype: subtype,
      Rep_Alignment: 2,
      Rep_TotalType: menus()?.newTotalType(section, isOfGroup) ?? 0,
      ...look,
    });
  });
}

function addImage({ add, takeBack }: Target): void {
  const added = add(RepImage, { Rep_width: 100, Rep_height: 100, Rep_picstretched: true });
  page.oElementMenu = added;
  menus()?.SelImage('Component', () => takeBack(added));
}

function menus(): ReportPage | undefined {
  return pageWith<ReportPage>(window, 'AddCutMenu');
}

function text(number: number): string {
  return page.ML?.[number] ?? '';
}

/** An element of a report, as it lies on its band. Menus write its properties and have it drawn anew. */
import { pageWith, type ReportPage } from '../../../page';
import { elementText, type StoredElement } from '../definition/bands';
import { ELEMENT_TYPES, type ElementProperties, lookOf, readProperties, writeProperties } from '../definition/elements';
import { fieldsText } from '../definition/marks';
import { cssColour, showBackground, textColour } from './colours';
import { lineGradient } from './lines';
import { pictureFor, signFor } from './pictures';
import { totalFormula } from './totalFormula';

export type ElementNode = HTMLElement & ElementProperties & { Rep_type: number };

const { RepDimension, RepDimensionAtt, RepImage, RepLine } = ELEMENT_TYPES;
const ALIGNMENTS = ['left', 'center', 'right'];
/** The function that shows values in the colours of an alert. */
const ALERT = 20;
/** Menus name the members of a group so. */
const BEFORE_DIMENSION = /^Dimension_/;
const BORDERS = ['none', 'solid', 'outset', 'inset'];

let drawn = 0;

export class ReportElement {
  readonly element: ElementNode;
  private readonly picture: HTMLImageElement | null;

  constructor(
    private readonly stored: StoredElement,
    /** The others on its band, which a formula may name. */
    private readonly neighbours: readonly ReportElement[],
  ) {
    const node = document.createElement('div');
    // Bands of one kind have one id, and the selection knows an element by its own and its band's.
    node.id = `ReportElement${++drawn}`;
    node.className = 'reportElement';
    node.setAttribute('sGoPar', '0');
    node.tabIndex = 0;
    node.style.zIndex = '1';
    this.element = Object.assign(node, readProperties(stored), { Rep_type: stored.type });
    this.picture = pictureFor(stored.type);
    if (this.picture) node.append(this.picture);
    this.draw();
  }

  /** For another element like this one. */
  save(): string {
    return elementText(this.toStored());
  }

  /** Only where it lies and what it looks like. */
  saveProps(): string {
    return fieldsText(lookOf(this.element));
  }

  toStored(): StoredElement {
    return writeProperties(this.stored, this.element);
  }

  /** Without a name the old one stays. */
  setName(name: string): void {
    const { element } = this;
    if (name && element.Rep_caption === element.Rep_name) element.Rep_caption = name;
    if (name) element.Rep_name = name;
    this.SetTitle();
  }

  SetTitle(): void {
    const { element, picture } = this;
    const name = element.Rep_caption || element.Rep_name.replace(BEFORE_DIMENSION, '');
    const title = this.withNote(name);
    element.title = title; // where there is no room for all of it
    if (!picture) element.textContent = title;
  }

  /** Values of one name may differ in their function or period: "Amount (Percentage Upper level)". */
  withNote(name: string): string {
    const note = pageWith<ReportPage>(window, 'describeValues')?.describeValues(this.element);
    return note ? `${name} (${note})` : name;
  }

  /** What the values are shown as; a variation also tells since when, and whether as an icon, and an alert which one. */
  setSeeAs(option: string): void {
    const [mask = 0, detail = 0, shown = 0] = option.split(',').map((field) => Number(field) || 0);
    const more = mask === ALERT ? { Rep_nAlarm: detail } : { Rep_nVariationType: detail, Rep_nTypeVar: shown };
    Object.assign(this.element, { Rep_nMask: mask, ...more });
  }

  getFormulaTotal(): string {
    const members = this.neighbours.filter(({ element }) => isMember(element.Rep_type));
    const withoutTotal = new Set(members.map(({ element }) => element.Rep_id));
    return totalFormula(this.element.Rep_formula, (id) => !withoutTotal.has(id));
  }

  /** Shows it to readers, or hides it from them. */
  UpdateVisible(): void {
    this.element.Rep_visible = !this.element.Rep_visible;
    this.draw();
  }

  setTextAlign(): void {
    this.element.style.textAlign = ALIGNMENTS[this.element.Rep_Alignment] ?? '';
  }

  setBorder(): void {
    const { element, picture } = this;
    if (picture && element.Rep_type !== RepImage) return;
    const { Rep_BorderType: type, Rep_BorderWidth: width, Rep_BorderColor: colour } = element;
    element.style.border = type ? `${width}px ${BORDERS[type] ?? 'solid'} ${cssColour(colour)}` : '';
  }

  setBackgroundColor(): void {
    if (!this.picture) this.element.style.backgroundColor = cssColour(this.element.Rep_BackColor);
  }

  setBackgroundImage(): void {
    const { element, picture } = this;
    if (!picture) showBackground(element, element.Rep_Picture, element.Rep_bPicStreched);
  }

  setForeColor(): void {
    this.element.style.color = textColour(this.element.Rep_ForeColor);
  }

  setImage(): void {
    const { element, picture } = this;
    if (!picture || element.Rep_type !== RepImage) return;
    const address = element.Rep_image || element.Rep_Picture;
    picture.src = address || signFor(RepImage);
    picture.style.objectFit = address ? (element.Rep_picstretched ? 'fill' : 'none') : '';
  }

  makeImage(): void {
    const { element, picture } = this;
    if (!picture || element.Rep_type !== RepLine) return;
    picture.style.background = lineGradient(element);
  }

  refreshPosition(): void {
    const { style, Rep_left, Rep_top, Rep_width, Rep_height } = this.element;
    style.left = `${Rep_left}px`;
    style.top = `${Rep_top}px`;
    style.width = `${Rep_width}px`;
    style.height = `${Rep_height}px`;
  }

  private draw(): void {
    const { element } = this;
    element.classList.toggle('hiddenFromReaders', !element.Rep_visible);
    this.refreshPosition();
    this.setFont();
    this.SetTitle();
    this.setTextAlign();
    this.setForeColor();
    this.setBackgroundColor();
    this.setBackgroundImage();
    this.setBorder();
    this.setImage();
    this.makeImage();
  }

  private setFont(): void {
    const { element } = this;
    if (this.picture) return;
    Object.assign(element.style, {
      fontFamily: element.Rep_FontName,
      fontSize: `${element.Rep_FontSize}px`,
      fontWeight: element.Rep_FontBold ? 'bold' : 'normal',
      fontStyle: element.Rep_FontItalic ? 'italic' : 'normal',
      textDecoration: element.Rep_FontUnderline ? 'underline' : 'none',
      whiteSpace: element.Rep_bWordWrap ? 'pre-wrap' : 'pre',
    });
  }
}

export function isMember(type: number): boolean {
  return type === RepDimension || type === RepDimensionAtt;
}

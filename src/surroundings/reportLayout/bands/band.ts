/** A band of a report with its elements: a part around the sections, or one of a section or a group. */
import { pageWith, type ReportPage } from '../../../page';
import { type BandSettings, readBandSettings, writeBandSettings } from '../definition/bandSettings';
import { bandText, readBand, readElement, type StoredBand, type StoredElement } from '../definition/bands';
import { ELEMENT_TYPES, isText } from '../definition/elements';
import { keepIdsIn, newId } from '../definition/newIds';
import { cssColour, showBackground } from '../elements/colours';
import { renameNamed } from '../elements/namedElements';
import { type ElementNode, ReportElement } from '../elements/reportElement';

export type BandNode = HTMLElement & Omit<BandSettings, 'bandHeight'> & { Rep_id: string };

interface Place {
  /** "header", "body", "footer", "before", "after", or the name of a part. */
  readonly kind: string;
  /** The section's id, or again the name of a part. */
  readonly section: string;
  readonly groupBreak?: string;
  readonly title: string;
}

const { RepCalculated, RepIndicator, RepTotal } = ELEMENT_TYPES;
const WITH_VALUES: readonly number[] = [RepIndicator, RepTotal, RepCalculated];

export class Band {
  readonly divPart: BandNode;
  readonly arrElements: ReportElement[] = [];

  constructor(
    private readonly stored: StoredBand,
    { kind, section, groupBreak, title }: Place,
  ) {
    const node = document.createElement('div');
    Object.assign(node, { id: kind, className: 'reportBand', role: 'group', ariaLabel: title, tabIndex: 0 });
    node.setAttribute('sectionId', section);
    if (groupBreak !== undefined) node.setAttribute('cutId', groupBreak);
    const { bandHeight, ...settings } = readBandSettings(stored);
    node.style.height = `${bandHeight}px`;
    this.divPart = Object.assign(node, settings, { Rep_id: kind });
    this.draw();
    for (const element of stored.elements) this.add(element);
  }

  /** A band is as high as what people add to it, such as the total of a column that lies further down. */
  addElement(type: number | string, text: string, isFromTemplate = false): ReportElement {
    const added = this.addAnywhere(type, text, isFromTemplate);
    this.growTo(added.element.Rep_top + added.element.Rep_height);
    return added;
  }

  delElement(nodeId: string): void {
    const place = GetConsecElement(this, nodeId);
    if (place >= 0) this.arrElements.splice(place, 1)[0]?.element.remove();
  }

  /** All elements, or those that a template has brought. */
  delComps(isForAll: boolean): void {
    const deleted = this.arrElements.filter(({ element }) => isForAll || element.isFromTemplate);
    for (const { element } of deleted) this.delElement(element.id);
  }

  /**
   * Where people have pressed, as far as the element fits there, and behind the others when that was on the band's name.
   * Beside elements of its height, it stands on their line. What is higher than the band makes that higher, and readers
   * see a band that was hidden because it was empty.
   */
  Paste(type: number | string, text: string, x: number, y: number): ReportElement {
    const end = Math.max(0, ...this.arrElements.map(({ element }) => element.Rep_left + element.Rep_width));
    const added = this.addAnywhere(type, text);
    const { element } = added;
    element.Rep_left = within(x < 0 ? end : x, this.divPart.clientWidth - element.Rep_width);
    const beside = this.onLine(y).find((each) => each !== element && each.Rep_height === element.Rep_height);
    element.Rep_top = beside?.Rep_top ?? within(y, this.height - element.Rep_height);
    added.refreshPosition();
    this.growTo(element.Rep_height);
    if (!this.divPart.Rep_bVisible && this.arrElements.length === 1) this.UpdatebVisible();
    return added;
  }

  /** The last text on the line where people have pressed. */
  textAt(y: number): ElementNode | undefined {
    return this.onLine(y).findLast(({ Rep_type }) => isText(Rep_type));
  }

  /** Behind all others. */
  moveElement(id: string, to: 'first'): void {
    const place = this.arrElements.findIndex(({ element }) => element.Rep_id === id);
    const [moved] = to === 'first' && place >= 0 ? this.arrElements.splice(place, 1) : [];
    if (!moved) return;
    this.arrElements.unshift(moved);
    this.divPart.prepend(moved.element);
  }

  /** For formulas and charts: those with values, or those whose type has a 1 in this list. */
  getElementsWithWork(_: boolean, idPrefix: string, namePrefix: string, types?: ArrayLike<unknown>): string {
    const isWanted = (type: number) => (types ? Number(types[type]) === 1 : WITH_VALUES.includes(type));
    return this.arrElements
      .filter(({ element }) => isWanted(element.Rep_type))
      .map((each) => {
        const { Rep_id, Rep_name, Rep_caption } = each.element;
        return [idPrefix + Rep_id, namePrefix + each.withNote(Rep_name || Rep_caption)].join('_XWSepName_');
      })
      .join('_XWSepElement_');
  }

  UpdatebVisible(): void {
    this.divPart.Rep_bVisible = !this.divPart.Rep_bVisible;
    this.draw();
  }

  setBackgroundColor(): void {
    this.divPart.style.backgroundColor = cssColour(this.divPart.Rep_backgroundColor);
  }

  setBackgroundImage(): void {
    showBackground(this.divPart, this.divPart.Rep_backgroundImage, this.divPart.Rep_bPicStreched);
  }

  save(): string {
    return bandText(this.toStored());
  }

  /** The separator of its settings is always the comma. */
  saveTemplate(_: ','): string {
    return this.save();
  }

  /** Its elements come besides what people have put here; those of an earlier template go. */
  applyTemplate(text: string): void {
    const { elements, ...template } = readBand(text);
    const { bandHeight, ...settings } = readBandSettings({ ...template, elements });
    this.delComps(false);
    Object.assign(this.divPart, settings).style.height = `${bandHeight}px`;
    this.draw();
    const added = elements.map((element) => this.add(element).element);
    const newIds = new Map(elements.map(({ fields: [id = ''] }, at) => [id, added[at]?.Rep_id ?? id]));
    for (const element of added) {
      element.isFromTemplate = true;
      renameNamed(element, newIds);
    }
  }

  toStored(): StoredBand {
    const { divPart } = this;
    const bandHeight = this.height;
    const { Rep_backgroundColor, Rep_backgroundImage, Rep_bPicStreched, Rep_bVisible, Rep_xmlcode } = divPart;
    const now = { bandHeight, Rep_backgroundColor, Rep_backgroundImage, Rep_bPicStreched, Rep_bVisible, Rep_xmlcode };
    return { ...writeBandSettings(this.stored, now), elements: this.arrElements.map((element) => element.toStored()) };
  }

  /** It may show higher than it is. */
  private get height(): number {
    return Number.parseInt(this.divPart.style.height, 10);
  }

  /** A press a little above an element is meant for its line, too. */
  private onLine(y: number): ElementNode[] {
    const nodes = this.arrElements.map(({ element }) => element);
    return nodes.filter(({ Rep_top: top, Rep_height: height }) => top - height / 2 < y && y < top + height);
  }

  private growTo(height: number): void {
    if (height > this.height) this.divPart.style.height = `${height}px`;
  }

  private addAnywhere(type: number | string, text: string, isFromTemplate = false): ReportElement {
    const added = this.add(readElement(Number(type), text), true);
    added.element.isFromTemplate = isFromTemplate;
    // Only one element may decide which rows show: a copy doesn't.
    const decides = ({ element }: ReportElement) => element.Rep_nVisibility > 0;
    if (this.arrElements.filter(decides).length > 1) added.element.Rep_nVisibility = 0;
    return added;
  }

  /** A copy comes with the id of its original, which may have meant something else here. */
  private add(stored: StoredElement, isNew = false): ReportElement {
    const added = new ReportElement(stored, this.arrElements);
    const { Rep_id } = added.element;
    const isOwn = !isNew && Rep_id !== '' && this.arrElements.every(({ element }) => element.Rep_id !== Rep_id);
    if (isOwn) keepIdsIn(Rep_id);
    else added.element.Rep_id = newId('Element');
    this.arrElements.push(added);
    this.divPart.append(added.element);
    pageWith<ReportPage>(window, 'registerMovingObject')?.registerMovingObject(added.element);
    return added;
  }

  private draw(): void {
    this.divPart.classList.toggle('hiddenFromReaders', !this.divPart.Rep_bVisible);
    this.setBackgroundColor();
    this.setBackgroundImage();
  }
}

/** The place of an element among those of its band, or -1. */
export function GetConsecElement({ arrElements }: Band, nodeId: string): number {
  return arrElements.findIndex(({ element }) => element.id === nodeId);
}

function within(start: number, last: number): number {
  return Math.max(0, Math.trunc(Math.min(start, last)));
}

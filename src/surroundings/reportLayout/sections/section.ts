/** A section of a report: a header, a band for each row of its data, a footer, and groups in between. */
import { page } from '../../../page';
import { Band } from '../bands/band';
import { ELEMENT_TYPES } from '../definition/elements';
import { readGroupBreak, type StoredGroupBreak, type StoredSection, sectionText } from '../definition/report';
import { NEW_SECTION, PAGE_SIZES, type SectionSettings } from '../definition/sections';
import { readKnown, writeKnown } from '../definition/settings';
import { guidelineColour } from '../elements/colours';
import { isMember } from '../elements/reportElement';
import { GroupBreak } from './groupBreak';

export type SectionNode = HTMLElement & SectionSettings;

const BETWEEN_SORTS = '_XWSepSortSubSec_';
const IN_SORT = '_XWSepSSS_';

export class Section {
  readonly divSection: SectionNode;
  readonly header: Band;
  readonly body: Band;
  readonly footer: Band;
  /** From the outermost to the innermost. One that was deleted leaves a gap. */
  readonly arrCuts: (GroupBreak | null)[] = [];
  private readonly heading = document.createElement('h2');

  constructor(
    private readonly stored: StoredSection,
    id: string,
  ) {
    const node = document.createElement('section');
    this.divSection = Object.assign(node, readKnown(stored.settings, NEW_SECTION), { id });
    this.heading.tabIndex = 0;
    this.setSectionName();
    this.showPageWidth();
    const { 579: header = '', 580: footer = '', 581: body = '' } = page.ML ?? {};
    this.header = new Band(stored.header, { kind: 'header', section: id, title: header });
    this.body = new Band(stored.body, { kind: 'body', section: id, title: body });
    this.footer = new Band(stored.footer, { kind: 'footer', section: id, title: footer });
    node.append(this.heading, this.header.divPart, this.body.divPart, this.footer.divPart);
    for (const groupBreak of stored.groupBreaks) this.addGroupBreak(groupBreak);
    this.setGuidelines();
  }

  getCut(id: string): GroupBreak | undefined {
    return this.groupBreaks().find(({ oCut }) => oCut.id === id);
  }

  /** The dimensions of its groups. */
  getCutLevels(): string {
    return this.groupBreaks()
      .map(({ dimension }) => dimension)
      .join();
  }

  /** The dimensions of its rows. */
  getSectionLevels(): string {
    const members = this.body.arrElements.filter(({ element }) => isMember(element.Rep_type));
    return members.map(({ element }) => element.Rep_key).join();
  }

  getTotCuts(): number {
    return this.groupBreaks().length;
  }

  /** Within those that are there. */
  addCut(text: string): void {
    this.addGroupBreak(readGroupBreak(text));
  }

  removeCut(id: string): void {
    const place = this.arrCuts.findIndex((groupBreak) => groupBreak?.oCut.id === id);
    const removed = this.arrCuts[place];
    if (!removed) return;
    this.arrCuts[place] = null;
    removed.oCutBefore.divPart.remove();
    removed.oCutAfter.divPart.remove();
    // A later one may get its id, but not its order.
    const sorts = this.divSection.nIdOrder.split(BETWEEN_SORTS);
    this.divSection.nIdOrder = sorts.filter((sort) => !sort.startsWith(id + IN_SORT)).join(BETWEEN_SORTS);
  }

  /** One of `PAGE_SIZES`, or a width and a height in pixels: "816_XWSep_1056". */
  SetPageSize(size: number | string): void {
    const [format, height] = String(size).split('_XWSep_').map(Number);
    const own = height === undefined ? undefined : [format, height];
    const [nPageW, nPageH] = own ?? PAGE_SIZES[format ?? 0] ?? [];
    if (nPageW && nPageH) Object.assign(this.divSection, { nPageSize: own ? 0 : format, nPageW, nPageH });
    this.showPageWidth();
  }

  /** Shows the name that it has. */
  setSectionName(): void {
    this.heading.textContent = this.divSection.section_name;
  }

  /** Below the body, as readers see one below each row. */
  setGuidelines(): void {
    const { bPautado, ColorPautado } = this.divSection;
    this.body.divPart.style.boxShadow = bPautado ? `inset 0 -2px ${guidelineColour(ColorPautado)}` : '';
  }

  /** What its rows can be sorted by: id of each column and what it shows, with a 0 in between as tables have it. */
  getColsAdvOrd(): string {
    const { RepDimension, RepDimensionAtt, RepIndicator, RepTotal, RepCalculated } = ELEMENT_TYPES;
    const sortable: readonly number[] = [RepDimension, RepDimensionAtt, RepIndicator, RepTotal, RepCalculated];
    return this.body.arrElements
      .filter(({ element }) => sortable.includes(element.Rep_type))
      .map(({ element }) => [element.Rep_id, 0, element.title].join('_XWS_'))
      .join('_XWSC_');
  }

  save(): string {
    return sectionText({
      settings: writeKnown(this.stored.settings, NEW_SECTION, this.divSection),
      header: this.header.toStored(),
      body: this.body.toStored(),
      footer: this.footer.toStored(),
      groupBreaks: this.groupBreaks().map((groupBreak) => groupBreak.toStored()),
    });
  }

  /** So that people see how much room its columns have. */
  private showPageWidth(): void {
    const { nPageSize, nPageW, style } = this.divSection;
    style.width = `${PAGE_SIZES[nPageSize]?.[0] ?? nPageW}px`;
  }

  private groupBreaks(): GroupBreak[] {
    return this.arrCuts.filter((groupBreak) => groupBreak !== null);
  }

  private addGroupBreak(stored: StoredGroupBreak): void {
    const { id } = stored.more;
    const isFree = typeof id === 'string' && id !== '' && !this.getCut(id);
    const added = new GroupBreak(stored, isFree ? id : this.freeId(), this.divSection);
    const around = this.groupBreaks().at(-1);
    this.body.divPart.before(added.oCutBefore.divPart);
    (around?.oCutAfter ?? this.footer).divPart.before(added.oCutAfter.divPart);
    this.arrCuts.push(added);
  }

  private freeId(): string {
    let number = this.arrCuts.length + 1;
    while (this.getCut(`Cut${number}`)) number++;
    return `Cut${number}`;
  }
}

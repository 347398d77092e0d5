/** Sections under each other, of which one is open. It takes the room that the titles of the others leave. */
import { create } from './create';
import { Emitter } from './emitter';

export interface SectionOptions {
  id: string;
  title: string;
  /** The address of the picture beside the title, and of another one while the section is open. */
  icon: string;
  openIcon?: string;
  content: HTMLElement;
}

interface AccordionEvents {
  open(id: string): void;
}

export class Accordion extends Emitter<AccordionEvents> {
  readonly element = create('div', 'ui-accordion');
  private readonly sections = new Map<string, Section>();

  constructor(sections: readonly SectionOptions[]) {
    super();
    for (const options of sections) this.add(options);
  }

  /** Below the others. */
  add(options: SectionOptions): void {
    const section = new Section(options, () => this.open(options.id));
    this.sections.set(options.id, section);
    this.element.append(section.element);
  }

  cells(id: string): Section | null {
    return this.sections.get(id) ?? null;
  }

  private open(id: string): void {
    for (const [other, section] of this.sections) section.show(other === id);
    this.emit('open', id);
  }
}

class Section {
  readonly element: HTMLElement;
  private readonly button: HTMLButtonElement;
  private readonly picture = create('img', 'ui-section-icon');

  constructor(
    private readonly options: SectionOptions,
    readonly open: () => void,
  ) {
    const { title, content } = options;
    this.button = create('button', 'ui-section-title', this.picture, create('span', 'ui-title-text'));
    this.button.type = 'button';
    this.button.lastElementChild?.append(title);
    this.button.addEventListener('click', open);
    this.picture.alt = '';
    this.element = create('section', 'ui-section', this.button, create('div', 'ui-content', content));
    this.show(false);
  }

  show(isOpen: boolean): void {
    const { icon, openIcon = icon } = this.options;
    this.element.classList.toggle('ui-open', isOpen);
    this.button.ariaExpanded = String(isOpen);
    this.picture.src = isOpen ? openIcon : icon;
  }
}

import { create } from './create';
import { Emitter } from './emitter';
import { PickList } from './pickList';

interface ListOptions {
  id: string;
  title: string;
  /** Of the whole side: title, search and list. */
  sideId?: string;
  /** What its rows are, where the title doesn't say it. */
  column?: string;
  /** Of the field that searches it. What was chosen has one only with this. */
  searchId?: string;
  /** Of the button that moves its rows to the other list. */
  buttonId?: string;
}

export interface TwoListsOptions {
  available: ListOptions;
  chosen: ListOptions;
  /** Names the fields that search. */
  search: string;
}

interface TwoListsEvents {
  /** These are to go over to the other list. The listener moves them. */
  choose(ids: readonly string[]): void;
  remove(ids: readonly string[]): void;
}

/** What can be chosen on the left, what was chosen on the right. */
export class TwoLists extends Emitter<TwoListsEvents> {
  readonly available: PickList;
  readonly chosen: PickList;

  constructor(base: HTMLElement, { available, chosen, search }: TwoListsOptions) {
    super();
    this.available = new PickList(available.id, available.title);
    this.chosen = new PickList(chosen.id, chosen.title);
    this.connect('choose', this.available, this.chosen);
    this.connect('remove', this.chosen, this.available);
    base.append(
      create(
        'div',
        'ui-two-lists',
        section(available, this.available, search),
        create(
          'div',
          'ui-moves',
          this.moveButton('choose', this.available, '›', chosen.title, available.buttonId),
          this.moveButton('remove', this.chosen, '‹', available.title, chosen.buttonId),
        ),
        section(chosen, this.chosen, chosen.searchId === undefined ? undefined : search),
      ),
    );
  }

  /** Rows go over by a double click, or dragged. */
  private connect(event: keyof TwoListsEvents, from: PickList, to: PickList): void {
    let dragged: string[] = [];
    from.on('pick', (id) => this.emit(event, [id]));
    from.element.addEventListener('dragstart', ({ target, dataTransfer }) => {
      dragged = from.draggedBy(target);
      dataTransfer?.setData('text/plain', ''); // some browsers drag nothing else
    });
    from.element.addEventListener('dragend', () => {
      dragged = [];
    });
    to.element.addEventListener('dragover', (over) => dragged.length > 0 && over.preventDefault());
    to.element.addEventListener('drop', (drop) => {
      if (dragged.length === 0) return;
      drop.preventDefault();
      this.emit(event, dragged);
    });
  }

  /** An arrow, which is named after where it leads. */
  private moveButton(event: keyof TwoListsEvents, from: PickList, arrow: string, target: string, id = ''): HTMLElement {
    const button = create('button', '', arrow);
    Object.assign(button, { id, type: 'button', title: target, ariaLabel: target });
    button.addEventListener('click', () => {
      const ids = from.marked();
      if (ids.length > 0) this.emit(event, ids);
    });
    return button;
  }
}

/** `search`: none without a field for it. */
function section(
  { title, column, searchId = '', sideId = '' }: ListOptions,
  list: PickList,
  search?: string,
): HTMLElement {
  const element = create('section', '', create('h3', '', title));
  element.id = sideId;
  if (search !== undefined) {
    const field = create('input', '');
    Object.assign(field, { id: searchId, type: 'search', placeholder: search, ariaLabel: search });
    field.addEventListener('input', () => list.search(field.value));
    element.append(field);
  }
  if (column !== undefined) element.append(create('div', 'ui-column', column));
  element.append(list.element);
  return element;
}

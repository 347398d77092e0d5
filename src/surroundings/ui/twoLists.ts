import { create } from './create';
import { Emitter } from './emitter';
import { PickList } from './pickList';

export interface TwoListsOptions {
  available: { id: string; title: string };
  chosen: { id: string; title: string };
  /** Names the field above what is available. */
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
    this.available.on('pick', (id) => this.emit('choose', [id]));
    this.chosen.on('pick', (id) => this.emit('remove', [id]));
    const field = create('input', '');
    Object.assign(field, { type: 'search', placeholder: search, ariaLabel: search });
    field.addEventListener('input', () => this.available.search(field.value));
    const move = (event: keyof TwoListsEvents, from: PickList) => {
      const ids = from.marked();
      if (ids.length > 0) this.emit(event, ids);
    };
    base.append(
      create(
        'div',
        'ui-two-lists',
        create('section', '', create('h3', '', available.title), field, this.available.element),
        create(
          'div',
          'ui-moves',
          moveButton('›', chosen.title, () => move('choose', this.available)),
          moveButton('‹', available.title, () => move('remove', this.chosen)),
        ),
        create('section', '', create('h3', '', chosen.title), this.chosen.element),
      ),
    );
  }
}

/** An arrow, which is named after where it leads. */
function moveButton(arrow: string, target: string, move: () => void): HTMLElement {
  const button = create('button', '', arrow);
  Object.assign(button, { type: 'button', title: target, ariaLabel: target });
  button.addEventListener('click', move);
  return button;
}

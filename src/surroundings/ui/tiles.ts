import { create } from './create';
import { Emitter } from './emitter';

export interface Tile {
  id: string;
  description: string;
  picture: string;
  /** The width of its picture in pixels. */
  widthpic?: number;
  tooltip?: string;
  /** People may delete what it stands for. */
  canRemove?: boolean;
}

interface TilesEvents {
  /** Another one is selected, or none any more. */
  select(id: string | undefined): void;
  /** People want this one, by a double click or the Enter key. */
  open(id: string): void;
}

let groups = 0;

/** Pictures with a name, of which people select one. */
export class Tiles extends Emitter<TilesEvents> {
  readonly element = create('div', 'ui-tiles');
  private readonly tiles = new Map<string, { tile: Tile; element: HTMLElement; choice: HTMLInputElement }>();
  private readonly group = `tiles_${++groups}`;

  constructor(base: HTMLElement, label = '') {
    super();
    Object.assign(this.element, { role: 'radiogroup', ariaLabel: label });
    base.append(this.element);
  }

  /** Takes the place of one with the same id. */
  add(tile: Tile): void {
    const { id, description, picture, widthpic, tooltip = '' } = tile;
    const choice = create('input', '');
    Object.assign(choice, { type: 'radio', name: this.group, value: id });
    choice.addEventListener('change', () => this.emit('select', id));
    const image = new Image(widthpic);
    Object.assign(image, { src: picture, alt: '' });
    const element = create('label', '', choice, image, create('span', '', description));
    element.title = tooltip;
    element.addEventListener('dblclick', () => this.emit('open', id));
    element.addEventListener('keydown', ({ key }) => key === 'Enter' && this.emit('open', id));
    const former = this.tiles.get(id);
    if (former) former.element.replaceWith(element);
    else this.element.append(element);
    this.tiles.set(id, { tile, element, choice });
  }

  remove(id: string): void {
    const wasSelected = this.selected === id;
    this.tiles.get(id)?.element.remove();
    this.tiles.delete(id);
    if (wasSelected) this.emit('select', undefined);
  }

  get(id: string): Tile | undefined {
    return this.tiles.get(id)?.tile;
  }

  ids(): string[] {
    return [...this.tiles.keys()];
  }

  get selected(): string | undefined {
    return this.ids().find((id) => this.tiles.get(id)?.choice.checked);
  }
}

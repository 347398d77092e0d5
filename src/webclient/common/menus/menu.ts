/** A popup menu: its rows, and how it opens and closes. Menus are made by `popUpQuickMenu`. */
import { page } from '../../../page';
import { call } from '../attempt';
import { isInApp } from '../pageContext';
import { closeAfterAWhile, listenOutside, stopListeningOutside } from './closing';
import { giveFocusBack, isFocusInMenu, takeFocus } from './keyboard';
import { isTicked, paintMenu } from './painting';
import { type Point, placeMenu } from './placing';
import { type RowLook, readLook } from './rowLook';
import './settings';

interface Choice extends RowLook {
  type: 'item';
  checked: boolean;
  /** The key that the action gets. */
  object: unknown;
}

interface SubmenuEntry extends RowLook {
  type: 'menu';
  /** The submenu. */
  object: JovrelMenu;
}

export type JovrelMenuItem = Choice | SubmenuEntry | { type: 'separator' };

/** Gets the key of the chosen row, as the caller gave it. */
export type MenuAction = (key: never) => unknown;

/** In pixels. Pages may write it as a text; an empty one means the press. */
export type Coordinate = number | string | null | undefined;

export class JovrelMenu {
  /** The menu that this one is a submenu of. */
  parent: JovrelMenu | null = null;
  readonly items: JovrelMenuItem[] = [];
  isOpen = false;
  /** When the menu opened, on the clock of events. */
  openedAt = 0;
  /** A frame has been painted with it. Pages are told of their scrolling right before the next one. */
  hasShown = false;
  /** The row that the pointer entered last. */
  selectedItem: JovrelMenuItem | null = null;
  /** What the page shows of the menu while it is open. */
  div: HTMLElement | null = null;
  id = -1;
  readonly menuZIndex = page.jovrelMenuZIndex;
  readonly strClassName = isInApp() ? 'AppDash' : '';

  constructor(
    readonly action: MenuAction,
    /** The press that asks for a root menu. */
    readonly event?: MouseEvent | null,
  ) {}

  append(item: JovrelMenuItem): void {
    if (item.type === 'menu') item.object.parent = this;
    this.items.push(item);
  }

  /** The caption says how the entry looks, as all labels do. A submenu without rows, as when nothing is left to add, is disabled. */
  appendMenu(caption: string, submenu: JovrelMenu): void {
    const look = readLook(caption);
    const bdisabled = look.bdisabled || submenu.items.length === 0;
    this.append({ type: 'menu', ...look, bdisabled, object: submenu });
  }

  appendItem(label: string, key: unknown, checked = false, simage = '', bdisabled = false, stitle = ''): void {
    this.append({ type: 'item', label, object: key, checked, simage, bdisabled, stitle });
  }

  appendSeparator(): void {
    this.append({ type: 'separator' });
  }

  parentMenu(): JovrelMenu {
    return this.parent?.parentMenu() ?? this;
  }

  /** Whether one of the rows has an icon. */
  HaveImgsAndCheck(items: readonly JovrelMenuItem[] = this.items): boolean {
    return items.some((item) => item.type !== 'separator' && item.simage !== '');
  }

  /** Whether one of the rows is ticked. */
  HaveCheckImg(items: readonly JovrelMenuItem[] = this.items): boolean {
    return items.some(isTicked);
  }

  /** The painted row of an item. */
  rowOf(item: JovrelMenuItem): HTMLElement | undefined {
    return this.div?.querySelector('table')?.rows[this.items.indexOf(item)];
  }

  /** Opens with its corner at this place of the page; where a coordinate is missing, at the press. */
  popUp(x?: Coordinate, y?: Coordinate): void {
    const place = this.placeFor(x, y);
    if (!this.parent) {
      page.jovrelRootMenu?.close();
      page.jovrelRootMenu = this;
      call(window, { hideComment: [] }); // the pressed value may show what people have said
      listenOutside(this);
    }
    this.isOpen = true;
    this.id = page.jovrelMenus.push(this) - 1;
    this.div = paintMenu(this);
    placeMenu(this.div, place, this.parent?.div);
    this.openedAt = performance.now();
    this.hasShown = false;
    requestAnimationFrame(() => {
      this.hasShown = true;
    });
    takeFocus(this);
    if (!this.parent) closeAfterAWhile(); // a submenu opens under the pointer
  }

  /** Closes the menu with its submenus. */
  close(): void {
    if (!this.isOpen) return;
    const hadFocus = !this.parent && isFocusInMenu();
    for (const item of this.items) if (item.type === 'menu') item.object.close();
    this.isOpen = false;
    this.selectedItem = null;
    this.div?.remove();
    this.div = null;
    const entry = this.parent?.items.find((item) => item.type === 'menu' && item.object === this);
    if (entry) this.parent?.rowOf(entry)?.classList.remove('menuSelected');
    if (this.parent) return;
    page.jovrelMenus = [];
    stopListeningOutside();
    if (hadFocus) giveFocusBack();
  }

  private placeFor(x?: Coordinate, y?: Coordinate): Point {
    const { event } = this;
    const frame = event && isFromPageAround(event) ? window.frameElement?.getBoundingClientRect() : undefined;
    const left =
      given(x) ??
      (event ? event.clientX + Number(page.jovrelMenuLeftMinus) + window.scrollX - (frame?.left ?? 0) : undefined);
    const top = given(y) ?? (event ? event.clientY + window.scrollY - (frame?.top ?? 0) : undefined);
    if (left === undefined || top === undefined) throw new Error('A menu needs a press or a place to open at.');
    return { x: left, y: top };
  }
}

function given(coordinate: Coordinate): number | undefined {
  return coordinate === undefined || coordinate === null || coordinate === '' ? undefined : Number(coordinate);
}

/** A key that presses a button there means the place of that button; a pointer shows where the menu is wanted. */
function isFromPageAround({ view, detail }: MouseEvent): boolean {
  return detail === 0 && view === window.parent && view !== window;
}

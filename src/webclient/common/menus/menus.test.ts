import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { menu_itemClicked } from './pointerOnRows';
import { type MenuKeys, type MenuLabels, popUpQuickMenu } from './quickMenu';

const choose = vi.fn();

/** What the rows of the menus show that are open: the tick as "✓", an icon as its file name in brackets. */
function shown(): string[][] {
  return [...document.querySelectorAll<HTMLElement>('[id^=menuDiv_]')].map((menu) =>
    [...menu.querySelectorAll('tr')].map((row) => {
      if (row.querySelector('hr')) return '---';
      const pictures = [...(row.cells[0]?.querySelectorAll('img') ?? [])].map((image) => {
        const name = image.src.split('/').pop();
        return { 'tick.gif': '✓', 'blankimage.gif': '_' }[name ?? ''] ?? `[${name}]`;
      });
      return pictures.join('') + row.cells[1]?.textContent;
    }),
  );
}

function row(label: string): HTMLElement {
  const found = [...document.querySelectorAll('tr')].find((row) => row.cells[1]?.textContent === label);
  if (!found) throw new Error(`No row shows ${label}.`);
  return found;
}

function point(label: string): void {
  for (const marked of document.querySelectorAll('.menuSelected')) marked.dispatchEvent(new MouseEvent('mouseleave'));
  row(label).dispatchEvent(new MouseEvent('mouseenter'));
}

/** Opens a menu at a place by a click on the page, as its buttons do. */
function open(labels: MenuLabels, keys: MenuKeys = labels.slice(1), [x, y]: [number, number] = [10, 10]): void {
  const popUp = (event: MouseEvent) => popUpQuickMenu(event, choose, keys, labels);
  document.body.addEventListener('click', popUp, { once: true });
  document.body.dispatchEvent(new MouseEvent('click', { clientX: x, clientY: y, bubbles: true }));
}

/** False when no click will follow. */
function touch(type: string, target: Element, y = 0): boolean {
  const finger = new Touch({ identifier: 1, target, clientX: 0, clientY: y });
  return target.dispatchEvent(new TouchEvent(type, { changedTouches: [finger], bubbles: true, cancelable: true }));
}

beforeEach(() => {
  document.body.replaceChildren();
  choose.mockReset();
});
afterEach(() => {
  page.jovrelRootMenu?.close();
  page.sLogginFrom = 'XYLAR';
});

test('labels say what a row shows', () => {
  open(
    [
      0,
      'Plain',
      '*Ticked',
      '---',
      '*---',
      '**Star, ticked',
      '&#42Star',
      'A&ntilde;o &lt;b&gt; &amp;lt;',
      'Region_XWSep_dimension_wd.png',
      'Other icon_XWSep_other.png_XWSep__XWSep_Tip',
      ['*Submenu_XWSep_dimindicator.png', 'Inner'],
    ],
    [1, 2, -1, -1, 3, 4, 5, 6, 7, ['inner']],
  );
  expect(shown()).toEqual([
    [
      '_Plain',
      '✓Ticked',
      '---',
      '---',
      '✓*Star, ticked',
      '_*Star',
      '_Año <b> &lt;',
      '_[dimension_wd.png]Region',
      '_Other icon',
      '[dimindicator.png]*Submenu',
    ],
  ]);
  expect(row('Other icon').title).toBe('Tip');
});

test('a choice closes everything, then its key goes to the action', () => {
  open([0, 'A', ['More', 'B', ['Still more', 'C']], 'D'], ['a', ['b', ['c']], 'd']);
  point('More');
  point('Still more');
  expect(shown()).toEqual([['A', 'More', 'D'], ['B', 'Still more'], ['C']]);
  row('Still more').click();
  expect(choose).not.toHaveBeenCalled();
  choose.mockImplementation(() => expect(shown()).toEqual([]));
  row('C').click();
  expect(choose).toHaveBeenCalledExactlyOnceWith('c');
});

test('the tap that opens a submenu chooses nothing there, though the submenu may open under the finger', () => {
  open([0, ['More', 'B']], [['b']]);
  point('More');
  const tap = new MouseEvent('click', { bubbles: true });
  Object.defineProperty(tap, 'timeStamp', { value: 1 }); // when the finger came down
  row('B').dispatchEvent(tap);
  expect(choose).not.toHaveBeenCalled();
  expect(shown()).toEqual([['More'], ['B']]);
});

test('a submenu shows, and its entry is marked, until the pointer enters another row; an empty one never does', () => {
  open([0, ['More', 'B'], ['None'], 'D'], [['b'], [], 'd']);
  point('More');
  point('B');
  expect(row('More').className).toBe('menuSelected');
  for (const next of ['None', 'D']) {
    point(next);
    expect(shown()).toEqual([['More', 'None', 'D']]);
  }
  expect(row('More').className).toBe('');
  expect(['More', 'None', 'D'].map((label) => row(label).ariaDisabled)).toEqual(['false', 'true', 'false']);
});

test.each([
  ['right', 100],
  ['left', document.documentElement.clientWidth - 100],
])('on its way to a submenu on the %s, the pointer may cross other rows', (side, x) => {
  vi.useFakeTimers();
  /** In small steps, as a hand does. */
  const move = (from: DOMPoint, to: DOMPoint) => {
    let over = document.elementFromPoint(from.x, from.y)?.closest('tr');
    for (let step = 0; step <= 50; step++) {
      const clientX = from.x + ((to.x - from.x) * step) / 50;
      const clientY = from.y + ((to.y - from.y) * step) / 50;
      const next = document.elementFromPoint(clientX, clientY)?.closest('tr');
      next?.dispatchEvent(new PointerEvent('pointermove', { clientX, clientY, pointerType: 'mouse', bubbles: true }));
      if (next !== over) {
        over?.dispatchEvent(new MouseEvent('mouseleave'));
        next?.dispatchEvent(new MouseEvent('mouseenter'));
      }
      over = next;
      vi.advanceTimersByTime(20);
    }
  };
  const middle = (label: string) => {
    const { x, y, width, height } = row(label).getBoundingClientRect();
    return new DOMPoint(x + width / 2, y + height / 2);
  };
  const more = 'The order of all rows';
  const steep = ['1', '2', '3', '4', '5', '6', '7', '8', 'D'];
  open([0, [more, ...steep], 'E', 'F', 'G'], [steep, 'e', 'f', 'g'], [x, 100]);
  const start = middle(more);
  point(more);
  expect(middle('D').x > start.x).toBe(side === 'right');
  move(start, middle('D'));
  expect(row('D').className).toBe('menuSelected');

  move(start, new DOMPoint(start.x, middle('F').y)); // to another row
  expect(shown()).toEqual([[more, 'E', 'F', 'G']]);
  point(more);
  const { x: towards } = middle('D');
  move(start, new DOMPoint(start.x + Math.sign(towards - start.x) * 30, middle('E').y));
  expect(shown()).toHaveLength(2);
  vi.advanceTimersByTime(300); // it stays there
  expect(shown()).toEqual([[more, 'E', 'F', 'G']]);
  vi.useRealTimers();
});

test('a press elsewhere, Escape or another menu closes the menu', () => {
  open([0, 'A', 'B_XWSep__XWSep_true']);
  expect(shown()).toEqual([['A', 'B']]);
  row('B').click(); // disabled: as good as elsewhere
  expect(shown()).toEqual([]);

  open([0, ['More', 'C']], [['c']]);
  point('More');
  document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));
  expect(shown()).toEqual([]);

  open([0, ['More', 'C']], [['c']]);
  point('More');
  open([0, 'D']);
  expect(shown()).toEqual([['D']]);
  document.dispatchEvent(new KeyboardEvent('keydown', { keyCode: 27 })); // as pages write it
  expect(shown()).toEqual([]);
  expect(choose).not.toHaveBeenCalled();
});

test('the first press elsewhere closes a menu, whatever heard the press that opened it', () => {
  for (const listener of [document.body, document]) {
    const popUp = (event: Event) => {
      popUpQuickMenu(event as MouseEvent, choose, ['a'], [0, 'A']);
      if (listener === document.body) event.stopPropagation();
    };
    listener.addEventListener('click', popUp, { once: true });
    document.body.click();
    expect(shown()).toEqual([['A']]);
    if (listener === document) page.jovrelRootMenu = null; // as a page may do
    document.body.click();
    expect(shown()).toEqual([]);
  }
});

test.each(['mousedown', 'mouseup'])(
  'the click that a %s ends in leaves its menu open, the next one does not',
  (type) => {
    const popUp = (event: Event) => popUpQuickMenu(event as MouseEvent, choose, ['a'], [0, 'A']);
    const press = (...types: string[]) => {
      for (const each of types) document.body.dispatchEvent(new MouseEvent(each, { bubbles: true }));
    };
    document.body.addEventListener(type, popUp, { once: true });
    press('pointerdown', 'mousedown', 'mouseup', 'click');
    expect(shown()).toEqual([['A']]);
    press('pointerdown', 'mousedown', 'mouseup', 'click');
    expect(shown()).toEqual([]);
    document.body.addEventListener(type, popUp, { once: true });
    press('pointerdown', 'mousedown', 'mouseup'); // by the other button: no click follows
    press('pointerdown', 'click');
    expect(shown()).toEqual([]);
  },
);

test('where the page wants it, a menu closes by itself, but never under the pointer', () => {
  vi.useFakeTimers();
  page.jovrelMenuTimeout = 100;
  open([0, ['More', 'C']], [['c']]);
  point('More');
  vi.advanceTimersByTime(200);
  expect(shown()).toEqual([['More'], ['C']]);
  row('More').dispatchEvent(new MouseEvent('mouseleave'));
  vi.advanceTimersByTime(200);
  expect(shown()).toEqual([]);
  page.jovrelMenuTimeout = null;
  vi.useRealTimers();
});

test('no menu opens while the page starts up, nor from lists that do not fit', () => {
  open([0, 'A']);
  popUpQuickMenu(new MouseEvent('click'), choose, ['no list'], [0, ['Submenu', 'B']]);
  popUpQuickMenu(null, choose, ['c'], [0, 'C'], 0);
  for (const starting of [0, '0'] as const) {
    page.bLoading = starting as 0;
    popUpQuickMenu(new MouseEvent('click'), choose, ['d'], [0, 'D']);
  }
  page.bLoading = 1;
  expect(shown()).toEqual([['A']]);
});

test('pages may open a menu and choose from it without a press, with places written as texts', () => {
  popUpQuickMenu(null, choose, ['a', 'b'], [0, 'A', 'B'], '30', '40');
  const { left, top } = page.jovrelRootMenu?.div?.style ?? {};
  expect([left, top]).toEqual(['30px', '40px']);
  menu_itemClicked(0, 1);
  expect(choose).toHaveBeenCalledExactlyOnceWith('b');
  popUpQuickMenu(new MouseEvent('click', { clientX: 50, clientY: 60 }), choose, ['a'], [0, 'A'], '', '');
  expect(page.jovrelRootMenu?.div?.style.left).toBe('50px');
});

test('a page can learn where in a component the press was', () => {
  const component = document.createElement('div');
  component.style.cssText = 'position:absolute;left:30px;top:20px;padding:7px';
  component.innerHTML = '<img id="Graph" alt="" width="50" height="50">';
  document.body.append(component);
  page.jovrelCalculatedPos = true;
  component.addEventListener('click', (event) => popUpQuickMenu(event, choose, ['a'], [0, 'A']));
  component.firstChild?.dispatchEvent(new MouseEvent('click', { clientX: 45, clientY: 40, bubbles: true }));
  expect(page).toMatchObject({ jovrelXPos: 15, jovrelYPos: 20 });
  page.jovrelCalculatedPos = false;
});

test('menus stay inside the visible area', () => {
  const { clientWidth, clientHeight } = document.documentElement;
  const rows = (count: number) => Array.from({ length: count }, (_, index) => `Row ${index}`);
  const cases: [labels: MenuLabels, keys: MenuKeys, at: [number, number]][] = [
    [[0, ['More', 'Inner']], [['inner']], [clientWidth - 5, clientHeight - 5]],
    [
      [0, ['More', ...rows(100)], ...rows(100)],
      [rows(100), ...rows(100)],
      [100, 100],
    ],
    [[0, ['More', 'Inner']], [['inner']], [-50, -50]],
  ];
  document.body.style.height = '5000px';
  window.scrollTo(0, 300);
  for (const [labels, keys, at] of cases) {
    open(labels, keys, at);
    point('More');
    const menus = [...document.querySelectorAll('[id^=menuDiv_]')].map((menu) => menu.getBoundingClientRect());
    expect(menus).toHaveLength(2);
    for (const { left, right, top, bottom } of menus) {
      expect(Math.min(left, top)).toBeGreaterThanOrEqual(0);
      expect(right).toBeLessThanOrEqual(clientWidth);
      expect(bottom).toBeLessThanOrEqual(clientHeight);
    }
  }
  document.body.style.height = '';
});

test("a submenu without room on either side covers neither its entry nor the screen's edge", () => {
  const wide = 'A long name '.repeat(4);
  for (const y of [10, document.documentElement.clientHeight - 80]) {
    open([0, ['More', [wide, 'Inner']]], [[['inner']]], [60, y]);
    point('More');
    point(wide);
    const [entry, menu] = [row(wide), row('Inner').closest('[id^=menuDiv_]')].map((part) =>
      part?.getBoundingClientRect(),
    );
    if (!entry || !menu) throw new Error('The submenu is closed.');
    expect(menu.top >= entry.bottom || menu.bottom <= entry.top).toBe(true);
    expect(Math.min(menu.left, menu.top)).toBeGreaterThanOrEqual(0);
  }
});

test('in the app a tap chooses, in submenus too, and a touch that scrolls does not', () => {
  page.sLogginFrom = 'appDashboards';
  const many = Array.from({ length: 200 }, (_, index) => `Row ${index}`);
  open([0, ['More', ...many]], [many]);
  touch('touchstart', row('More'));
  touch('touchend', row('More'));
  point('More');

  const submenu = row('Row 0').closest('div');
  touch('touchstart', row('Row 1'));
  submenu?.scrollTo(0, 50);
  touch('touchend', row('Row 1'));
  touch('touchstart', row('Row 2'));
  touch('touchend', row('Row 2'), 50); // slid off
  expect(choose).not.toHaveBeenCalled();
  touch('touchstart', row('Row 3'));
  touch('touchend', row('Row 3'));
  expect(choose).toHaveBeenCalledExactlyOnceWith('Row 3');
  expect(shown()).toEqual([]);
});

test('in the app, a finger that comes down beside a menu closes it, and presses only what lies above the page', () => {
  page.sLogginFrom = 'appDashboards';
  for (const target of [document.documentElement, document.body]) {
    open([0, 'A']);
    expect(touch('touchstart', target)).toBe(target === document.body);
    expect(shown()).toEqual([]);
  }
});

test('the app answers to a mouse as well, where it runs in a browser', () => {
  page.sLogginFrom = 'appDashboards';
  open([0, 'A', 'B']);
  row('B').click();
  expect(choose).toHaveBeenCalledExactlyOnceWith('B');
  open([0, 'A']);
  document.body.click();
  expect(shown()).toEqual([]);
});

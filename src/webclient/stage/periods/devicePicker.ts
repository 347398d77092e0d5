/** In the phone app: the device's own way to pick a day, a month or a year. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import type { Key } from '../../data/catalogue/cubes';
import './menuOccasion';

/** Period types that have pickers of their own. */
const MONTHLY = 4;
const YEARLY = 5;
const YEARS = { first: 1970, last: 2100 };

const PICKER = 'input_period_date_picker';
const is_iOS = /iPad|iPhone|iPod/.test(navigator.platform);

/** On an iPhone, days and months are picked in our calendar, as on a desktop; in some browsers only months are. */
export function hasOwnPicker(type: Key): boolean {
  return Number(type) === YEARLY || (!is_iOS && (Number(type) !== MONTHLY || picksMonths()));
}

/** A browser that can't takes the field for one to type into. */
function picksMonths(): boolean {
  const input = document.createElement('input');
  input.type = 'month';
  return input.type === 'month';
}

/** Opens the picker at the press. It gives the first day of what was picked, and nothing while that stays the same. */
export function showPeriodPicker(
  event: Event | null,
  type: Key | undefined,
  answer: (date: string, field: string) => void,
  date: string,
  field: string,
): void {
  const picker = newPicker(Number(type ?? page.DFpk), date);
  const initial = picker.value;
  const take = () => {
    if (picker.value === initial) return;
    if (picker.value === '') picker.value = initial;
    else answer(picker.value.length === 7 ? `${picker.value}-01` : picker.value, field);
  };
  // While the wheel of an iPhone turns, every value that passes is a change.
  picker.addEventListener(is_iOS ? 'blur' : 'change', take);
  GetElementWithId(PICKER)?.remove();
  placeAt(picker, event?.target);
  open(picker);
}

function newPicker(type: number, date: string): HTMLInputElement | HTMLSelectElement {
  const [year = '', month = ''] = date.split('-');
  if (type === YEARLY) {
    const list = document.createElement('select');
    for (let each = YEARS.first; each <= YEARS.last; each++) list.add(new Option(String(each), `${each}-01-01`));
    list.value = date; // a day within a year chooses none yet: any year can be picked
    return list;
  }
  const input = document.createElement('input');
  input.type = type === MONTHLY ? 'month' : 'date';
  input.value = type === MONTHLY ? `${year}-${month}` : date;
  return input;
}

/** Invisible: the device opens its picker where the element stands. */
function placeAt(picker: HTMLElement, pressed: EventTarget | null | undefined): void {
  const { left, bottom } = pressed instanceof Element ? pressed.getBoundingClientRect() : { left: 0, bottom: 0 };
  picker.id = PICKER;
  picker.setAttribute('name', PICKER);
  picker.tabIndex = -1;
  const x = left + window.scrollX;
  const y = bottom + window.scrollY;
  picker.style.cssText = `position: absolute; left: ${x}px; top: ${y}px; width: 1px; height: 1px; opacity: 0`;
  document.body.append(picker);
}

function open(picker: HTMLInputElement | HTMLSelectElement): void {
  picker.focus({ preventScroll: true });
  try {
    picker.showPicker();
  } catch {
    simulateMouseClick(picker); // an older web view, or no press that the browser knows of
  }
}

/** Some web views open the picker of an element that is pressed. */
export function simulateMouseClick(element: HTMLElement): void {
  element.focus();
  for (const type of ['mouseover', 'mousedown', 'mouseup', 'click']) {
    element.dispatchEvent(new MouseEvent(type, { bubbles: true, cancelable: true }));
  }
}

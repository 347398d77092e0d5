import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { SpinControl } from './spinControl';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

function spin(...values: ConstructorParameters<typeof SpinControl>) {
  const control = new SpinControl(...values);
  control.appendToElement(document.body);
  const [up, down] = control.getElement()?.querySelectorAll('img') ?? [];
  const press = (button?: Element) => button?.dispatchEvent(new MouseEvent('mousedown', { cancelable: true }));
  const release = (button?: Element) => button?.dispatchEvent(new MouseEvent('mouseout'));
  const click = (button?: Element) => {
    press(button);
    release(button);
    return control.getCurrentValue();
  };
  return { control, up, down, press, release, click };
}

test('a held button steps at once, then ever faster until the pointer leaves it', () => {
  const { control, up, press, release } = spin('held', 0, 0, 1000);
  const valuesAfter = (...milliseconds: number[]) =>
    milliseconds.map((time) => {
      vi.advanceTimersByTime(time);
      return control.getCurrentValue();
    });
  press(up);
  expect(valuesAfter(0, 499, 1, 94, 1, 90, 85)).toEqual([1, 1, 2, 2, 3, 4, 5]);
  vi.advanceTimersByTime(5000); // by now every 5 ms
  const fast = control.getCurrentValue();
  expect(valuesAfter(50)).toEqual([fast + 10]);
  release(up);
  expect(valuesAfter(1000)).toEqual([fast + 10]);
  press(up);
  expect(valuesAfter(500, 95)).toEqual([fast + 12, fast + 13]);
  release(up);
});

test('at its ends it stays, or goes round; steps never lead past them', () => {
  const { control, up, down, click } = spin('ends', 3, 1, 3);
  expect(click(up)).toBe(3);
  control.setCircular(true);
  expect([click(up), click(down), click(down)]).toEqual([1, 3, 2]);
  control.setIncrement(5);
  expect([click(up), click(up)]).toEqual([3, 1]);
});

test('what somebody types counts for nothing; a maximum of 0 can only be set later', () => {
  const { control, up, click } = spin('typed', '7', undefined, 0);
  expect([control.getMaxValue(), new SpinControl('elsewhere').getElement()]).toEqual([100, null]);
  control.setReadOnly(false);
  const box = control.getElement()?.querySelector('input');
  if (box) box.value = '50';
  expect([control.getCurrentValue(), click(up), box?.value]).toEqual([7, 8, '8']);
  control.setMaxValue(0);
  expect(control.getMaxValue()).toBe(0);
});

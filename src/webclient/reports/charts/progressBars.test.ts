import { afterEach, expect, test, vi } from 'vitest';
import { openTestReport } from '../testReport';
import { SetPGB } from './progressBars';

afterEach(() => vi.unstubAllGlobals());

test('A progress bar takes its style, and asks for the colour that it hasn’t got yet', () => {
  const open = vi.fn<(address: string) => null>(() => null);
  vi.stubGlobal('open', open);
  const bar = openTestReport().body.addElement(11, '');
  bar.element.Rep_color_I2 = '1D4ED8';
  for (const key of ['PGB,STY,GlassBar', 'SHOWDEC', 'PGB,COL,Initial', 'PGB,COL,Final']) SetPGB(bar, key);
  expect(bar.element).toMatchObject({ Rep_BorderColor: 'GlassBar', Rep_ShowDecimals: true });
  const asked = open.mock.calls.map(([address]) => address.split('?')[1]);
  expect(asked).toEqual(['-1&PGB,COL,Initial', '%231D4ED8&PGB,COL,Final']);
});

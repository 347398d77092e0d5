import { expect, test } from 'vitest';
import { page } from '../../../page';
import { luminance_get } from './brightness';
import {
  Convert_Hex_To_Dec,
  decimalColorToHTMLcolor,
  hexToRgb,
  RGBToHexConvert,
  safeSaveGradiant,
} from './conversions';
import { setGradientesLabels } from './gradientPicker';
import { addAlphaToColor, increase_brightness, makeGradientColor } from './mixing';

const gradient = 'linear-gradient(to right, rgb(255, 0, 0) 0%, rgb(0, 0, 255) 100%)';
const stored = gradient.replaceAll(',', '=');

test('colours turn to texts for styles', () => {
  const results = [33023, '16777215', '', 'FF8000', undefined, -2, -1, '-1', '#FF8000', stored, 'rgba(1=2=3=0.5)'];
  expect(results.map((colour) => decimalColorToHTMLcolor(colour))).toEqual([
    '#ff8000',
    '#ffffff',
    '#000000',
    '#000000',
    '#000000',
    '#feffff',
    -1,
    '-1',
    '#FF8000',
    gradient,
    'rgba(1=2=3=0.5)',
  ]);
  expect(decimalColorToHTMLcolor(gradient, true)).toBe(stored);
});

test('texts turn to stored numbers, or to texts without commas', () => {
  const results = ['#ff8000', 'rgb(255, 128, 0)', 'transparent', '#-1', '-1', '#fff', '', undefined];
  expect(results.map((text) => Convert_Hex_To_Dec(text))).toEqual([33023, 33023, -1, -1, -1, 4095, 0, 0]);
  expect(Convert_Hex_To_Dec('rgba(1, 2, 3, 0.5)', true)).toBe('rgba(1= 2= 3= 0.5)');
  expect(['#rgb(255, 128, 0)', `#${gradient}`].map((text) => safeSaveGradiant(text))).toEqual(['#ff8000', stored]);
  expect(safeSaveGradiant(stored, false)).toBe(gradient);
});

test('"rgb" texts turn to hexadecimal, those with more in them only when forced', () => {
  const translucent = 'rgba(10,20,30,0.5)';
  expect([255, 'rgb(10,20,30)', translucent, gradient].map((colour) => RGBToHexConvert(colour))).toEqual([
    255,
    '#0a141e',
    translucent,
    gradient,
  ]);
  expect([translucent, gradient].map((colour) => RGBToHexConvert(colour, true))).toEqual(['#0a141e', '#ff0000']);
  expect([translucent, gradient].map((colour) => RGBToHexConvert(colour, false, true))).toEqual(['#0a141e', gradient]);
});

test('colours are taken apart, mixed and made translucent', () => {
  const red = { r: 255, g: 0, b: 0 };
  expect(['##ff0000', '#fff', '#ff0000 ', gradient].map(hexToRgb)).toEqual([red, null, null, 'rgb(255, 0, 0)']);
  expect(makeGradientColor(red, { r: 255, g: 255, b: 255 }, 65)).toEqual({
    r: 255,
    g: 166,
    b: 166,
    cssColor: '#ffa6a6',
  });
  expect(makeGradientColor({ r: 0, g: 0, b: 0 }, { r: 200, g: 200, b: 200 }, 150)).toMatchObject({
    r: 300,
    cssColor: '#ffffff',
  });
  expect(addAlphaToColor('#FF8000', 0.5)).toEqual({ real: '#FF8000', alpha: 'rgba(255, 128, 0, 0.5)' });
  expect(addAlphaToColor('rgba(1,2,3,0.4)')).toEqual({ real: 'rgb(1, 2, 3)', alpha: 'rgba(1, 2, 3, 1)' });
  for (const text of ['#transparent', '#-1', '#FFF', '']) {
    expect(addAlphaToColor(text, 0.5)).toEqual({ real: text, alpha: text });
  }
});

test('brightness tells whether black can be read over a colour', () => {
  expect(['#ffffff', '#b4b4b4', '#b5b5b5', '#abc', 'rgb(100%, 0%, 0%)', gradient].map(luminance_get)).toEqual([
    255, 180, 181, 184.6132, 54.213, 54.213,
  ]);
  expect(['rgba(0,0,0,0.5)', 'red', -1, undefined].map(luminance_get)).toEqual([null, null, null, null]);
});

test.each([
  ['#000000', 50, '#808080'],
  ['FFF', 30, '#ffffff'],
  ['C0C0C0', 50, '#e0e0e0'],
  [' #E0F ', 0, '#ee00ff'],
  ['FF8040', -100, '#7f4020'],
])('%s changed by %i percent is %s', (colour, percentage, expected) => {
  expect(increase_brightness(colour, percentage)).toBe(expected);
});

test('the colour dialog gets its texts', () => {
  document.body.innerHTML =
    '<button id="gradientPickColor_btnApply"></button><label id="lblForGradiante"></label><input id="chkGradiante" type="checkbox" checked>';
  let shown: unknown;
  page.setImageOnPickColor = (_, opts) => {
    shown = opts;
  };
  setGradientesLabels('options');
  expect(document.querySelector('button')?.title).toBe('Ok');
  expect(document.querySelector('label')?.textContent).toBe('Gradient');
  expect([document.querySelector('input')?.checked, shown]).toEqual([false, 'options']);
});

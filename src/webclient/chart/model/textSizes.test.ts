import { expect, test } from 'vitest';
import './textMethod';
import { FontWidthPixel } from './textSizes';

test('texts are as wide as the browser sets them', () => {
  const style = 'font:bold 20px monospace;white-space:nowrap';
  document.body.innerHTML = `<span style="${style}">Sales &lt;b&gt; per month</span>`;
  const width = document.querySelector('span')?.getBoundingClientRect().width ?? 0;
  const bold = { fontFamily: 'monospace', fontSize: '20px', fontWeight: 'bold' };
  expect(FontWidthPixel('Sales <b> per month', bold)).toBe(Math.ceil(width));
  expect(FontWidthPixel('')).toBe(0);
  expect(FontWidthPixel('A', bold, true)).toBeGreaterThan(FontWidthPixel('A', null, true));
});

test('a text can be asked itself, with a size that is a number', () => {
  const font = { fontFamily: 'arial', fontSize: 9 };
  const text = 'Sales' as unknown as { FontWidthPixel(font: object): number };
  expect(text.FontWidthPixel(font)).toBe(FontWidthPixel('Sales', { fontFamily: 'arial', fontSize: '9px' }));
});

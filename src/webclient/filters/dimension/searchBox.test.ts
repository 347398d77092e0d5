import { expect, test } from 'vitest';
import { SearchDims, SearchMultDims, SHLikeDimListClick } from './searchBox';

const type = (search: typeof SearchMultDims, text: string, owner: string, keyCode = 65) => {
  const input = document.querySelector('input') as HTMLInputElement;
  input.value = text;
  search(new KeyboardEvent('keyup', { keyCode } as KeyboardEventInit), 'LikeInputDiv1', owner);
  return Array.from(document.querySelectorAll<HTMLElement>('tr, li'))
    .filter((entry) => entry.offsetHeight > 0)
    .map(({ textContent }) => textContent);
};

test('a search leaves the members that contain the text', () => {
  const names = ['Green tea', 'Iced tea (lemon)', 'Cocoa "pure"'];
  document.body.innerHTML = `<i id="ILFD_1"></i><div id="LikeDataDiv1" style="display:none"><input id="LikeInputDiv1"></div>
    <table id="DDFD_1">${names.map((name) => `<tr sDimD='${name.toLowerCase()}'><td>${name}</td></tr>`).join('')}</table>`;
  SHLikeDimListClick(1);
  expect(document.activeElement?.id).toBe('LikeInputDiv1');
  expect(type(SearchDims, 'TEA', '1')).toEqual(names.slice(0, 2));
  expect(type(SearchDims, '(l', '1')).toEqual(['Iced tea (lemon)']);
  expect(type(SearchDims, '"', '1')).toEqual(['Cocoa "pure"']);
  expect(type(SearchDims, 'x', '1', 27), 'Escape').toEqual(names);
  type(SearchDims, 'tea', '1', 13);
  expect(document.querySelector<HTMLElement>('#LikeDataDiv1')?.style.display, 'Enter').toBe('none');
  SHLikeDimListClick(1);
  expect(getSelection()?.toString(), 'the next search begins anew').toBe('tea');
});

test('in a panel the names of the dimensions stay', () => {
  const entries = [
    ['Product', '_xwshow_'],
    ['Tea', 'tea'],
    ['Cocoa', 'cocoa'],
  ];
  document.body.innerHTML = `<input id="LikeInputDiv1"><ul id="SHparamDim_3_2">
    ${entries.map(([name, text]) => `<li sdimd="${text}">${name}</li>`).join('')}</ul>`;
  expect(type(SearchMultDims, 'co', 'SHparamDim_3_2')).toEqual(['Product', 'Cocoa']);
});

import { expect, test } from 'vitest';
import { checkDimListValues } from './permanentList';

/** Three members. Labels with colours of the designer's own have `palcolor`. */
function paintList(hasPictures: boolean, palette = ''): void {
  const entry = (id: string, name: string) =>
    `<p><input type="checkbox" hidden id="${id}">${hasPictures ? `<img id="I${id}">` : '<i></i>'}
      <label id="${id.replace('Data', 'DataF')}" palcolor="${palette}" style="color: green">${name}</label></p>`;
  document.body.innerHTML = `<i id="DIM1_count">3</i><i id="IAFD_1"></i>${entry('DataAll1', 'All')}
    ${['Tea', 'Coffee', 'Cocoa'].map((name, index) => entry(`Data1_${index + 1}`, name)).join('')}`;
  click('DataAll1');
}

const click = (id: string) => checkDimListValues(id)[0];
const labels = () => Array.from(document.querySelectorAll('label'));
/** What looks ticked is ticked. */
const ticked = () =>
  labels()
    .filter(({ style }) => style.fontWeight === 'bold' && style.fontStyle === 'italic')
    .map(({ textContent }) => textContent);

test('ticked members stand out, and all of them while none is', () => {
  paintList(true);
  const seen = ['Data1_1', 'Data1_3', 'Data1_1', 'Data1_3', 'Data1_2', 'DataAll1'].map((id) => click(id) && ticked());
  expect(seen).toEqual([['Tea'], ['Tea', 'Cocoa'], ['Cocoa'], ['All'], ['Coffee'], ['All']]);
  const pictures = Array.from(document.images, ({ src }) => src.split('/').pop());
  expect(pictures).toEqual(['checked.png', 'unchecked.png', 'unchecked.png', 'unchecked.png']);
});

test('without pictures one member is chosen at a time', () => {
  paintList(false);
  expect(['Data1_1', 'Data1_3', 'DataAll1'].map((id) => click(id) && ticked())).toEqual([['Tea'], ['Cocoa'], ['All']]);
  expect(click('DataAll1'), 'nothing to change').toBe(false);
});

test('colours of the designer stay until all members are chosen', () => {
  paintList(true, '1');
  const colours = () => labels().map(({ style }) => style.color);
  labels().forEach(({ style }) => {
    style.color = 'green';
  });
  click('Data1_1');
  click('Data1_1');
  expect(colours()).toEqual(['green', 'green', 'green', 'green']);
  click('DataAll1');
  expect(colours()[1]).toBe('rgb(0, 0, 0)');
});

import { expect, test } from 'vitest';
import { descriptionMarkup, escapeMarkup, html_entity_decode, plainText, specialcharstohtml } from './markup';

const HOSTILE = `</textarea><img src=x onerror="alert(1)"> & 'x'`;

test('an escaped text stays text, in content and in attributes', () => {
  const element = document.createElement('p');
  element.innerHTML = `<b title="${escapeMarkup(HOSTILE)}" lang='${escapeMarkup(HOSTILE)}'>${escapeMarkup(HOSTILE)}</b>`;
  const { title, lang, textContent, children } = element.firstElementChild as HTMLElement;
  expect([title, lang, textContent, children.length]).toEqual([HOSTILE, HOSTILE, HOSTILE, 0]);
});

test('decodes every reference and leaves markup alone', () => {
  expect(html_entity_decode(`&eacute;&#233;&#xE9; &amp;lt; ${HOSTILE}`)).toBe(`ééé &lt; ${HOSTILE}`);
});

test("reads the server's names one level deep", () => {
  expect(specialcharstohtml('&amp;lt;')).toBe('&lt;');
  expect(specialcharstohtml('a&lt;BR&gt;b_xwnl_c')).toBe('a\nb\nc');
  expect(specialcharstohtml('&#42Sales &#039;24&#039;')).toBe("*Sales '24'");
});

test('a description is shown as it is and read back as it was', () => {
  const element = document.createElement('p');
  for (const text of ["O'Hara & Co", 'a &amp; b', HOSTILE, 'Total<br>2024', '2 < 3 > 1']) {
    element.innerHTML = descriptionMarkup(text);
    expect(element.textContent).toBe(text.replace('<br>', ''));
    expect(plainText(descriptionMarkup(text))).toBe(text.replace('<br>', '\n'));
  }
  expect(plainText('&nbsp;&nbsp;Coffee <img src="up.png" alt=""><b>&eacute;</b>')).toBe('  Coffee é');
});

import { expect, test } from 'vitest';
import { escapeMarkup, html_entity_decode, specialcharstohtml } from './markup';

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

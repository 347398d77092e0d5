import { expect, test } from 'vitest';
import { amount } from '../../business/cube';
import type { PageRequest } from '../../server/request';
import { viewOf } from '../view';
import { valueWithComments } from './valueWithComments';

test('a new comment takes the place of no other, whatever was deleted or written from another page', () => {
  const value = valueWithComments({ number: 1, indicator: amount, left: 0, top: 0, width: 400, height: 140 });
  const dashboard = { key: 1, name: 'Sales', width: 800, height: 600, refillsInPlace: false, components: [value] };
  const view = viewOf(dashboard, { form: new URLSearchParams(), headers: {} } as PageRequest);
  const tell = (word: string, by: string, text = '') =>
    value.answer?.(view, word, `XCELLP1_XWF_${view.date}_XWCOMM_${by}_XWSep_${text}`)?.text ?? '';

  const mine = 'demo_XWCOMM_2026-12-25_XWCOMM_2';
  tell('AddComm', mine, 'from here');
  expect(tell('AddComm', mine, 'from there')).toMatch(/ = 4;.*from here.*from there/s);
  expect(tell('DelComm', mine)).toContain(' = 4;');

  const markupIn = (paramDate_1: string) =>
    value.markup(viewOf(dashboard, { form: new URLSearchParams({ paramDate_1 }), headers: {} } as PageRequest)).text;
  expect(markupIn(view.date)).toContain('from there');
  expect(markupIn('2024-02-01'), 'that is about another month').not.toContain('class="comment"');
});

import { expect, test } from 'vitest';
import type { PageRequest } from '../../server/request';
import { viewOf } from '../view';
import { typedNote, typedTarget } from './typedValue';

test('after another month was chosen, what people type belongs to that one', () => {
  const place = { left: 0, top: 0, width: 400, height: 140 };
  const components = [typedTarget({ number: 5, ...place }), typedNote({ number: 6, ...place })];
  const dashboard = { key: 1, name: 'Targets', width: 800, height: 600, refillsInPlace: true, components };
  const form = new URLSearchParams({ paramDate_1: '2024-02-01' });
  const view = viewOf(dashboard, { form, headers: {} } as PageRequest);
  for (const { refill } of components) expect(refill?.(view)?.text).toMatch(/onkeydown.*2024-02-01/);
});

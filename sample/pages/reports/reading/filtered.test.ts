import { expect, test } from 'vitest';
import type { StoredSection } from '../../../../src/surroundings/reportLayout/definition/report';
import { customerGroup, memberTerm, region } from '../../../business/cube';
import { languageOf } from '../../../server/language';
import type { PageRequest } from '../../../server/request';
import { filteredBy } from './filtered';

test('A report names the members that hold for all its sections, and each section its own', () => {
  const language = languageOf({ form: new URLSearchParams(), headers: {} } as PageRequest);
  const madrid = memberTerm(region, 13);
  const valencia = memberTerm(region, 17);
  const hotels = memberTerm(customerGroup, 2);
  const named = (...filters: string[]) =>
    filteredBy(filters.map((filter) => ({ settings: { filter } })) as unknown as StoredSection[], language);
  expect(named(`${madrid} AND ${hotels}`, hotels)).toEqual({ whole: ['Hotels'], own: [['Madrid'], []] });
  expect(named(`${madrid} OR ${valencia}`, madrid, '').whole).toEqual([]);
});

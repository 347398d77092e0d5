import { expect, test } from 'vitest';
import type { StoredSection } from '../../../../src/surroundings/reportLayout/definition/report';
import { customerGroup, memberTerm, region } from '../../../business/cube';
import { languageOf } from '../../../server/language';
import type { PageRequest } from '../../../server/request';
import { filteredBy } from './filtered';

test('A report names the members that hold for all its sections, and each section its own', () => {
  const language = languageOf({ form: new URLSearchParams(), headers: {} } as PageRequest);
  const [madrid, valencia, hotels] = [memberTerm(region, 13), memberTerm(region, 17), memberTerm(customerGroup, 2)];
  const named = (...filters: string[]) =>
    filteredBy(filters.map((filter) => ({ settings: { filter } })) as unknown as StoredSection[], language);
  expect(named(`${madrid} AND ${hotels}`, hotels)).toEqual({ whole: ['Hotels'], own: [['Madrid'], []] });
  expect(named(`${madrid} OR ${valencia}`, madrid, '').whole).toEqual([]);
});

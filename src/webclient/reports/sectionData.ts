/** A section shows a cube with its dimensions, or a concept, which has attributes in their place. */
import { page } from '../../page';
import type { Section } from '../../surroundings/reportLayout/sections/section';
import { sameKey } from '../common/values/sameKey';
import { getAttributeName } from '../data/catalogue/attributes';
import type { Key } from '../data/catalogue/cubes';
import { getDimensionName } from '../data/catalogue/dimensionNames';
import '../data/catalogue/periods';
import { getConceptType } from './concepts';
import { reportPage } from './reportPage';

type Shown = Pick<Section, 'divSection'>;

/** Unless it says otherwise. */
export function isOfCube({ divSection }: Shown): boolean {
  return sameKey(divSection.subtype ?? reportPage.JovrelCube, reportPage.JovrelCube);
}

/** What a query or a procedure of the database works out has no groups and no totals of its own. */
export function isQueried({ divSection: { subtype, cubekey } }: Shown): boolean {
  const { Concept, CptSP, CptSQL } = reportPage;
  const type = getConceptType(cubekey);
  return sameKey(subtype, Concept) && (sameKey(type, CptSP) || sameKey(type, CptSQL));
}

/** Or that of an attribute. */
export function dimensionNameIn(section: Shown, dimension: Key): string {
  const { cubekey } = section.divSection;
  return isOfCube(section) ? getDimensionName(dimension, cubekey) : getAttributeName(dimension, cubekey);
}

/** A cube that has this kind of period. */
export function cubeWith(period: string): Key {
  const cubes = Object.entries(page.aPeriodKeys);
  return cubes.find(([, periods]) => periods?.some((key) => sameKey(key, period)))?.[0] ?? '';
}

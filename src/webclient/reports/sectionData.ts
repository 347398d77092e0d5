/** A section shows a cube with its dimensions, or a concept, which has attributes in their place. */
import type { Section } from '../../surroundings/reportLayout/sections/section';
import { sameKey } from '../common/sameKey';
import { getAttributeName } from '../data/catalogue/attributes';
import type { Key } from '../data/catalogue/cubes';
import { getDimensionName } from '../data/catalogue/dimensionNames';
import { reportPage } from './reportPage';

type Shown = Pick<Section, 'divSection'>;

/** Unless it says otherwise. */
export function isOfCube({ divSection }: Shown): boolean {
  return sameKey(divSection.subtype ?? reportPage.JovrelCube, reportPage.JovrelCube);
}

/** Or that of an attribute. */
export function dimensionNameIn(section: Shown, dimension: Key): string {
  const { cubekey } = section.divSection;
  return isOfCube(section) ? getDimensionName(dimension, cubekey) : getAttributeName(dimension, cubekey);
}

/** Groups the rows of a section by a dimension: a heading before each group, and room for its totals behind it. */
import { page } from '../../../page';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { openWindowDialog } from '../../common/dialogs/opening';
import { getckIdparam } from '../../common/requests/addresses';
import { sameKey } from '../../common/values/sameKey';
import '../../common/texts/table';
import { getAttributeName } from '../../data/catalogue/attributes';
import type { Key } from '../../data/catalogue/cubes';
import { getDimensionName } from '../../data/catalogue/dimensionNames';
import { reportPage } from '../reportPage';
import { elementText, fieldsText } from './definitionTexts';

/** -1 asks people for it. */
const TO_CHOOSE = -1;
/** Of both bands: nothing, the height, the background's colour and picture, whether that is fitted, whether it shows. */
const BAND_SETTINGS = ['', '30', 'FFFFFF', '', '1', '1'].join('_XWSep_');

type Asked = readonly [settings: string, section: Section, dimension: Key, subtype: Key, cube: Key];

export function AddCutMenu(section: Section, dimension: Key): void {
  const { subtype, cubekey, sPivots } = section.divSection;
  const asked: Asked = [BAND_SETTINGS, section, dimension, subtype, cubekey];
  if (!sameKey(dimension, TO_CHOOSE)) {
    dcb_addCutMenuComponent(null, asked);
    return;
  }
  const query = `elemType=Cut&Cube=${subtype}_${cubekey}&Dims=${section.getCutLevels()}&sPivDims=${sPivots ?? ''}`;
  const given = [`${page.ML[578]}->${page.ML[605]}`, window, BAND_SETTINGS, 'Cut'];
  openWindowDialog<Asked, string>(
    `section_prop.php?${query}${getckIdparam()}`,
    given,
    asked,
    380,
    380,
    dcb_addCutMenuComponent,
  );
}

/** The answer has the settings of the bands and the dimension. */
export function dcb_addCutMenuComponent(answer: string | null, asked: Asked): void {
  const [byDefault, section, given, subtype, cube] = asked;
  if (answer === byDefault) return;
  const fields = (answer ?? byDefault).split('_XWSep_');
  const settings = fields.slice(0, 6);
  const dimension = answer === null ? given : (fields[6] ?? '');
  if (dimension === '') return;
  const name = sameKey(subtype, reportPage.JovrelCube)
    ? getDimensionName(dimension, cube)
    : getAttributeName(dimension, cube);
  const depth = section.getTotCuts() + 1;
  const member = ['Element2', `Dimension_${name}`, dimension];
  const heading = [label(`${name} :`, depth), element(1, member, look(depth, MEMBER))];
  const belowGroup = [label(`${page.ML[106]}  : `, depth), element(1, member, look(depth, MEMBER, false))];
  const bands = [
    `CutHeader${fieldsText(settings)}${heading.join('')}`,
    `CutSummary${fieldsText(settings)}${belowGroup.join('')}`,
  ];
  section.addCut(['', dimension, ...bands].join(reportPage.XWCut));
}

function label(caption: string, depth: number): string {
  return element(0, ['Element1', 'Etiqueta_Element1', caption], look(depth, LABEL));
}

function element(type: 0 | 1, ...texts: Parameters<typeof elementText>): string {
  return `_#XWElem#_${type}_#XWElemT#_${elementText(...texts)}`;
}

const LABEL = { left: 35, width: 80 };
const MEMBER = { left: 120, width: 150 };

/** The deeper a group, the further to the right and the smaller. */
function look(depth: number, { left, width }: typeof LABEL, isVisible = true): (string | number)[] {
  const place = [left + 20 * depth, 10, width, 20];
  const font = ['FFFFFF', '000000', 1, 0, 0, 14 - depth, page.sFontDefault ?? ''];
  return [...place, ...font, '', 1, 0, '000000', 0, 1, Number(isVisible)];
}

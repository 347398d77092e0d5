/** The style templates that pages offer for tables and filters: by position, their keys and the pictures of each. */

const range = (first: number, last: number) => Array.from({ length: last - first + 1 }, (_, index) => first + index);

const aTableTemplatesKeys = range(0, 24);
const aTableTemplatesImgs = aTableTemplatesKeys.map((key) => tablePicture(key, ''));
const aTableTemplatesSels = aTableTemplatesKeys.map((key) => tablePicture(key, '_sel'));

const aFDimTemplatesKeys = range(0, 5);
const aFDimTemplatesImgs = aFDimTemplatesKeys.map((key) => dimensionFilterPicture(key, ''));
const aFDimTemplatesSels = aFDimTemplatesKeys.map((key) => dimensionFilterPicture(key, '_sel'));

const aFPerTemplatesKeys = range(1, 4);
const aFPerTemplatesImgs = aFPerTemplatesKeys.map((key) => `images/small_fper${numbered(key)}.gif`);
const aFPerTemplatesSels = aFPerTemplatesKeys.map((key) => `images/small_fper_sel${numbered(key)}.gif`);

/** Of these the pictures at the left, in the middle and at the right. */
const aFTimeTemplatesKeys = [0, 1];
const aFTimeTemplatesImgs = [
  ['images/arrowleft.gif', 'images/transparent.gif', 'images/arrowright.gif'],
  ['images/period_gray2_left.gif', 'images/period_gray2_bg.gif', 'images/period_gray2_right.gif'],
];
const aFTimeCellTemplatesKeys = [0, 1];
const aFTimeCellTemplatesImgs = [
  ['images/transparent.gif', 'images/marco_main.jpg', 'images/transparent.gif'],
  ['images/cell_gray_left.png', 'images/cell_gray_bg.png', 'images/cell_gray_right.png'],
];

/** Controls for dimension filters, and the type of their picture files. */
const aFDimLTemplatesKeys = range(0, 16);
const aFDimLTemplatesExts = aFDimLTemplatesKeys.map((key) =>
  [0, 2, 4, 6, 8, 12, 14, 16].includes(key) ? 'gif' : 'png',
);

export const styleTemplates = {
  aTableTemplatesKeys,
  aTableTemplatesImgs,
  aTableTemplatesSels,
  aFDimTemplatesKeys,
  aFDimTemplatesImgs,
  aFDimTemplatesSels,
  aFPerTemplatesKeys,
  aFPerTemplatesImgs,
  aFPerTemplatesSels,
  aFTimeTemplatesKeys,
  aFTimeTemplatesImgs,
  aFTimeCellTemplatesKeys,
  aFTimeCellTemplatesImgs,
  aFDimLTemplatesKeys,
  aFDimLTemplatesExts,
  getTemplateIndex,
  getTemplateValue,
  getFDimLTemplatesExts,
};

/** Where a key stands, given as a number or as a text; -1 nowhere. */
export function getTemplateIndex(list: readonly (number | string)[], value: number | string): number {
  return list.findIndex((entry) => entry === value || (typeof entry === 'number' && entry === Number(value)));
}

/** What stands there; empty without an entry. */
export function getTemplateValue<Entry>(list: readonly Entry[], index: number): Entry | '' {
  return list[index] ?? '';
}

/** The type of the picture files of a control; empty when it has no pictures. */
export function getFDimLTemplatesExts(key: number | string): string {
  return getTemplateValue(aFDimLTemplatesExts, getTemplateIndex(aFDimLTemplatesKeys, key));
}

function tablePicture(key: number, selected: string): string {
  if (key === 0) return `images/small_sheet${selected}_0.gif`;
  if (key <= 5) return `images/small_sheet${selected}${numbered(key)}.gif`;
  return `images/wiz/table-${key < 9 ? key - 5 : key - 4}.png`; // there is no picture 4
}

function dimensionFilterPicture(key: number, selected: string): string {
  return key === 0 ? tablePicture(key, selected) : `images/small_fdim${selected}${numbered(key)}.gif`;
}

/** The first of a kind has no number. */
function numbered(key: number): string {
  return key === 1 ? '' : `_${key}`;
}

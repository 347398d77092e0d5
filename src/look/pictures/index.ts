/*
 * Gathers the pictures of the separate name files, once grouped by where they are seen and once as
 * a single flat list. Both come from the same group objects, so a new group entered above reaches
 * the flat list by itself.
 */
import { cellPictures } from './names/cells';
import { controlPictures } from './names/controls';
import { explorerPictures } from './names/explorer';
import { functionPictures } from './names/functions';
import { galleryPictures } from './names/gallery';
import { lookPictures } from './names/looks';
import { mapPictures } from './names/maps';
import { menuPictures } from './names/menus';
import { palettePictures } from './names/palette';
import { reportPictures } from './names/reports';
import { tabBar, toolbars } from './names/toolbars';
import type { Pictures } from './picture';

export { toSvg } from './picture';
export { sizeRules } from './sizes';

/** Every picture file of the client, by where it is seen. A name with a folder lies in that folder of `images/`. */
export const pictureGroups: Record<string, Pictures> = {
  Toolbars: toolbars,
  Menus: menuPictures,
  Functions: functionPictures,
  Cells: cellPictures,
  Explorer: explorerPictures,
  'Filters and periods': controlPictures,
  Maps: mapPictures,
  Reports: reportPictures,
  Looks: lookPictures,
  Gallery: galleryPictures,
  Palette: palettePictures,
  'Tab bar of the phone app': tabBar,
};
/**
 * Names share one space here: if two groups hold the same name, the later group's picture replaces
 * the earlier one without an error.
 */
export const allPictures: Pictures = Object.assign({}, ...Object.values(pictureGroups));

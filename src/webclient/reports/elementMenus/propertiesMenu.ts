/** What an element looks like: the part of its menu that all types have. */
import { page } from '../../../page';
import { type MenuEntry, when } from '../../common/menus/entries';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import { withIcon } from '../../data/catalogue/dimensionMenus/groupedEntries';
import { entry } from '../../designer/menus/table/entries';
import { isOneOf } from '../elementTypes';
import { lineStyles, progressBarStyles } from './drawnStyles';
import { bandKind, elementOfMenu } from './target';
import { alignmentMenu, borderMenu, fontMenu, pictureMenu } from './textStyles';

/** For several elements, only what they can have in common. */
export function propertiesMenu(type: Key, isForSeveral = false): MenuEntry {
  const { ML } = page;
  const is = (...names: Parameters<typeof isOneOf>[1][]) => isOneOf(type, ...names);
  const isImage = is('RepImage');
  const isProgressBar = is('RepPBar');
  const isText = !isImage && !isProgressBar && !is('RepLine', 'RepChart', 'RepGauge');
  const entries = [
    ...when(!isForSeveral, ...ownEntries(type)),
    ...when(isText, entry('BCKGCOLOR', ML[104], 'back_color.gif')),
    ...when(isText || isImage || isProgressBar, alignmentMenu()),
    ...when(isText || isImage, borderMenu()),
    ...when(isText || isProgressBar, fontMenu()),
    ...when(isText || isImage, pictureMenu(isImage)),
    ...when(!isForSeveral && is('RepDimension', 'RepDimensionAtt'), wordWrap()),
    ...when(!isForSeveral, entry('SENDBACK', ML[872], 'sendback.gif')),
    entry('SHOWHIDE', ML[583], 'show_hide.gif'),
  ];
  return { title: withIcon(ML[101], 'comp_properties.gif'), entries };
}

/** What only this element is asked for. */
function ownEntries(type: Key): MenuEntry[] {
  const { ML } = page;
  if (isOneOf(type, 'RepGauge')) return [entry('WIZGAU', ML.Gauge, 'gauge_properties.gif')];
  if (isOneOf(type, 'RepChart')) {
    return [
      entry('WIZGRP', ML[248], 'toolbar_propiedadesgrafica_chico.gif'),
      entry('chartColors', ML[415], 'toolbar_colores_user16.gif'),
      ...when(canSumUpPivots(), entry('PIVRESUME', ML[816], 'pivresume.gif', elementOfMenu().node.Rep_bPivResumen)),
    ];
  }
  return [
    entry('EDITPROPS', ML[81], 'edit16.gif'),
    ...(isOneOf(type, 'RepLine') ? lineStyles() : []), // the name of the font, which images lack
    ...(isOneOf(type, 'RepPBar') ? progressBarStyles() : []),
  ];
}

function canSumUpPivots(): boolean {
  const { section } = elementOfMenu();
  return Boolean(section?.divSection.sPivots) && ['header', 'footer'].includes(bandKind());
}

function wordWrap(): MenuEntry {
  return entry('WORDWRAP', page.ML[389], 'wordwrap.gif', elementOfMenu().node.Rep_bWordWrap);
}

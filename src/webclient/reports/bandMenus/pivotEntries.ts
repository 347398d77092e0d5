/** Dimensions whose members make columns of a section. */
import { page } from '../../../page';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { choice, type MenuEntry, SEPARATOR } from '../../common/menus/entries';
import '../../common/texts/table';
import { isSet } from '../../common/values/flags';
import { withIcon } from '../../data/catalogue/dimensionMenus/groupedEntries';
import { entry } from '../../designer/menus/table/entries';
import { keysIn } from '../../table/model/keyList';
import { dimensionNameIn, isOfCube } from '../sectionData';

/** One submenu, or none where all dimensions stand in rows and groups already. */
export function pivotEntries(section: Section): MenuEntry[] {
  const { ML } = page;
  const { sPivots, bShowPivotTotal } = section.divSection;
  const pivots = keysIn(sPivots);
  const free = freeDimensions(section);
  // Chosen ones come in the order of sPivots, the others in that of the catalogue. A chosen key
  // that has since become a row or a group drops out: '5,3' with 1 and 5 free gives 5, 1.
  const shown = [...pivots.filter((key) => free.includes(key)), ...free.filter((key) => !pivots.includes(key))];
  if (shown.length === 0) return [];
  const dimensions = [
    choice('DIMP,-1', ML[245], sPivots === ''),
    SEPARATOR,
    ...shown.map((key) => choice(`DIMP,${key}`, dimensionNameIn(section, key), pivots.includes(key))),
  ];
  const entries = [
    { title: withIcon(ML[197], 'dimension_apply.gif'), entries: dimensions },
    entry('OrdColDPiv', ML[279], 'sort_piv_dims.gif'),
    entry('setPivSep', ML[798], 'spacing_piv.gif'),
    entry('SumCols', ML[107], 'toolbar_total_flecha_chico.gif', bShowPivotTotal),
  ];
  return [{ title: withIcon(ML[408], 'comp_dimpiv.gif'), entries }];
}

/** Those that people may see and that are no rows or groups. */
function freeDimensions(section: Section): string[] {
  const { cubekey } = section.divSection;
  // A dimension stands in one role at a time, so rows and groups are both taken out.
  const levels = [...keysIn(section.getSectionLevels()), ...keysIn(section.getCutLevels())];
  // Cubes have a list of hidden keys. Attributes have flags instead, matched by place, so
  // aAttributeMetrics must keep the order of aAttributeIds. A key that the catalogue lacks gives
  // two empty lists and so no submenu.
  const [all = [], hidden = []] = isOfCube(section)
    ? [page.aDimKeys[cubekey], page.aDimKeysNoVisible[cubekey]]
    : [
        page.aAttributeIds[cubekey],
        page.aAttributeIds[cubekey]?.filter((_, at) => isSet(page.aAttributeMetrics[cubekey]?.[at])),
      ];
  // Keys are compared as text. The catalogue may hold numbers, and a Set would take 3 and '3' for
  // two different keys.
  const taken = new Set([...levels, ...hidden.map(String)]);
  return all.map(String).filter((key) => !taken.has(key));
}

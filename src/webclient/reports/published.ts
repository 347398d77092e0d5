/** What the editing of reports offers by name. */
import './menuState';
import { bandMenus } from './bandMenus/published';
import { charts } from './charts/published';
import { setMenuComp } from './choices/choosing';
import { getConceptType } from './concepts';
import { elementActions } from './elementActions/published';
import { elementMenus } from './elementMenus/published';
import { formats } from './formats/published';
import { groups } from './groups/published';
import { pivots } from './pivots/published';
import { sectionSettings } from './sectionSettings/published';
import { selection } from './selection/published';
import { templates } from './templates/published';

export const reports = {
  getConceptType,
  setMenuComp,
  ...bandMenus,
  ...charts,
  ...elementActions,
  ...elementMenus,
  ...formats,
  ...groups,
  ...pivots,
  ...sectionSettings,
  ...selection,
  ...templates,
};

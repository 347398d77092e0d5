/** What the editing of reports offers by name. */
import './menuState';
import { setMenuComp } from './choices/choosing';
import { getConceptType } from './concepts';

export const reports = { getConceptType, setMenuComp };

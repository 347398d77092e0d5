/** What the editing of reports offers by name. */
import './menuState';
import { getConceptType } from './concepts';

export const reports = { getConceptType };

/** Which components, elements, dimensions or operands go together with a component. */
import { call } from '../../common/attempt';
import { PLACES } from '../../common/components/componentSettings';
import { settingsOf } from '../layout/components';
import { type Choice, designer } from './changeComponent';

/** Besides what it filters, a value has others in its chart, and a dimension filter its useful elements. */
const askForOwnList: Choice = ({ element, id }) => call(designer, { SyncComps: [element, false, null, `${id}_G`] });

/** By dimensions that lead to its own; in the second mode by several. */
const askForHierarchy =
  (mode: 4 | 5): Choice =>
  ({ element, id }) =>
    call(designer, { SyncComps: [element, false, null, id, mode] });

export const synchronising: Readonly<Record<string, Choice>> = {
  Allowed: ({ element, id }) => call(designer, { ShowList: [element, settingsOf(id, PLACES.operand).allowed ?? ''] }),
  DimTree: askForHierarchy(4),
  DimTreeM: askForHierarchy(5),
  ElemUtil: askForOwnList,
  GraphCells: askForOwnList,
  SYNC: ({ element }) => call(designer, { SyncComps: [element, false, null] }),
};

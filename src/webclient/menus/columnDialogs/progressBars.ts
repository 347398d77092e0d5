/** The two bars of a column that shows progress: for positive values and for negative ones. */
import { page } from '../../../page';
import { isAnalysis } from '../../common/pageKind';
import '../../common/texts/table';
import { columnSetting } from '../../data/stageState/tableSettings';
import { NEGATIVE_BAR, POSITIVE_BAR, progressBar } from '../../table/definition/progressBar';
import type { ColumnId } from '../../table/model/ids';
import { analysisTable } from '../../table/model/tablesOfPage';
import { menuTarget } from '../menuTarget';
import { clientPage, openDialog, sendCommand, subjectOf } from './openDialog';

/** The kind of element, and how it looks in the dialog. */
const ELEMENT_STYLE = 'SoftBar@Hor_1_0_0_11_FFFFFF_FFFFFF';
const ELEMENT_KIND = 16;

/**
 * Ties each menu command to its default colour and to the two places where a saved bar can be: the
 * field of a column in an analysis, the setting of a column elsewhere. A further command needs all
 * three.
 */
const BARS = {
  CONFIGADVANCEPOS: { colour: POSITIVE_BAR, field: 'sMDAdvancedPos', setting: 'positiveBar' },
  CONFIGADVANCENEG: { colour: NEGATIVE_BAR, field: 'sMDAdvancedNeg', setting: 'negativeBar' },
} as const;
type Command = keyof typeof BARS;

export function SetConfigAdvance(command: Command): void {
  const { ML } = page;
  const { colour, field, setting } = BARS[command];
  const { tableId, id } = menuTarget();
  const column = isAnalysis() ? analysisTable()?.aColumns[id] : undefined;
  // Only an analysis must have the column in its model. Elsewhere column is undefined by design,
  // and that is what makes the next line read the setting.
  if (isAnalysis() && !column) return;
  const saved = column ? column[field] : columnSetting(tableId, id, setting);
  // An empty saved bar counts as none, so the dialog then starts with one made from the default
  // colour. The command is kept because both bars share one callback.
  openDialog({
    address: clientPage(`element_prop.php?elemStyle=${ELEMENT_STYLE}`),
    size: [450, 350],
    given: [`${ML[473]} (${ML[903]})`, window, saved || progressBar(colour), ELEMENT_KIND],
    kept: [command] as const,
    onAnswer: dcb_SetConfigAdvance_utils,
  });
}

/**
 * The command comes back in the first place of kept, and the column from subjectOf, so an answer
 * for column 3 is sent as "3_XWSep_" and the answer.
 */
export function dcb_SetConfigAdvance_utils(answer: string, kept: readonly [command: Command]): void {
  const { id }: { id: ColumnId } = subjectOf(kept);
  sendCommand(kept, kept[0], `${id}_XWSep_${answer}`);
}

/** How values look while a condition holds: those of a table's columns, or in the designer one that stands alone. */
import { page, type StagePage } from '../../../page';
import { call } from '../../common/attempt';
import { FT_ANF } from '../../common/components/componentTypes';
import { isAnalysis } from '../../common/pageKind';
import '../../common/texts/table';
import { PLACES } from '../../common/components/componentSettings';
import { NOT_REQUESTED } from '../../table/model/arrival';
import type { ColumnId } from '../../table/model/ids';
import { analysisTable } from '../../table/model/tablesOfPage';
import {
  carryOut,
  changeTable,
  clientPage,
  isLoading,
  openDialog,
  renewPropertiesPanel,
  sendCommand,
  subjectOf,
  tableOf,
} from './openDialog';

const stage = window as unknown as StagePage;

const FT_VALUE_CELL = 115;

/** In the formats of such a value, stands for it. The dialog shows that as a column with the value's number and name. */
const OWN_VALUE = '//*MySelft*//';

type Kept = readonly [command: unknown, componentType: number, id: ColumnId];

/** The list has id, name, formats and default picture of each column, or of the value. */
export function addDynProp(
  id: ColumnId,
  componentType: number,
  formats: unknown,
  variables: readonly string[] | undefined,
): void {
  if (isLoading()) return;
  openDialog({
    address: clientPage('dyn_prop.php'),
    size: [425, 350],
    given: [window, page.ML[423], formats, variables, id],
    kept: [stage.EASParams, componentType, id] as Kept,
    onAnswer: dlgCallBack_addDynPropEas,
  });
}

export function dlgCallBack_addDynPropEas(answer: string, kept: Kept): void {
  if (!answer) return;
  const [, componentType, id] = kept;
  if (Number(componentType) === FT_ANF) changeFormats(answer, kept);
  else if (Number(componentType) === FT_VALUE_CELL) designValue(id, answer);
}

function changeFormats(answer: string, kept: Kept): void {
  const ofAnalysis = analysisTable();
  if (!isAnalysis()) changeTable(kept, tableOf(subjectOf(kept)), 'UpdDynProp', answer);
  else if (ofAnalysis && ofAnalysis.nDataFromGJD !== NOT_REQUESTED) {
    carryOut(kept, ofAnalysis, 'UpdDynProp', answer);
    renewPropertiesPanel();
  } else sendCommand(kept, 'UpdDynProp', answer);
}

function designValue(id: ColumnId, answer: string): void {
  const component = `${FT_VALUE_CELL}_${id}`;
  const name = String(stage.aCompsInfo?.INFO?.[component]?.[PLACES.value.name] ?? '');
  const formats = answer.replaceAll(asColumn(id, name), OWN_VALUE);
  call(window, { StgParams: [component, 'DynProps', formats, 1] });
}

/** Formats of a value, as the dialog shows them. */
export function formatsOfColumn(formats: string, id: ColumnId, name: string): string {
  return formats.replaceAll(OWN_VALUE, () => asColumn(id, name));
}

/** Bars part the fields of a format. */
function asColumn(id: ColumnId, name: string): string {
  return `{(${id}) ${name.replaceAll('|', '_XWPipe_')}}`;
}

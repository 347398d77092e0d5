/** The colours, fonts and pictures of a column, or of a table as a whole. */
import { FT_PHYS_TABLE } from '../../common/components/componentTypes';
import { NFT_None, NFT_Period } from '../../table/model/codes';
import type { ColumnId } from '../../table/model/ids';
import { clientPage, isLoading, openDialog, sendCommand } from './openDialog';

const WHOLE_TABLE = -1;

/**
 * The colours are a text: switches joined by ",", then behind "|" what each kind of row has, "DATAI" and its background,
 * font colour, font, size and picture joined by ",".
 */
export function EditColorCol(
  column: ColumnId,
  columnType: number | '',
  colours: string,
  componentType: number | string,
): void {
  if (isLoading()) return;
  openDialog({
    address: clientPage(`EditColorCol.php?style=${encodeURIComponent(colours)}&sTypeCol=${columnType}`),
    size: [450, heightFor(columnType, componentType)],
    given: [window, columnType, componentType],
    kept: [column] as const,
    onAnswer: SetEditColorColModalValues,
  });
}

export function SetEditColorColModalValues(answer: string, kept: readonly [column: ColumnId]): void {
  if (answer) sendCommand(kept, 'EditColorCol', `${kept[0]}_XWSep_${answer}`);
}

/** Few settings need less room. */
function heightFor(columnType: number | '', componentType: number | string): number {
  const type = Number(columnType);
  const hasFew = type === WHOLE_TABLE ? Number(componentType) === FT_PHYS_TABLE : isPlain(type);
  return hasFew ? 300 : 360;
}

function isPlain(type: number): boolean {
  return type === NFT_None || type === NFT_Period;
}

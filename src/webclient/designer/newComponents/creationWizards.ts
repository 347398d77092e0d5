/** Pages that ask about a new value, map or chart. At their end they call `AddNewWDComp`. */
import { page } from '../../../page';
import '../../common/texts/table';
import { OpendhtmlDialog } from '../dialogs/wizardWindow';

export function AddCellWiz(): void {
  OpendhtmlDialog('addcellwiz.php', 570, 600, `${page.ML[157]} - ${page.ML.Cell}`);
}

export function AddCellCWiz(): void {
  OpendhtmlDialog('addcalccellwiz.php', 590, 585, `${page.ML[157]} - ${page.ML[838]}`);
}

export function AddMapWiz(kind: string): void {
  const { ML } = page;
  const isMarkerMap = kind === 'Google';
  const name = isMarkerMap ? ML.Map : textOf(kind);
  OpendhtmlDialog(`addmapwiz.php?Opt=${kind}`, 400, isMarkerMap ? 585 : 480, `${ML[157]} ${ML.Map} - ${name}`);
}

/** Their pages ask less. */
const VIEWS = ['Wheel', 'Tree', 'HeatMap', 'Grafo'];

export function AddChartWiz(kind: string): void {
  const { ML } = page;
  const height = VIEWS.includes(kind) ? 380 : 585;
  OpendhtmlDialog(`addchartwiz.php?Opt=${kind}`, 518, height, `${ML[157]} - ${textOf(kind)}`);
}

/** A chart of no special kind has no such text. */
function textOf(kind: string): string {
  return page.ML[kind.toLowerCase()] ?? page.ML.Chart;
}

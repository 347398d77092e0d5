/** Progress bars: one value as a share of another. Each comes from a value cell; the bar draws itself once it has both. */
import { page } from '../../../page';
import { markPainted } from '../../common/components/componentMarks';
import { GetElementWithId } from '../../common/elements';
import { logFailure } from '../../common/log';
import { isSet } from '../../common/values/flags';
import { barMarkup } from './drawing';
import { type cPBarElement, emptySide, fillSide } from './side';
import { comparisonIn } from './texts';

declare module '../../../page' {
  interface PageState {
    /** By their ids, "PGB1". The server's page makes them. */
    aPBars: Record<string, cPBar>;
  }
}
page.aPBars ??= {};

/** Pages write them as numbers and texts, too. */
const FLAGS = [
  ...(['bVisible', 'bShowDecimals', 'bShowText', 'bShowImprove', 'bHorizontal', 'bTermometer'] as const),
  ...(['bLine', 'bShowTextInProgressSide'] as const),
];

export class cPBar {
  /** In the designer, whose block has the bar's place already. */
  bEditionMode = false;

  constructor(
    readonly sID: string,
    public bVisible: boolean,
    /** What the other side is compared with. */
    public Right: cPBarElement,
    public Left: cPBarElement,
    /** The period of both, or one for each, "2020|2019", that of the left side first. */
    public sDateDesc: string,
    public nWidth: number,
    public nLeft: number,
    public nTop: number,
    public nHeight: number,
    public bShowDecimals: boolean,
    /** Names both values in the bar, not just their ratio. */
    public bShowText: boolean,
    /** How much more the left side is than the right one, in place of its share. */
    public bShowImprove: boolean,
    public bHorizontal: boolean,
    public bTermometer: boolean,
    /** A mark on a line in place of a bar that fills. */
    public bLine: boolean,
    /** The percentage that fills the bar. */
    public nMax: number,
    public nOperand: number,
    public sImgHor: string,
    public BorderRadius = 0,
    public bShowTextInProgressSide = false,
    public sTitle = '',
  ) {
    for (const flag of FLAGS) this[flag] = isSet(this[flag]);
  }

  /** It keeps its drawing until both values have come anew. */
  _reset(): void {
    emptySide(this.Right);
    emptySide(this.Left);
  }

  _Paint(): void {
    const element = GetElementWithId(this.sID);
    if (element) element.innerHTML = barMarkup(this, comparisonIn(this));
    else logFailure('_Paint', `The page has no place for the progress bar ${this.sID}.`);
  }
}

/** Hands a bar one of its values: "PGB1_1" is what the other one is compared with. */
export function setPBarData(
  pId: string,
  nValue: number,
  sFormat: string,
  sAlarms: string,
  indexCell: number,
  periodText = '',
): void {
  const [id = '', side] = pId.split('_');
  const bar = page.aPBars[id];
  if (!bar) {
    logFailure('setPBarData', `The page declares no progress bar ${id}.`);
    return;
  }
  const filled = Number.parseInt(side ?? '', 10) === 1 ? bar.Right : bar.Left;
  fillSide(filled, { nValue, sFormat, sAlarms, sEAS: indexCell, sFecha: periodText });
  if (!bar.Right.bFilled || !bar.Left.bFilled) return;
  markPainted(id);
  bar._Paint();
}

/** Banners: values that scroll by, one after the other. Each comes from a value cell. */
import { page } from '../../../page';
import { markPainted } from '../../common/components/componentMarks';
import { logFailure } from '../../common/log';
import { isSet } from '../../common/values/flags';
import { type cPBarElement, emptySide, fillSide } from '../progressBars/side';
import { banner } from './marquee';
import { textOf } from './texts';

declare module '../../../page' {
  interface PageState {
    /** By their ids, "BAN1". The server's page makes them. */
    aBanners: Record<string, cBanner>;
  }
}
page.aBanners ??= {};

export class cBanner {
  /** The value of cell "BAN1_2" stands second. The server's page adds them. */
  aInds: (cPBarElement | undefined)[] = [];
  /** None before all values are there for the first time. */
  Banner: banner | undefined;
  readonly textDecoration: string;

  constructor(
    readonly sId: string,
    public sFontName: string,
    public sFontSize: number,
    public sBackColor: string,
    public sForeColor: string,
    public nLeft: number,
    public nTop: number,
    public nWidth: number,
    public nHeight: number,
    public bVisible: boolean,
    /** Pixels a step. */
    public nSpeed: number,
    public sDirection: string,
    public bShowImage: boolean,
    public bShowPeriod: boolean,
    /** Between a name and its value. */
    public sSep: string,
    public sStyle: string,
    /** Values that have set off an alarm have its look. */
    public bViewAlarm = true,
  ) {
    // Pages write flags as numbers and texts, too.
    for (const flag of ['bVisible', 'bShowPeriod', 'bViewAlarm'] as const) this[flag] = isSet(this[flag]);
    this.textDecoration = sStyle.includes('TEXT-DECORATION: underline;') ? 'underline' : '';
  }

  /** The old texts go on until all values have come anew. */
  _reset(): void {
    for (const indicator of this.aInds) if (indicator) emptySide(indicator);
  }

  _Paint(): void {
    const texts = this.aInds.flatMap((indicator) => (indicator ? textOf(indicator, this) : []));
    if (this.Banner) {
      this.Banner.source = texts;
      return;
    }
    const { nSpeed, nLeft, nTop, nWidth, nHeight, sStyle, sId, bVisible, sDirection } = this;
    const style = `cursor:pointer;${sStyle}`;
    // Pages may write the speed as a text.
    this.Banner = new banner(texts, Number(nSpeed), nLeft, nTop, nWidth, nHeight, style, sId, bVisible, sDirection);
  }
}

/** Hands a banner one of its values: "BAN1_2" is the second. */
export function setBannerData(
  pId: string,
  nValue: number,
  sFormat: string,
  sAlarms: string,
  indexCell: number,
  sFecha: string,
  OpName: string,
): void {
  const { changed, indicator } = placeOf(pId);
  if (!changed || !indicator) {
    logFailure('setBannerData', `The page declares no banner with a value ${pId}.`);
    return;
  }
  fillSide(indicator, { nValue, sFormat, sAlarms, sEAS: indexCell, sFecha });
  indicator.OpName = OpName;
  paintWhenFilled(changed);
}

/** For a value that the banner has already. */
export function nameOperand(pId: string, OpName: string): void {
  const { changed, indicator } = placeOf(pId);
  if (!changed || !indicator) return;
  indicator.OpName = OpName;
  paintWhenFilled(changed);
}

function placeOf(pId: string): { changed: cBanner | undefined; indicator: cPBarElement | undefined } {
  const [id = '', number = ''] = pId.split('_');
  const changed = page.aBanners[id];
  return { changed, indicator: changed?.aInds[Number.parseInt(number, 10) - 1] };
}

function paintWhenFilled(changed: cBanner): void {
  if (changed.aInds.some((each) => each && !each.bFilled)) return;
  markPainted(changed.sId);
  changed._Paint();
}

import { escapeMarkup } from '../../common/markup';
import { formatNumber } from '../../common/masks/formatNumber';
import type { oGauge } from './gauge';
import type { oNeedle } from './needle';

export const needleTooltips = {
  /** Writes what each needle shows. Where they are parts of the first one, they are set against that. */
  prepareTooltipForMedidor(this: oGauge): void {
    const [whole] = this.aNeedles;
    if (!whole) return;
    whole.format ||= '#,##0';
    for (const needle of this.aNeedles) {
      if (!needle.visible || (needle === whole && !this.bMedidor)) continue;
      needle.tooltip = this.bMedidor ? ofMeter(this, needle) : ofPart(this, needle, whole);
    }
  },
};

function ofMeter({ bEASReporter }: oGauge, needle: oNeedle): string {
  const date = needle.fecha && (bEASReporter ? '<br>' : ' - ') + escapeMarkup(needle.fecha);
  return withName(needle, bEASReporter) + date;
}

function ofPart({ bEASReporter }: oGauge, needle: oNeedle, whole: oNeedle): string {
  const value = Number(needle.value);
  const all = Number(whole.value);
  const share = all === 0 ? '0 %' : formatNumber(value / all, '#0.0#%');
  const date = escapeMarkup(needle.fecha);
  const names = [withName(needle, bEASReporter), withName(whole, bEASReporter)];
  if (!bEASReporter) return `${names.join(' Vs ')} - ${date} - ${share}`;
  return [names.join('<br>Vs<br>'), ...(date ? [date] : []), share].join('<br>');
}

function withName({ name, value, format }: oNeedle, hasLines: boolean): string {
  return `${escapeMarkup(name)}${hasLines ? '<br>' : ' '}(${escapeMarkup(formatNumber(value, format))})`;
}

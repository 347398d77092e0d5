/** Which settings of the definition each entry among the series has. */
import type { Construction } from '../construction/construction';
import { type oCG_Serie, serie as serieFormat } from '../definition/series';
import type { SeriesEntry } from '../model/series';
import { seriesSettings, seriesWords } from '../points/seriesSources';

export interface Look {
  readonly at: number; // the series that the entry belongs to
  readonly word: string; // for its kind
  readonly settings: oCG_Serie;
}

/** The share that the bars have reached together is drawn like this when the definition doesn't know it. */
const REACHED_SHARE = 'arial-.ttf|8|0|-1|0_F_,-1,32;3;2;0;1,1,0,1,0@8404992,0,0.7,0,0';

/** Slices and the points of clouds look like their series, and so do the bars below steps and the stretches of lines. */
export function looksOf(construction: Construction): Map<SeriesEntry, Look> {
  const { chart, aEffects } = construction;
  const words = seriesWords(aEffects[0] ?? '');
  const settings = seriesSettings(construction);
  if (chart.bIWasParetto) asPareto(settings);

  const isOneSeries = /^(pie|funnel|pyramid|bubble|scatter)$/.test(chart.type);
  let entries = -1;
  return new Map(
    chart.Series.oData.map((entry) => {
      if (!entry.name.includes('_AlarmPto')) entries++;
      const at = isOneSeries ? 0 : chart.bBarInc ? entries >> 1 : entries;
      const own = settings[at] ?? settings[0] ?? serieFormat.read(undefined);
      return [entry, { at, word: words[at] || words[0] || '', settings: own }];
    }),
  );
}

/** The line has an axis of its own. It says its values when the bars do. */
function asPareto(settings: oCG_Serie[]): void {
  const [bars = serieFormat.read(undefined), line = serieFormat.read(REACHED_SHARE)] = settings;
  const { showLabels } = bars;
  settings.splice(0, 2, { ...bars, border: '-1' }, { ...line, border: '-1', axis: '1', showLabels });
}

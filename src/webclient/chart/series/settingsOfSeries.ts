/** Which settings of the definition each entry among the series has. */
import type { Construction } from '../construction/construction';
import { EFFECT } from '../definition/effects';
import { type oCG_Serie, serie as serieFormat } from '../definition/series';
import type { SeriesEntry } from '../model/series';
import { seriesSettings, seriesWords } from '../points/seriesSources';

export interface Look {
  readonly at: number; // the series that the entry belongs to
  readonly isPoint: boolean; // a slice, a step or a point of a cloud, which has no look of its own
  readonly word: string; // for its kind
  readonly settings: oCG_Serie;
}

/** The line over the bars of a pareto chart looks like this when the definition doesn't know it. */
const REACHED_SHARE = 'arial-.ttf|8|0|-1|0_F_,-1,32;3;2;0;1,1,0,1,0@8404992,0,0.7,0,0';

/** The bars below steps and the stretches of a line look like the series that they belong to. */
export function looksOf(construction: Construction): Map<SeriesEntry, Look> {
  const { chart, aEffects } = construction;
  const words = seriesWords(aEffects[EFFECT.gallery] ?? '');
  const settings = seriesSettings(construction);
  if (chart.bIWasParetto) asPareto(settings);

  const isPoint = /^(pie|funnel|pyramid|bubble|scatter|waterfall)$/.test(chart.type);
  let series = -1;
  return new Map(
    chart.Series.oData.map((entry) => {
      if (!entry.name.includes('_AlarmPto')) series++;
      const at = isPoint ? 0 : chart.bBarInc ? series >> 1 : series;
      const own = settings[at] ?? settings[0] ?? serieFormat.read(undefined);
      return [entry, { at, isPoint, word: words[at] || words[0] || '', settings: own }];
    }),
  );
}

/** The line has the second axis for itself. It says its values when the bars do. */
function asPareto(settings: oCG_Serie[]): void {
  const [bars = serieFormat.read(undefined), line = serieFormat.read(REACHED_SHARE)] = settings;
  const { showLabels } = bars;
  settings.splice(0, 2, { ...bars, border: '-1' }, { ...line, border: '-1', axis: '1', showLabels });
}

import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { logFailure } from '../../common/log';
import '../model/drawingState';
import { EFFECT } from './effects';
import { cutDefinition, joinDefinition } from './sections';

/** What makes the definition one for a single series: it shows rows and subtotal rows, as the desktop designer makes it. */
const OF_ONE_SERIES = { [EFFECT.DrawDetail]: '1', [EFFECT.ChartSubtotal]: '1', [EFFECT.iChartG8]: '2' };

/** The definition of a drawn chart as if it had only this series: what a click on a point opens is drawn from it. */
export function getChartMD(serie: number, chartId = page.indexDIV): string {
  try {
    const definition = GetElementWithId(`CHART_${chartId}_MD`)?.textContent;
    if (!definition) throw new Error(`The chart ${chartId} has no definition.`);
    const [parts] = cutDefinition(definition);
    const own = (list: string, separator: string) => {
      const entries = list.split(separator);
      return entries[serie] ?? entries[0] ?? '';
    };

    const effects = parts.effects.split(',');
    const [, words] = effects[EFFECT.gallery]?.split('#') ?? [];
    const [, userColours, chartColours, colours = ''] =
      /^(.*?)\|UserColors\|(.*?)\|ChartColors\|(.*?)(?:\|SeriesColor\||$)/s.exec(parts.colors) ?? [];
    if (words === undefined || chartColours === undefined)
      throw new Error(`The chart ${chartId} has no kind or colours.`);
    const word = own(words, '@');
    return joinDefinition(
      {
        ...parts,
        effects: Object.assign(effects, { [EFFECT.gallery]: `${word}#${word}`, ...OF_ONE_SERIES }).join(','),
        colors: `${userColours}|UserColors|${chartColours}|ChartColors|${own(colours, ',')}|SeriesColor|`,
        idx: '-1',
        ser: own(parts.ser, '#S#'),
      },
      '|INF||CHARTGUI|',
    );
  } catch (error) {
    logFailure('getChartMD', error);
    return '';
  }
}

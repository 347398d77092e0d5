import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { logFailure } from '../../common/log';
import '../model/drawingState';
import { cutDefinition, joinDefinition } from './sections';

/** What makes the definition one for a single series, by its places among the effects. */
const EFFECTS = { 9: '1', 28: '1', 38: '2' }; // rows, subtotal rows, as the desktop designer makes it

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
    const [, words] = effects[0]?.split('#') ?? [];
    const [, userColours, chartColours, colours = ''] =
      /^(.*?)\|UserColors\|(.*?)\|ChartColors\|(.*?)(?:\|SeriesColor\||$)/s.exec(parts.colors) ?? [];
    if (words === undefined || chartColours === undefined)
      throw new Error(`The chart ${chartId} has no kind or colours.`);
    const word = own(words, '@');
    return joinDefinition(
      {
        ...parts,
        effects: Object.assign(effects, { 0: `${word}#${word}`, ...EFFECTS }).join(','),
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

import { type Format, tagged, texts } from './formats';
import { storedObject } from './storedObjects';

const SERIES_COLOURS =
  '7770368,2830038,13434879,16777164,6684774,8421631,13395456,16764108,8388608,16711935,65535,16776960,8388736';

/** Colours that series and points keep wherever they stand, by their identities. */
const linkedColours: Format<Record<string, string>> = {
  read(saved = '') {
    const colours: Record<string, string> = {};
    for (const entry of saved.split('@XWSep@')) {
      const [identity, colour] = entry.split(':');
      if (identity && colour) colours[identity] = colour;
    }
    return colours;
  },
  write(colours) {
    const named = Object.entries(colours).filter(([identity]) => identity !== '');
    return named.map(([identity, colour]) => `${identity}:${colour}`).join('@XWSep@');
  },
};

const lists = tagged({
  aUserColors: ['|UserColors|', texts(',')], // flags, "@" and colours
  aChartColors: ['|ChartColors|', texts(',', '-1,-1')], // behind the chart and behind its plot
  aSeriesColors: ['|SeriesColor|', texts(',', SERIES_COLOURS)],
  aLinkedColors: ['|LinkedColor|', linkedColours],
} as const);
export const colours = storedObject('|COLORS|', lists);

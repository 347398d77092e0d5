import { attempt } from '../../common/attempt';
import { isSet } from '../../common/values/flags';
import type { Key } from '../../data/catalogue/cubes';
import type { oGauge } from './gauge';

/** Colours are saved with "=" for every ",". This turns them to that form or back. */
export function prepareGradientColorsOnGaugeForSave(gauge: oGauge, bForSave: boolean | Key): void {
  const [from, to] = isSet(bForSave) ? [',', '='] : ['=', ','];
  attempt({
    prepareGradientColorsOnGaugeForSave: () => {
      for (const name of ['bgColor', 'borderColor', 'arcColor'] as const) {
        // a number has no saved form: the conversion ends there
        gauge[name] = (gauge[name] as string).replaceAll(from, to);
      }
    },
  });
}

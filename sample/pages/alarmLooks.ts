import { sales } from '../business/cube';
import { type Language, translated } from '../server/language';

/** How the client shows values that set off an alarm, by its key: colours, bold, italic, underlined, and an image. */
export function alarmLooks(language: Language): Record<string, unknown> {
  const alarms = sales.indicators.flatMap((indicator) => indicator.alarms);
  return Object.fromEntries(
    alarms.map(({ key, name, color, background, image = '' }) => [
      key,
      [key, translated(name, language), color, background, '', '', true, false, false, image],
    ]),
  );
}

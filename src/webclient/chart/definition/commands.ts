/** Commands to a chart: a key, "|@|" and its value, joined by "|°|". */
import { myLogD } from '../../common/log';

/** The value of the first command with the key, which is given with its "|@|". */
export function getValueForCommand(commands: string, key: string): string {
  const start = commands.indexOf(key);
  if (start < 0) return '';
  const [value = ''] = commands.slice(start + key.length).split('|°|', 1);
  myLogD(`getValueForCommand color=${value}`);
  return value;
}

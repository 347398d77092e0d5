import { specialcharstohtml } from '../../common/markup';
import { getMultLanFrase } from '../../common/values/translatedNames';

/** Of a favourite or a report: the entry of the menu that deletes it has its name. */
export function getFavRepName(key: string, keys: unknown, labels: unknown): string {
  return getMultLanFrase(labelOf(key, keys, labels));
}

/** In the lists of a menu the first label is the title. Empty for a key that the menu lacks. */
export function labelOf(key: string, keys: unknown, labels: unknown): string {
  const position = Array.isArray(keys) ? keys.indexOf(key) : -1;
  const label: unknown = position >= 0 && Array.isArray(labels) ? labels[position + 1] : '';
  return specialcharstohtml(String(label ?? ''));
}

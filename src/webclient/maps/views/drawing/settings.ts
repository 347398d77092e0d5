/** The settings of a view, completed from those that its map has stored. */
import type { clsMapRegion } from '../../model/map';
import type { ViewSettings } from '../everyView/settings';
import { filtersOthers } from './wheelReset';

/** They stay one record, so whoever changes them changes the map's. */
export function completeSettings(map: clsMapRegion, resetFilterD3: string): ViewSettings {
  map.fontD3 ??= {} as typeof map.fontD3;
  const stored: Readonly<Partial<Record<keyof ViewSettings, unknown>>> = map.fontD3;
  const flag = (name: keyof ViewSettings): 0 | 1 => (Number.parseInt(String(stored[name]), 10) === 1 ? 1 : 0);
  const name = String(stored.name || 'Calibri');
  const size = Number.parseInt(String(stored.size), 10) || 10;
  const bold = flag('bold');
  const italic = flag('italic');
  const settings: ViewSettings = {
    name,
    size,
    bold,
    italic,
    underline: flag('underline'),
    stroke: flag('stroke'),
    fc: String(stored.fc || '#000000'),
    fontSize: `${size}px`,
    fontFamily: name,
    fontWeight: bold,
    fontStyle: italic ? 'italic' : 'normal',
    resetFilterD3,
    currentDepth: 0,
    bSyncComps: filtersOthers(map.TableData),
  };
  return Object.assign(map.fontD3 as object, settings);
}

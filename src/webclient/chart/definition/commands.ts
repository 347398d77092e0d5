/** Commands to a chart: a key, "|@|" and its value, joined by "|°|". */
import { myLogD } from '../../common/log';
import type { DefinitionParts } from './sections';

/** The value of the first command with the key, which is given with its "|@|". */
export function getValueForCommand(commands: string | null | undefined, key: string): string {
  const start = commands?.indexOf(key) ?? -1;
  if (!commands || start < 0) return '';
  const [value = ''] = commands.slice(start + key.length).split('|°|', 1);
  myLogD(`getValueForCommand color=${value}`);
  return value;
}

/** The effects that commands set, by their places. */
const EFFECTS: Readonly<Record<string, number>> = {
  Chart3D: 1,
  SemiTransparentColors: 24,
  HideAllZeros: 10,
  showTotalStacked: 15,
  InvertAxis: 7,
  DrawTotal: 8,
  DrawDetail: 9,
  Cuadrantes: 20,
  CenterLabelVert: 27,
  DrawSubTotal: 28,
  HideAllNulls: 29,
  doAnimation: 33,
  areaGradiante: 34,
};

/** Changes the effects of a definition, and the colours that a user has chosen. Other commands say nothing to it. */
export function applyCommands(commands: string, parts: Pick<DefinitionParts, 'effects' | 'colors'>): void {
  const effects = parts.effects.split(',');
  for (const command of commands.split('|°|')) {
    const [key = '', value = ''] = command.split('|@|');
    const place = EFFECTS[key];
    if (place !== undefined && (key !== 'Chart3D' || value.includes('1'))) effects[place] = value;
    if (key === 'UserColors') parts.colors = parts.colors.replace(/^.*?(?=\|UserColors\|)/s, () => value);
  }
  parts.effects = effects.join(',');
}

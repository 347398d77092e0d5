/** Commands to a chart: a key, "|@|" and its value, joined by "|°|". */
import { myLogD } from '../../common/log';
import { EFFECT } from './effects';
import type { DefinitionParts } from './sections';

/** The value of the first command with the key, which is given with its "|@|". */
export function getValueForCommand(commands: string | null | undefined, key: string): string {
  const start = commands?.indexOf(key) ?? -1;
  if (!commands || start < 0) return '';
  const [value = ''] = commands.slice(start + key.length).split('|°|', 1);
  myLogD(`getValueForCommand color=${value}`);
  return value;
}

/** The places of the effects that commands set. */
const PLACES: Readonly<Record<string, number>> = {
  Chart3D: EFFECT.Chart3D,
  SemiTransparentColors: EFFECT.SemiTransparentColors,
  HideAllZeros: EFFECT.HideAllZeros,
  showTotalStacked: EFFECT.showTotalStacked,
  InvertAxis: EFFECT.InvertAxis,
  DrawTotal: EFFECT.DrawTotal,
  DrawDetail: EFFECT.DrawDetail,
  Cuadrantes: EFFECT.Cuadrantes,
  CenterLabelVert: EFFECT.CenterLabelVert,
  DrawSubTotal: EFFECT.ChartSubtotal,
  HideAllNulls: EFFECT.HideAllNulls,
  doAnimation: EFFECT.doAnimation,
  areaGradiante: EFFECT.areaGradiante,
};

/** Changes the effects of a definition, and the colours that a user has chosen. Other commands say nothing to it. */
export function applyCommands(commands: string, parts: Pick<DefinitionParts, 'effects' | 'colors'>): void {
  const effects = parts.effects.split(',');
  for (const command of commands.split('|°|')) {
    const [key = '', value = ''] = command.split('|@|');
    const place = PLACES[key];
    if (place !== undefined && (key !== 'Chart3D' || value.includes('1'))) effects[place] = value;
    if (key === 'UserColors') parts.colors = parts.colors.replace(/^.*?(?=\|UserColors\|)/s, () => value);
  }
  parts.effects = effects.join(',');
}

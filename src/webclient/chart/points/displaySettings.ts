import { decimalColorToHTMLcolor_HC } from '../colours/storedColours';
import { type Construction, effectsOf, overrideOr } from '../construction/construction';
import { EFFECT } from '../definition/effects';

/** Which values are drawn, and whether alarms or transparency change their colours. */
export function readDisplaySettings(construction: Construction): void {
  const { chart, aEffects } = construction;
  const settings = effectsOf(construction);
  construction.bAlarmarGrafica = isOn(settings.AlarmChart);
  construction.bBackColorAlarm = isOn(settings.BackColorAlarm);
  construction.lDefaultColorAlarm = decimalColorToHTMLcolor_HC(settings.DefaultColorAlarm);
  // A line in several colours is drawn stretch by stretch, which has no curves.
  if (construction.bAlarmarGrafica)
    aEffects[EFFECT.gallery] = aEffects[EFFECT.gallery]?.replaceAll('lineCurve', 'line') ?? '';

  chart.bHideLastZeros = isOn(settings.HideLastZeros);
  chart.bHideAllZeros = isOn(overrideOr(construction, 'HideAllZeros', settings.HideAllZeros));
  chart.bHideAllNulls = isOn(overrideOr(construction, 'HideAllNulls', settings.HideAllNulls));
  chart.bSemiTrans =
    Number.parseInt(String(overrideOr(construction, 'SemiTransparentColors', settings.SemiTransparentColors)), 10) || 0;
  chart.maximizar = isOn(settings.maximizar);
}

function isOn(setting: string | number): boolean {
  return Number(setting) === 1;
}

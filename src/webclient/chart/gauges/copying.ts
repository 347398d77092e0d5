import { attempt } from '../../common/attempt';
import { OWN_NEEDLES } from './filling';
import type { oGauge } from './gauge';
import { oNeedle } from './needle';

/** What belongs to the scale. */
const SCALE = [
  ...(['min', 'max', 'iIndicadorMin', 'iIndicadorMax', 'iNeedleAlarm', 'minCalc', 'maxCalc'] as const),
  ...(['bShowMinorTick', 'bShowTick', 'bMedidor', 'bRedondeaMax', 'bRedondeaMin'] as const),
  ...(['bMaxCalculado', 'bMinCalculado', 'iRowTable', 'iPorcInc', 'iPorcDec', 'OperDivisor'] as const),
  ...(['dMedidorVal100', 'bInvertColorLabel'] as const),
] satisfies readonly (keyof oGauge)[];

/** What belongs to place and look. */
const LOOK = [
  ...(['name', 'index', 'left', 'top', 'width', 'height', 'factorSize', 'factorReal', 'factorAlarm'] as const),
  ...(['doAnimation', 'iAni', 'bgColor', 'borderColor', 'ballColor', 'ballsize', 'iArcWidth', 'arcColor'] as const),
  ...(['b3D', 'nDataFromGJD', 'chartEngine', 'sFormat', 'iDecimals', 'lightEffect', 'Style', 'font'] as const),
  ...(['numSep', 'backimage', 'bTransparent', 'bShowLabels', 'border', 'bAlarmBackColor', 'bShowAlarms'] as const),
  ...(['indexAlarm', 'bHideAlarmsTmp', 'bScript', 'bInvertirVeloc', 'iColTable', 'NeedleColors'] as const),
  ...(['marginTop', 'marginRight', 'marginBottom', 'marginLeft', 'aNeedlesColor', 'iNeedlesIdx'] as const),
  'bIgnoreAjustMaxMin',
] satisfies readonly (keyof oGauge)[];

export const copying = {
  /** Takes over what another gauge shows; for whoever edits it, also how it looks. */
  cloneForUpDateData(this: oGauge, source: oGauge, bEditWiz = false): void {
    attempt({
      cloneForUpDateData: () => {
        copy(source, this, SCALE);
        this.aNeedles = source.aNeedles.map(({ src }) => new oNeedle(src));
        this.setNeedles(OWN_NEEDLES, true, false);
        this.setAlarms(source.AlarmsSrc);
        if (bEditWiz) copy(source, this, LOOK);
      },
    });
  },
};

function copy(from: oGauge, to: oGauge, names: readonly (keyof oGauge)[]): void {
  Object.assign(to, Object.fromEntries(names.map((name) => [name, from[name]])));
}

/** Dialogs for what a component is and how it looks: lines, gauges, maps, pictures and colours. */
import { call } from '../../common/attempt';
import { PLACES } from '../../common/components/componentSettings';
import type { Continuation } from '../dialogs/continuation';
import { numberIn, settingsOf } from '../layout/components';
import { showProperties } from '../layout/selection/propertyPages';
import { type Choice, changeDesign, designer, type MenuComponent } from './changeComponent';

const chooseImage =
  (option: string): Choice =>
  ({ id }) =>
    call(designer, { ImageSel: [id, false, option] });

/** Of one of the two bars. */
const chooseColour =
  (option: string, setting: 'colour1' | 'colour2'): Choice =>
  ({ id }) => {
    const colour = settingsOf(id, PLACES.progressBar)[setting];
    if (colour !== undefined) call(designer, { fnShowChooseColorDlg: [String(colour), `${id};${option}`, ''] });
  };

export const properties: Readonly<Record<string, Choice>> = {
  COLOR1: chooseColour('COLOR1', 'colour1'),
  COLOR2: chooseColour('COLOR2', 'colour2'),
  IMAGE_SEL: chooseImage('IMAGE_SEL'),
  IMAGE_SEL1: chooseImage('IMAGE_SEL1'),
  IMAGE_SEL2: chooseImage('IMAGE_SEL2'),
  PROPS: ({ id }) => call(designer, { ShowProps: [id, false] }),
  /** Of charts the panel beside the dashboard has them. */
  WIZARD_Chart: ({ id }) => showProperties(id),
  WIZARD_Gauge: ({ id }) => call(designer, { GaugeProperties: [definitionOf(id), [takeGauge, id]] }),
  WIZARD_Line: ({ id }) =>
    call(designer, { LineProperties: [definitionOf(id), [callBack_setWDMenuComp_wizardLLine, id]] }),
  WIZARD_Map: showMap,
};

/** As the dialogs for lines and gauges read it. */
export function definitionOf(component: string): string {
  return designer.DefaultSourceForComponent?.(component) ?? '';
}

function takeGauge(answer: string | null, [, component]: Continuation): void {
  if (answer) changeDesign(String(component), 'WIZARD_Gauge', answer);
}

/** Behind "|" stands the number of the line. */
export function callBack_setWDMenuComp_wizardLLine(answer: string | null, [, component]: Continuation): void {
  if (answer) changeDesign(String(component), 'WIZARD_Line', answer);
}

function showMap({ id }: MenuComponent): void {
  const name = `MapReg${numberIn(id)}`;
  const map = designer.oXylarMaps?.[name];
  if (!map?.effect) return;
  designer.sCurrentMapToConfig = name;
  call(designer, { showMapConfigData: [map.effect, map] });
}

/** Gauges of a report: a needle for each element that people choose, and the rest of the look in a dialog. */
import { page } from '../../../page';
import type { Band } from '../../../surroundings/reportLayout/bands/band';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { freeElementColour } from '../../chart/colours/defaultColours';
import { BETWEEN_RECORDS, fieldsOf, joinFields } from '../../chart/gauges/recordTexts';
import { openWindowDialog } from '../../common/dialogs/opening';
import { getckIdparam } from '../../common/requests/addresses';
import '../../common/texts/table';
import { BETWEEN_ELEMENTS, type ListedElement, offeredElements, openElementList, readChosen } from './elementList';

type Continuation = readonly [gauge: ReportElement];

const BEHIND_NEEDLES = '_#needles#_';
const BEFORE_ID = '_#ID#_';
/** Of a new needle. */
const HEIGHT = 8;
const WIDTH = 8;

/** `onCancel` hears that people choose none. */
export function EditElementsGauge(
  gauge: ReportElement,
  band: Band,
  section: Section | null,
  onCancel?: () => void,
): void {
  openElementList(page.ML.Gauge ?? '', gauge, offeredElements(band, section), dcb_editElementsGaugeMenuComp, onCancel);
}

/** Needles of elements that stay keep their look, and the new ones get other colours: only these tell them apart. */
export function dcb_editElementsGaugeMenuComp(answer: string, [{ element: gauge }]: Continuation): void {
  const chosen = readChosen(answer);
  const [needles = '', ...rest] = (gauge.Rep_Gauge ?? '').split(BEHIND_NEEDLES);
  const known = new Map(needles.split(BETWEEN_RECORDS).map((needle) => [elementOf(needle), needle]));
  const taken = chosen.flatMap(({ id }) => fieldsOf(known.get(id) ?? '')[1] ?? []);
  const shown = chosen.map((element, at) => {
    const needle = known.get(element.id) ?? newNeedle(element, freeElementColour(at, taken));
    taken.push(...fieldsOf(needle).slice(1, 2));
    return needle;
  });
  gauge.Rep_Gauge = [shown.join(BETWEEN_RECORDS), rest.join(BEHIND_NEEDLES)].join(BEHIND_NEEDLES);
  gauge.Rep_sElems = chosen.map(({ id }) => id).join(BETWEEN_ELEMENTS);
}

function elementOf(needle: string): string | undefined {
  const [name = ''] = fieldsOf(needle);
  return name.split(BEFORE_ID)[1];
}

function newNeedle({ id, name }: ListedElement, colour: string): string {
  return joinFields([name + BEFORE_ID + id, colour, HEIGHT, WIDTH]);
}

export function GaugeProperties(gauge: ReportElement): void {
  const given = [page.ML.Gauge, window, gauge.element.Rep_Gauge];
  const address = `veloc_properties.php${getckIdparam('?')}`;
  openWindowDialog(address, given, [gauge], 445, 600, dcb_GaugeProperties_menucomponent);
}

export function dcb_GaugeProperties_menucomponent(answer: string, [gauge]: Continuation): void {
  gauge.element.Rep_Gauge = answer;
}

/** The elements that a chart of a report shows. Each has a series in the chart's definition. */
import { page } from '../../../page';
import type { Band } from '../../../surroundings/reportLayout/bands/band';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { freeElementColour } from '../../chart/colours/defaultColours';
import { JOVRELGetSiguiente, type TokenHolder } from '../../common/forServerPages/tokens';
import { BETWEEN_ELEMENTS, type ListedElement, offeredElements, openElementList, readChosen } from './elementList';

const BEFORE_ID = '_#ID#_';
const BEFORE_FIELDS = '_Name_';
const BETWEEN_SERIES = '*SerSEP*';

/** `onCancel` hears that people choose none. */
export function EditElements(chart: ReportElement, band: Band, section: Section | null, onCancel?: () => void): void {
  openElementList(page.ML[248], chart, offeredElements(band, section), dcb_editElementsMenuComp, onCancel);
}

/** What was chosen since the wizard of the chart was asked for, which knows only the elements before. */
export const chosenSince = new WeakMap<ReportElement, readonly ListedElement[]>();

export function dcb_editElementsMenuComp(answer: string, [chart]: readonly [ReportElement]): void {
  const chosen = readChosen(answer);
  const { element } = chart;
  chosenSince.set(chart, chosen);
  element.Rep_sElems = chosen.map(({ id }) => id).join(BETWEEN_ELEMENTS);
  element.Rep_ChartWizard = withSeriesOf(chosen, element.Rep_ChartWizard);
}

/** Series of elements that stay keep their look, and new ones get other colours. */
export function withSeriesOf(chosen: readonly ListedElement[], settings: string): string {
  const definition: TokenHolder = [settings];
  const general = JOVRELGetSiguiente(definition, '|GENERAL|');
  const before = JOVRELGetSiguiente(definition, '|SERIES|').split(BETWEEN_SERIES);
  const looks = new Map(before.map(idAndLook));
  const taken = chosen.flatMap(({ id }) => looks.get(id)?.split('_', 1) ?? []);
  const series = chosen.map(({ id, name }, place) => {
    const look = looks.get(id) ?? newLook(freeElementColour(place, taken));
    taken.push(...look.split('_', 1));
    return `${name}${BEFORE_ID}${id}${BEFORE_FIELDS}S${place}_${look}`;
  });
  return `${general}|GENERAL|${series.join(BETWEEN_SERIES)}|SERIES|${definition[0]}`;
}

/** The look begins with the colour. */
function idAndLook(series: string): [id: string, look: string] {
  const [id = '', ...fields] = (series.split(BEFORE_ID)[1] ?? '').split(BEFORE_FIELDS);
  return [id, fields.join(BEFORE_FIELDS).replace(/^[^_]*_/, '')]; // without its place
}

function newLook(colour: string): string {
  return `${colour}_-1_0_bar@0@circle_arial-.ttf|8|0|-1|0_F_1_0_0_0_${colour}@${colour}_0.7_`;
}

/** Which report somebody asks for: one that is there, or a new one about dimensions and indicators or a clicked value. */
import { REPORT } from '../../../src/surroundings/reportLayout/definition/marks';
import { dimensionWith, indicatorWith, sales } from '../../business/cube';
import { languageOf, translated } from '../../server/language';
import type { PageRequest } from '../../server/request';
import { askedKey } from '../analysis/saving';
import { newReport } from './newReport';

/** "2,3,REPDSSxDIM,3_1,11;0_12;0|0|4|2024-03-01|2024-03-31|…": customer groups and regions with amount and units. */
const NEW = /^\d+,\d+,REPDSSxDIM,([^,]*),(.*)$/s;

/** The form may still hold the definition of the last new one: what is saved is asked for by its key and kind alone. */
export function asksForReport(request: PageRequest): boolean {
  const { form, query } = request;
  if ((query.get('bRep') ?? form.get('bRep')) === '1') return true;
  const definition = form.get('EASMD') ?? '';
  return askedKey(request) === 0 && (definition.includes(REPORT) || NEW.test(definition));
}

export function askedReport(request: PageRequest): string {
  const definition = request.form.get('EASMD') ?? '';
  const [, dimensions, about] = NEW.exec(definition) ?? [];
  return dimensions === undefined ? definition : reportAbout(dimensions, about ?? '', request);
}

function reportAbout(dimensions: string, about: string, request: PageRequest): string {
  const language = languageOf(request);
  const [head = '', filter = ''] = about.split('_XWSDSS_');
  const [indicators = '', , period, from, until] = head.split('|');
  const named = <Item extends { name: string }>(item: Item | undefined) =>
    item ? [{ ...item, name: translated(item.name, language) }] : [];
  return newReport(
    translated(sales.name, language),
    dimensions.split('_').flatMap((key) => named(dimensionWith(Number(key)))),
    indicators.split('_').flatMap((indicator) => named(indicatorWith(Number.parseInt(indicator, 10)))),
    { period, from, until, filter },
  );
}

/** Lays an analysis out as a template says. */
import * as codes from '../../../src/webclient/table/model/codes';
import { type Dimension, type Indicator, sales } from '../../business/cube';
import { amber, blue, chartDefinition, teal } from '../../dashboards/chartLook';
import { ownPeriod } from '../../dashboards/columnEditing';
import { comparison, seenAs } from '../../dashboards/tableCommands';
import { type ColumnSettings, withColumns, withTable } from '../../dashboards/tableDefinition';
import type { Template } from './saved';

const CALCULATED = '-1';
const FORMS = '11';
const STATISTICS = '202';
const KPI = '568';
/**
 * Equal to CALCULATED but compared with another part of the entry: this one with the choice of
 * period, that one with the first part.
 */
const OWN_PERIOD = '-1';
const COLOURS = [blue, teal, amber];

/** The chosen one, then those by which the clicked value isn't filtered yet. */
export function dimensionsFor({ dimensions }: Template, filter: string, chosen: number): Dimension[] {
  // Ranks are -1 for the chosen one, 0 for those whose full name isn't in the filter and 1 for the
  // rest. The sort is stable, so equals keep their order in the cube; it works on a copy because
  // sort() would reorder the shared list.
  const rank = ({ key, fullName }: Dimension) => (key === chosen ? -1 : Number(filter.includes(fullName)));
  const ordered = [...sales.dimensions].sort((one, other) => rank(one) - rank(other));
  return ordered.slice(0, dimensions);
}

/** The definition has the dimensions and one column of the indicator, of which each column of the template is a copy. */
export function laidOut(definition: string, indicator: Indicator, template: Template): string {
  const columns = withColumns(definition, (given) => {
    const dimensions = given.filter(({ settings }) => settings.nType === codes.NFT_Dimension);
    // This counts on the dimensions standing first: the column right after them is the model.
    // Without one, no columns are made.
    const [model] = given.slice(dimensions.length);
    const made = template.columns.flatMap((entry, place) => {
      // With two dimensions, the template's columns get the ids 3, 4 and so on.
      const nId = dimensions.length + place + 1;
      return model?.with({ nId, ...settingsOf(entry, indicator) }) ?? [];
    });
    return [...dimensions, ...made];
  });
  const laid = withTable(columns, { bShowZeros: template.showsZeros, bChart: template.chart !== '' });
  // Everything behind the tag gives way to the chart, across line breaks because of the s flag. A
  // function replaces it, so that a "$" in the chart isn't read as a pattern.
  return template.chart ? laid.replace(/(#TCDimFilter#).*$/s, (_, tag: string) => tag + chartOf(template)) : laid;
}

function chartOf({ chart, columns }: Template): string {
  const series = columns.map((_, place) => ({ colour: COLOURS[place % COLOURS.length] ?? '' }));
  return chartDefinition({ kind: chart, series, legend: 'bottom', left: 0, top: 0, width: 0, height: 0 });
}

/**
 * "11¬0_1¬2¬0" gives the mask "11,0,1", the period choice "2" and, from the last part, a column
 * that isn't plotted.
 */
function settingsOf(entry: string, { format }: Indicator): ColumnSettings {
  const parts = entry.split('¬');
  const [seeAs = '', variant = ''] = parts;
  const bPlottedOriginal = parts.at(-1) === '1';
  if (seeAs === CALCULATED) {
    const [, sName, kind, sFormula, sFormat] = parts;
    const settings = { nKey: Number(kind), sName, sFormula, sFormat: sFormat || format, bPlottedOriginal };
    return { ...settings, nType: codes.NFT_Calculated, nMask: 0 };
  }
  const isOfGroup = seeAs === STATISTICS || seeAs === KPI;
  const [choice = '', ...own] = parts.slice(isOfGroup || seeAs === FORMS ? 2 : 1);
  // The count is the last part but one, just before the mark for plotting.
  const count = seeAs === STATISTICS ? `,${parts.at(-2)}` : '';
  const mask = seeAs === FORMS ? `11,${variant.replace('_', ',')}` : (isOfGroup ? variant : seeAs) + count;
  return { ...seenAs(mask), ...periodOf(choice, own), bPlottedOriginal };
}

function periodOf(choice: string, own: readonly string[]): ColumnSettings {
  // Six parts at most belong to the period; what follows them in the entry is left out.
  if (choice === OWN_PERIOD) return ownPeriod(own.slice(0, 6).join('|'));
  return Number(choice) >= 0 ? comparison(choice) : {};
}

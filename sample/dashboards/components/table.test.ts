/*
 * Checks the text that a table component writes for the client, and how it is rebuilt from posted
 * fields. Each test makes a view from form fields and reads the definition out of the component's
 * inputs. The first compares it with fixtures, the second posts an altered definition back and
 * looks at what survives.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { RemoveHtmlNonChar } from '../../../src/webclient/common/requests/escapeCodes';
import { readFields, tableJoint } from '../../../src/webclient/table/definition/fields';
import { tableFields } from '../../../src/webclient/table/definition/tableFields';
import { amount, product, region, units } from '../../business/cube';
import type { PageRequest } from '../../server/request';
import type { Dashboard } from '../dashboard';
import { withColumns } from '../tableDefinition';
import { viewOf } from '../view';
import { table } from './table';

const sales = table({
  number: 1,
  dimensions: [region, product],
  indicators: [amount, units],
  left: 20,
  top: 80,
  width: 460,
  height: 240,
});
const dashboard: Dashboard = {
  key: 12,
  name: 'Sales',
  width: 800,
  height: 600,
  refillsInPlace: false,
  components: [sales],
};

/**
 * Only the form and the headers are filled in; the cast lets this stand for a whole request.
 */
const viewWith = (fields: Record<string, string>) =>
  viewOf(dashboard, { form: new URLSearchParams(fields), headers: {} } as PageRequest);
/**
 * The field is named after table 1 and dashboard 12, so it changes with either number.
 */
const definitionIn = (fields: Record<string, string>) => sales.inputs?.(viewWith(fields)).TD1Solo_12 ?? '';

test('a table and its extra information are written field by field as the client expects them', () => {
  // Made by hand from the lists of fields, not by this program.
  const [definition, extra] = ['definition', 'extra'].map((name) =>
    readFileSync(`sample/dashboards/components/fixtures/${name}.txt`, 'utf8').trim(),
  );
  expect(definitionIn({})).toBe(definition);
  expect(sales.declare?.(viewWith({})).text).toContain(`sEASMoreInfoTD1 = ${JSON.stringify(extra)};`);
});

test('a filter changes the posted definition and keeps what the person did to the table', () => {
  // Sorts by column 3, the amount behind the two dimensions, in descending order, and gives every
  // column a filter.
  const sorted = withColumns(definitionIn({}).replace('|-1|0|0||0|0|1|', '|3|1|0||0|0|1|'), (columns) =>
    columns.map((column) => column.with({ sFilter: '[Region].[RegionKey].[12] OR [Region].[RegionKey].[13]' })),
  );
  const filter = '[Product].[ProductKey].[10]';
  const changed = definitionIn({
    TD1_12: RemoveHtmlNonChar(sorted),
    paramDim_3_2: `DIC ${filter}`,
    paramDate_1: '2023-11-01',
  });
  // The order comes from the posted definition, the filter, level and date from the parameters
  // beside it.
  expect(readFields(tableFields, tableJoint, changed)).toMatchObject({
    nIdOrder: 3,
    bOrderDesc: true,
    sFilter: filter,
    sLevels: '2',
    oFI: '2023-11-01',
  });
  // From this marker on, the text must come back unchanged, character for character.
  expect(changed.slice(changed.indexOf('#TabMD#'))).toBe(sorted.slice(sorted.indexOf('#TabMD#')));
});

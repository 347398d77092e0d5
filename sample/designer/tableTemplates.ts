/** Tables that their authors use as templates: new ones can look the same. */
import type { TableSettings } from '../dashboards/tableDefinition';
import { tableIn } from '../dashboards/tableDefinition';
import { lookSettings } from '../pages/analysis/properties';
import { type DesignedBox, opened, savedDesigns } from './design';

interface TableTemplate {
  key: string;
  name: string;
  table: DesignedBox;
}

export function tableTemplates(): TableTemplate[] {
  const others = savedDesigns().filter(({ key }) => key !== opened().key);
  return [opened(), ...others].flatMap(({ key, design }) =>
    design.components.flatMap((table) =>
      table.template ? [{ key: `${key}_${table.id}`, name: table.template, table }] : [],
    ),
  );
}

/** Without the template, a new table has the usual look. */
export function lookFrom(template = ''): TableSettings | undefined {
  const table = tableTemplates().find(({ key }) => key === template)?.table;
  if (!table?.definition) return table?.look;
  const settings = Object.entries(tableIn(table.definition));
  return Object.fromEntries(settings.filter(([name]) => lookSettings.has(name)));
}

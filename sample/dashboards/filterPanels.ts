/** Panels beside a table, in which people choose rows and columns. */
import { type Language, translated } from '../server/language';
import type { Box } from './dashboard';
import type { TableSettings } from './tableDefinition';

/** The page may have its element already. */
type Panel = Box & { id?: string | undefined };

export interface PanelDescription {
  rows?: Panel;
  columns?: Panel;
  rules?: readonly Rule[];
}

/** Leaves the rows for which it holds: "{(3) Amount} > 1000". */
export interface Rule {
  name: string;
  formula: string;
}

const BACKGROUND = 'F9FAFB';
const COLOUR = '1D2939';
const TEXT_SIZE = 13;
const RADIUS = 10;

/** What the page tells of them. */
export function panelMetadata(
  { rows, columns, rules = [] }: PanelDescription,
  language: Language,
): Record<string, unknown> {
  return {
    65: rows ? panelText('rowPanel', rows) : '',
    66: columns ? panelText('columnPanel', columns) : '',
    VIS: Object.fromEntries(rules.map((rule, index) => [index + 1, ruleText(rule, language)])),
  };
}

/** What the definition of the table tells of them. */
export function panelSettings({ rows, columns }: PanelDescription): TableSettings {
  return {
    sTableFilterMD: rows ? panelText('rowPanel', rows) : '',
    sTableColFilterMD: columns ? panelText('columnPanel', columns) : '',
  };
}

/** The column that has them in its definition is the one they are about. */
export function rulesOfColumn(rules: readonly Rule[], language: Language): string {
  return rules.map((rule, index) => `${index + 1}_XWSep_${ruleText(rule, language)}`).join('_XWFilter_');
}

function ruleText({ name, formula }: Rule, language: Language): string {
  return ['1', translated(name, language), formula, ''].join('_XWSep_');
}

function panelText(usualId: string, { id = usualId, top, height, left, width }: Panel): string {
  const isPlain = [0, 0, 0]; // neither bold, italic nor underlined
  const font = [TEXT_SIZE, 'Calibri'];
  const shadow = 0;
  const alignment = 0;
  const opacity = 1;
  return [
    id,
    top,
    height,
    left,
    width,
    BACKGROUND,
    COLOUR,
    ...isPlain,
    ...font,
    RADIUS,
    shadow,
    alignment,
    opacity,
  ].join();
}

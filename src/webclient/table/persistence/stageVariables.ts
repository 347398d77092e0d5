/** Formulas and charts may use the stage's variables: such a table waits for them and follows them. */
import type { StagePage } from '../../../page';
import { LOADING } from '../model/arrival';
import type { cJovrelTable } from '../model/table';

export function waitForVariablesIn(table: cJovrelTable, text: string): void {
  const known = Object.keys((window as unknown as StagePage).aVariables ?? {});
  const searched = text.toLowerCase();
  for (const variable of known) if (searched.includes(variable)) waitForVariable(table, variable);
}

export function waitForVariable(table: cJovrelTable, variable: string): void {
  table.aVariablesCells[variable] = LOADING;
  const { aVariablesSync } = window as unknown as StagePage;
  if (!aVariablesSync) return;
  aVariablesSync[variable] ??= {};
  aVariablesSync[variable][table.EscId] = 1;
}

/** Formulas name variables in square brackets. */
export function mayNameVariables(formula: string): boolean {
  return formula.includes('[') && formula.includes(']');
}

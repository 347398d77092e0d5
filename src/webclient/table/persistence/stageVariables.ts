/** Formulas and charts may use the stage's variables: such a table follows them, and waits for those of its formulas. */
import type { StagePage } from '../../../page';
import { LOADING } from '../model/arrival';
import type { cJovrelTable } from '../model/table';

export function waitForVariablesIn(table: cJovrelTable, text: string): void {
  for (const variable of variablesIn(text)) waitForVariable(table, variable);
}

export function waitForVariable(table: cJovrelTable, variable: string): void {
  table.aVariablesCells[variable] = LOADING;
  follow(table, variable);
}

/** A chart can show without them, and one may never come. */
export function followVariablesIn(table: cJovrelTable, text: string): void {
  for (const variable of variablesIn(text)) follow(table, variable);
}

function variablesIn(text: string): string[] {
  const searched = text.toLowerCase();
  return Object.keys((window as unknown as StagePage).aVariables ?? {}).filter((name) => searched.includes(name));
}

function follow(table: cJovrelTable, variable: string): void {
  const { aVariablesSync } = window as unknown as StagePage;
  if (!aVariablesSync) return;
  aVariablesSync[variable] ??= {};
  aVariablesSync[variable][table.EscId] = 1;
}

/** Formulas name variables in square brackets. */
export function mayNameVariables(formula: string): boolean {
  return formula.includes('[') && formula.includes(']');
}

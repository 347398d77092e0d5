/** Formulas know other values by their names. They go on with the same ones when these are called otherwise. */
import { columnsIn, rowsIn, withColumns, withRows } from '../dashboards/tableDefinition';
import { typeOf } from './componentIds';
import { componentWith, type DesignedBox, draft } from './design';
import { nameOf } from './metadata';

export type NamesOfValues = ReadonlyMap<string, string>;

/** By their ids. */
export function namesOfValues(): NamesOfValues {
  // Only components of type 115 count, and their names already have the brackets that formulas put
  // round them, as "[Units]".
  return new Map(
    draft()
      .components.filter(({ id }) => typeOf(id) === 115)
      .map((value) => [value.id, variableOf(nameOf(value))]),
  );
}

/** `before`: as they were called before a change. */
export function goOnWithValues(before: NamesOfValues): void {
  // These are the names after the change, so `before` must have been taken ahead of it.
  const values = namesOfValues();
  for (const [id, former] of before) {
    const name = values.get(id);
    // Formulas stay as they are if the value is gone, if its name is the same, or if another value
    // still has the former name, since they can go on with that one.
    if (name && name !== former && ![...values.values()].includes(former)) exchange(former, name);
  }
}

/** All that these are worked out from. */
export function valuesBehind(components: readonly DesignedBox[]): DesignedBox[] {
  // Values already found are skipped, which also ends the search when formulas name each other in
  // a circle.
  const found = new Set<DesignedBox>();
  const search = (each: DesignedBox) => {
    for (const [id, name] of namesOfValues()) {
      const value = componentWith(id);
      if (!value || found.has(value) || !knows(each, name)) continue;
      found.add(value);
      search(value);
    }
  };
  for (const each of components) search(each);
  return [...found];
}

/** Of others. */
export function isInFormulas(value: DesignedBox): boolean {
  const name = variableOf(nameOf(value));
  // A value that names itself doesn't count. The comparison is by object, so `value` must be the
  // one in the draft.
  return draft().components.some((each) => each !== value && knows(each, name));
}

function knows(component: DesignedBox, name: string): boolean {
  // A name in brackets is never empty, so taking it out changes the text exactly when the formula
  // has it.
  return formulasOf(component).some((formula) => withOther(formula, name, '') !== formula);
}

function exchange(former: string, name: string): void {
  const changed = ({ sFormula = '' }: { sFormula?: string }) => withOther(sFormula, former, name);
  for (const component of draft().components) {
    const { formula, definition } = component;
    if (formula) component.formula = withOther(formula, former, name);
    if (!definition || !knows(component, former)) continue;
    const inColumns = withColumns(definition, (columns) =>
      columns.map((column) => column.with({ sFormula: changed(column.settings) })),
    );
    // Rows are changed in the result of the columns, or the new column formulas would be lost.
    component.definition = withRows(inColumns, (rows) => rows.map((row) => ({ ...row, sFormula: changed(row) })));
  }
}

function formulasOf({ formula = '', definition }: DesignedBox): string[] {
  const parts = definition ? [...columnsIn(definition), ...rowsIn(definition)] : [];
  return [formula, ...parts.map(({ sFormula = '' }) => sFormula)];
}

function withOther(formula: string, former: string, name: string): string {
  // Whole names are compared: for "[Target]", "[target]" is exchanged but "[Target 2]" stays. The
  // replacement is a function, so a "$" in a name is taken literally.
  return formula.replace(/\[[^\]]*\]/g, (each) => (each.toLowerCase() === former.toLowerCase() ? name : each));
}

function variableOf(name: string): string {
  return `[${name}]`;
}

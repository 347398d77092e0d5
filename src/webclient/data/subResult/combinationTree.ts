import type { Column } from '../resultSet/column';
import { codesByKey } from './memberKeys';

/** Makes one number of a node and a code, which is always below it. */
const CODES = 2 ** 32;

/**
 * Combinations of members of the same columns, such as North with Tea, South with Coffee. A row is followed from column
 * to column, so a thousand combinations cost no more than one.
 */
export class CombinationTree {
  /** From a node and the code of a member to the next node. */
  private readonly steps = new Map<number, number>();
  private readonly codes: readonly ReadonlyMap<string, number[]>[];

  constructor(private readonly columns: readonly Column<unknown>[]) {
    this.codes = columns.map(codesByKey);
  }

  /** For each column, the keys that will do. */
  add(choices: readonly Iterable<string>[]): void {
    let nodes = [0];
    for (const [position, keys] of choices.entries()) {
      const codes = Array.from(keys).flatMap((key) => this.codes[position]?.get(key) ?? []);
      nodes = nodes.flatMap((node) => codes.map((code) => this.nodeAfter(node * CODES + code)));
    }
  }

  has(row: number): boolean {
    let node: number | undefined = 0;
    for (const { codes } of this.columns) {
      node = this.steps.get(node * CODES + (codes[row] ?? 0));
      if (node === undefined) return false;
    }
    return true;
  }

  private nodeAfter(step: number): number {
    const node = this.steps.get(step) ?? this.steps.size + 1;
    this.steps.set(step, node);
    return node;
  }
}

/** Reads dimension filter texts, such as "[Region].[RegionKey].[1] OR [Region].[RegionKey].[2] AND ...". */
import { sales } from './cube';
import type { SalesRow } from './sales';

export type Test = (row: SalesRow) => boolean;

const everyRow: Test = () => true;

/** A member, a bracket, or a word between them. */
const TOKEN = /\[EXCEPT\]|(\[[^\]]*\]\.\[[^\]]*\])\.\[([^\]]*)\]|[()]|\bAND\b|\bOR\b/g;

/** Which rows a filter text lets through. OR binds closer than AND, unless parentheses say otherwise. */
export function filterFrom(text: string): Test {
  const parts = plainFilter(text).split('_XWSep_').filter(Boolean);
  return all(parts.map((part) => new Reader(part).terms()));
}

/** The filter text itself: without the mark of the control that made it, and empty when it lets everything through. */
export function plainFilter(text: string): string {
  const plain = text.replace(/^DIC ?/, '').trim();
  return plain === 'XWSREMOVE' ? '' : plain;
}

/** Keys of the dimensions that a filter text names. */
export function dimensionsIn(text: string): number[] {
  return sales.dimensions.filter(({ fullName }) => text.includes(fullName)).map(({ key }) => key);
}

class Reader {
  private readonly tokens: RegExpMatchArray[];
  private next = 0;

  constructor(text: string) {
    this.tokens = [...text.matchAll(TOKEN)];
  }

  /** Terms joined by AND: a row passes them all. */
  terms(): Test {
    const terms = [this.term()];
    while (this.take('AND')) terms.push(this.term());
    return all(terms);
  }

  /** Alternatives joined by OR: a row passes one of them, or none when they are excepted. */
  private term(): Test {
    const excepted = this.take('[EXCEPT]');
    const alternatives = [this.alternative()];
    while (this.take('OR')) alternatives.push(this.alternative());
    return (row) => alternatives.some((passes) => passes(row)) !== excepted;
  }

  private alternative(): Test {
    if (this.take('(')) {
      const inner = this.terms();
      this.take(')');
      return inner;
    }
    const [, fullName, key] = this.tokens[this.next++] ?? [];
    const column = sales.dimensions.findIndex((dimension) => dimension.fullName === fullName);
    return column < 0 ? everyRow : (row) => String(row.members[column]) === key;
  }

  private take(token: string): boolean {
    const found = this.tokens[this.next]?.[0] === token;
    if (found) this.next++;
    return found;
  }
}

function all(tests: readonly Test[]): Test {
  return (row) => tests.every((passes) => passes(row));
}

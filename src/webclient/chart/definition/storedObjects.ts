/** Parts of a definition as objects that read and write their own texts, for who works on one part alone. */
import type { Format } from './formats';

/** It can stand wherever its format does. */
export interface StoredObject<Value> extends Format<Value> {
  new (saved?: string): Value & OwnText;
  readonly tag: string;
}

interface OwnText {
  /** With its closing tag. */
  _strSave(): string;
  /** The tag may be missing. */
  _strRestore(saved: string): void;
}

/** A new object may start with other values than a text gives that leaves them out. */
export function storedObject<Values extends object>(
  tag: string,
  format: Format<Values>,
  fresh: Partial<Values> = {},
): StoredObject<Values> {
  class Stored implements OwnText {
    constructor(saved?: string) {
      if (typeof saved !== 'string') Object.assign(this, format.read(undefined), fresh);
      else this._strRestore(saved);
    }
    _strRestore(saved: string): void {
      Object.assign(this, format.read(withoutTag(saved, tag)));
    }
    _strSave(): string {
      return format.write(this as unknown as Values) + tag;
    }
  }
  const read = (saved?: string) => Object.assign(Object.create(Stored.prototype), format.read(saved)) as Values;
  return Object.assign(Stored as unknown as new () => Values & OwnText, { tag, read, write: format.write });
}

/** The same for a list of records. */
export function storedList<Entry>(tag: string, format: Format<Entry[]>): StoredObject<Entry[]> {
  class Stored extends Array<Entry> implements OwnText {
    static override get [Symbol.species]() {
      return Array; // what is made of the list is an ordinary one
    }
    constructor(saved?: string) {
      super();
      this.push(...format.read(saved ? withoutTag(saved, tag) : undefined));
    }
    _strRestore(saved: string): void {
      this.splice(0, this.length, ...format.read(withoutTag(saved, tag)));
    }
    _strSave(): string {
      return format.write(this) + tag;
    }
  }
  return Object.assign(Stored, { tag, read: (saved?: string) => new Stored(saved), write: format.write });
}

function withoutTag(saved: string, tag: string): string {
  const end = tag === '' ? -1 : saved.indexOf(tag);
  return end < 0 ? saved : saved.slice(0, end);
}

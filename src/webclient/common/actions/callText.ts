/**
 * Action texts such as `cleanInput('TD1;TD2'); FilterStage('JOVREL_STAGE_3.php','3_1_XWDim_' + …)`.
 * They come from data, so they are read by this small grammar and never run as script.
 */

/** What an action can refer to at the moment it runs. */
export interface Occasion {
  event?: Event | undefined;
  /** The painted element that carries the action. */
  element?: Element | undefined;
  /** The filter value of the row, where no element carries it. */
  syncf?: string | undefined;
  /** Gives the markup of an element of the page by its id, where that is not simply read. */
  markupOf?: (id: string) => string;
}

export interface Call {
  name: string;
  values: ((occasion: Occasion) => unknown)[];
  /** All values stand in the text, but for the event: none is looked up in the page. */
  isLiteral: boolean;
}
type Value = Call['values'][number];

const SCRIPT_PREFIX = /javascript:/iy;
const NAME = /[\w$]+/y;
/** In a call to one of the page's registered objects: `oXylarMaps['MAP3'].RemoveFilterOnMap()`. */
const MEMBER = /\[\s*(["'])(.*?)\1\s*\]\s*\.\s*([\w$]+)/y;
const TEXT = /'([^'\\]*(?:\\.[^'\\]*)*)'|"([^"\\]*(?:\\.[^"\\]*)*)"/sy;
const NUMBER = /-?\d+(?:\.\d+)?/y;
const SYNC_VALUE = /this\.getAttribute\(\s*(["'])syncf\1\s*\)/y;
const ELEMENT_MARKUP = /(?:document\.)?getElementById\(\s*(["'])(.*?)\1\s*\)\.innerHTML/y;
const WORD = /(?:event|this|true|false)(?![\w$.(])/y;

/** Reads the calls of a text, in order. Throws where the text is something else. */
export function readCalls(text: string): Call[] {
  const reader = new Reader(text);
  reader.take(SCRIPT_PREFIX);
  const calls: Call[] = [];
  while (!reader.atEnd()) if (!reader.sign(';')) calls.push(readCall(reader));
  return calls;
}

/** Reads the action of an element. As in a handler, `return false` at its end keeps a link from leading on. */
export function readHandler(text: string): { calls: Call[]; leadsOn: boolean } {
  const [end = '', leadsOn] = /\breturn (true|false)[;\s]*$/.exec(text) ?? [];
  return { calls: readCalls(text.slice(0, text.length - end.length)), leadsOn: leadsOn !== 'false' };
}

/** Reads the call that a text begins with, whatever follows it. */
export function readFirstCall(text: string): Call {
  return readCall(new Reader(text));
}

/** Writes a text as an argument, so that `readCalls` gives it back whatever it holds. */
export function quoted(text: string): string {
  return `'${text.replace(/[\\']/g, '\\$&')}'`;
}

function readCall(reader: Reader): Call {
  const [name] = reader.take(NAME) ?? reader.fail();
  const [, , key, member] = reader.take(MEMBER) ?? [];
  if (!reader.sign('(')) reader.fail();
  const { lookups } = reader;
  const values = readValues(reader, ')');
  const isLiteral = reader.lookups === lookups;
  if (member === undefined) return { name, values, isLiteral };
  return { name: `${name}.${member}`, values: [() => key, ...values], isLiteral };
}

function readValues(reader: Reader, end: ')' | ']'): Value[] {
  const values: Value[] = [];
  if (reader.sign(end)) return values;
  do values.push(readValue(reader));
  while (reader.sign(','));
  return reader.sign(end) ? values : reader.fail();
}

/** One value, or several joined into a text. */
function readValue(reader: Reader): Value {
  const first = readPart(reader);
  const parts = [first];
  while (reader.sign('+')) parts.push(readPart(reader));
  if (parts.length === 1) return first;
  return (occasion) => parts.map((part) => part(occasion)).join('');
}

function readPart(reader: Reader): Value {
  if (reader.sign('[')) {
    const items = readValues(reader, ']');
    return (occasion) => items.map((item) => item(occasion));
  }
  const text = reader.take(TEXT);
  if (text) {
    const content = (text[1] ?? text[2] ?? '').replace(/\\(.)/gs, '$1');
    return () => content;
  }
  const number = reader.take(NUMBER);
  if (number) return () => Number(number[0]);
  const [word] = reader.take(WORD) ?? [];
  if (word === 'event') return ({ event }) => event ?? window.event;
  if (word === 'true' || word === 'false') return () => word === 'true';
  return readLookup(reader, word === 'this');
}

/** A value that the page has, not the text. */
function readLookup(reader: Reader, isElement: boolean): Value {
  reader.lookups++;
  if (isElement) return ({ element }) => element ?? missing('the element that carries the action');
  if (reader.take(SYNC_VALUE)) return syncValue;
  const [, , id = ''] = reader.take(ELEMENT_MARKUP) ?? reader.fail();
  return ({ markupOf = markupInPage }) => markupOf(id);
}

function syncValue({ element, syncf }: Occasion): string {
  return syncf ?? element?.getAttribute('syncf') ?? missing('the filter value of the row');
}

function markupInPage(id: string): string {
  return document.getElementById(id)?.innerHTML ?? missing(`the element ${id}`);
}

function missing(what: string): never {
  throw new Error(`The action needs ${what}.`);
}

/** Goes through a text from left to right, past the blanks between its pieces. */
class Reader {
  /** How many values so far are looked up in the page. */
  lookups = 0;
  private position = 0;

  constructor(private readonly text: string) {}

  take(pattern: RegExp): RegExpExecArray | null {
    this.skipBlanks();
    pattern.lastIndex = this.position;
    const match = pattern.exec(this.text);
    if (match) this.position = pattern.lastIndex;
    return match;
  }

  /** Goes past the sign if it comes next. */
  sign(sign: string): boolean {
    this.skipBlanks();
    const found = this.text.charAt(this.position) === sign;
    if (found) this.position++;
    return found;
  }

  atEnd(): boolean {
    this.skipBlanks();
    return this.position === this.text.length;
  }

  fail(): never {
    throw new Error(`No action can be read at "${this.text.slice(this.position, this.position + 40)}".`);
  }

  private skipBlanks(): void {
    while (/\s/.test(this.text.charAt(this.position))) this.position++;
  }
}

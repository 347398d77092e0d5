/**
 * A style sheet can tell a server what the page's fields hold: `#key[value^="a"] { background: url(…) }` how a value begins,
 * `attr(value px)` how large it is. That an attribute is there tells nothing, and the ones named here hold no values.
 */
const HOLDS_NONE = '(?:type|class|lang|dir|align|target|rel|role|data-(?:label|title|th|theme)|data-bs-[\\w-]+)';
const COMPARES_VALUE = new RegExp(`\\[(?!${HOLDS_NONE}[~|^$*]?=)[^[\\]"=]*="`, 'i');
const COMPARES_NONE = new RegExp(`^\\[(?:[^=]*$|\\s*${HOLDS_NONE}\\s*[~|^$*]?=)`, 'i');
/** A name that has brackets, `[n\]|value="a"]`, would seem to end there. */
const ESCAPE = /\\./gs;
/** An escape can hide that. */
const USES_VALUE = new RegExp(`attr\\((?!\\s*${HOLDS_NONE}[\\s,)])|\\\\\\w[\\w\\s\\\\]*\\(`, 'i');
/** Imports, and what looks like markup, for which the whole sheet would be left out: `<!--` around it, `(width<600px)`. */
const GOES = /@(?:import|[\w-]*\\)|<[/\w!]/i;

const TEXT = /"(?:[^"\\]|\\.)*"|'(?:[^'\\]|\\.)*'/.source;
const ATTRIBUTE = `\\[(?:${TEXT}|\\\\.|[^\\]"'\\\\])*\\]`;
const PARTS = [
  /\/\*.*?\*\/|\\./.source, // these are passed over, and so are texts and addresses
  TEXT,
  /url\([^"')]*\)/.source,
  /<!--|-->|<(?=[/\w!])/.source,
  `@import(?:${TEXT}|[^"';])*;?`,
  ATTRIBUTE,
  `:not\\((?:${ATTRIBUTE}|\\\\.|[^()[\\]"'\\\\])*\\)`,
  /attr\([^,)]*./.source,
];
const PART = new RegExp(PARTS.join('|'), 'gis');
/** No element fits this selector. */
const NOTHING = ':not(*)';

/** All else stays as it was written: written out anew, rules lose shorthands with variables. */
export function withoutReadingFields(styles: string): string {
  const left = styles.replace(PART, withoutValues);
  const sheet = new CSSStyleSheet(); // it imports nothing
  sheet.replaceSync(left);
  const hasChanged = removeReadingRules(sheet);
  // What reads a value may be missing in the rules, too: a longhand behind a shorthand hides what that was made of.
  if (!hasChanged && !USES_VALUE.test(left) && !GOES.test(left)) return left;
  const rules = Array.from(sheet.cssRules, ({ cssText }) => cssText);
  return escaped(rules.join('\n')); // texts have lost their escapes, and could end the sheet
}

/** A selector that would compare a value fits nothing then, and an attribute that isn't there gives none. */
function withoutValues(part: string): string {
  if (/^(?:<!--|-->|@)/.test(part)) return '';
  if (part.startsWith('[')) return COMPARES_NONE.test(part) ? part : NOTHING;
  if (/^:not/i.test(part)) return part.slice(1).replace(PART, withoutValues).includes(NOTHING) ? NOTHING : part;
  if (/^attr/i.test(part)) return USES_VALUE.test(part) ? `attr(data-bs-none${part.at(-1)}` : part;
  return part === '<' ? '< ' : escaped(part);
}

function escaped(styles: string): string {
  return styles.replace(/<(?=[/\w!])/g, '\\3c ');
}

/** Begins with the rules inside: what is left of a rule's text then is its own. */
function removeReadingRules(holder: CSSStyleSheet | CSSGroupingRule | CSSStyleRule): boolean {
  let hasChanged = false;
  for (let place = holder.cssRules.length - 1; place >= 0; place--) {
    const rule = holder.cssRules[place];
    if (!rule) continue;
    const holdsRules = rule instanceof CSSGroupingRule || rule instanceof CSSStyleRule;
    if (holdsRules && removeReadingRules(rule)) hasChanged = true;
    if (!readsFields(rule.cssText)) continue;
    holder.deleteRule(place);
    hasChanged = true;
  }
  return hasChanged;
}

function readsFields(rule: string): boolean {
  return USES_VALUE.test(rule) || COMPARES_VALUE.test(rule.replace(ESCAPE, ''));
}

/**
 * A style sheet can tell a server what the page's fields hold: `#key[value^="a"] { background: url(…) }` how a value begins.
 * That an attribute is there tells nothing, and the ones named here hold no values.
 */
const COMPARES_VALUE = /\[(?!(?:type|class|lang|dir|align)[~|^$*]?=)[^[\]"=]*="/i;
/** A name that has brackets, `[n\]|value="a"]`, would seem to end there. */
const ESCAPE = /\\./gs;
/** `attr(value px)` tells how large a value is. An escape can hide that. */
const USES_VALUE = /attr\(|\\\w[\w\s\\]*\(/i;
/** Imports, and what looks like markup, for which the whole sheet would be left out: `<!--` around it, `(width<600px)`. */
const GOES_WHEN_WRITTEN_ANEW = /@(?:import|[\w-]*\\)|<[/\w!]/i;

/** A sheet stays as it was written where that is safe, as writing it out anew loses shorthands with variables. */
export function withoutReadingFields(styles: string): string {
  const sheet = new CSSStyleSheet(); // it imports nothing
  sheet.replaceSync(styles);
  const hasChanged = removeReadingRules(sheet);
  // What reads a value may be missing in the rules, too: a longhand behind a shorthand hides what that was made of.
  if (!hasChanged && !USES_VALUE.test(styles) && !GOES_WHEN_WRITTEN_ANEW.test(styles)) return styles;
  const rules = Array.from(sheet.cssRules, ({ cssText }) => cssText);
  return rules.join('\n').replace(/<(?=[/\w!])/g, '\\3c '); // texts have lost their escapes, and could end the sheet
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

/**
 * What reads the page's fields in a style sheet, and can tell a server of them: `#key[value^="a"] { background: url(…) }`
 * how a value begins, `attr(value px)` how large it is. An escape can hide that, and an import bring it.
 */
const READS_FIELDS = /\[(?!type=)|attr\(|\\[\w\s\\]*\(|@(?:import|[\w-]*\\)/i;

/** Writes out anew only a sheet that needs it, as that loses shorthands with variables. */
export function withoutReadingFields(styles: string): string {
  if (!READS_FIELDS.test(styles)) return styles;
  const sheet = new CSSStyleSheet(); // it imports nothing
  sheet.replaceSync(styles);
  removeReadingRules(sheet);
  const rules = Array.from(sheet.cssRules, ({ cssText }) => cssText);
  return rules.join('\n').replace(/<(?=[/\w!])/g, '\\3c '); // texts have lost their escapes, and could end the sheet
}

function removeReadingRules(holder: CSSStyleSheet | CSSGroupingRule): void {
  for (let place = holder.cssRules.length - 1; place >= 0; place--) {
    const rule = holder.cssRules[place];
    if (rule instanceof CSSGroupingRule) removeReadingRules(rule);
    if (rule && READS_FIELDS.test(rule.cssText)) holder.deleteRule(place);
  }
}

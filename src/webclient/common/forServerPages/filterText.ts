/** Escapes a filter before it joins the filters of a table's columns, whose marks it must not contain. */
export function replaceTextForFilter(text: string, inDoubleQuotes = true): string {
  const escaped = text.replaceAll('<', '&lt;').replace(/_XWNL_/gi, '<br>');
  const quoted = inDoubleQuotes ? escaped.replace(/[\\"]/g, '\\$&') : escaped;
  return quoted.replaceAll('|', '_XWSPipe_').replaceAll('&', '_XWSAmp_');
}

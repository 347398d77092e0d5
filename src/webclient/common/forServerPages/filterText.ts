/** Escapes a filter before it joins the filters of a table's columns, whose marks it must not contain. */
export function replaceTextForFilter(text: string, inDoubleQuotes = true): string {
  const escaped = text.replaceAll('<', '&lt;').replace(/_XWNL_/gi, '<br>');
  const quoted = inDoubleQuotes ? escaped.replace(/[\\"]/g, '\\$&') : escaped;
  return quoted.replaceAll('|', '_XWSPipe_').replaceAll('&', '_XWSAmp_');
}

/** The filter as it was before it was escaped. */
export function replaceFilterForText(text: string): string {
  return text
    .replace(/&lt;/gi, '<')
    .replace(/<br>/gi, '_XWNL_')
    .replace(/_XWSPipe_/gi, '|')
    .replace(/_XWSAmp_/gi, '&');
}

/** Writes pages. What stands in a template is ours; every value put into it is escaped for its place. */
import { escapeMarkup } from '../../src/webclient/common/markup';

/** Markup or script that may go into a page as it stands. */
export class Finished {
  constructor(readonly text: string) {}
}

type Content = string | number | Finished | undefined | readonly Content[];

/** A piece of markup. Texts in it are escaped, lists are written one after the other. */
export function html(template: TemplateStringsArray, ...contents: Content[]): Finished {
  return new Finished(String.raw({ raw: template }, ...contents.map(markupOf)));
}

/** A piece of script. Values in it are written as literals, so no text can end the script or begin another. */
export function script(template: TemplateStringsArray, ...values: unknown[]): Finished {
  return new Finished(String.raw({ raw: template }, ...values.map(literalOf)));
}

/** Sets page-wide values. */
export function globals(values: Readonly<Record<string, unknown>>): Finished {
  return new Finished(
    Object.entries(values)
      .map(([name, value]) => `${name} = ${literalOf(value)};`)
      .join('\n'),
  );
}

/** Calls a page-wide function. Calls stand on lines of their own, or in another call. */
export function call(name: string, ...values: unknown[]): Finished {
  return new Finished(`${name}(${values.map(literalOf).join(', ')})`);
}

/** Makes an object of a page-wide class. */
export function created(name: string, ...values: unknown[]): Finished {
  return new Finished(`new ${call(name, ...values).text}`);
}

export function lines(parts: readonly (Finished | undefined)[]): Finished {
  return new Finished(parts.flatMap((part) => part?.text ?? []).join('\n'));
}

function markupOf(content: Content): string {
  if (content === undefined) return '';
  if (content instanceof Finished) return content.text;
  return typeof content === 'object' ? content.map(markupOf).join('\n') : escapeMarkup(String(content));
}

function literalOf(value: unknown): string {
  if (value instanceof Finished) return value.text;
  if (Array.isArray(value)) return `[${value.map(literalOf).join(', ')}]`;
  return (JSON.stringify(value) ?? 'undefined').replaceAll('<', '\\u003c');
}

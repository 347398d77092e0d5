/** Cuts labels that are longer than their room, so that "…" ends them. */
export function shorten(label: SVGTextElement, room: number): void {
  const text = label.textContent ?? '';
  for (let length = text.length; length > 0 && label.getComputedTextLength() > room; length--)
    label.textContent = length > 2 ? `${text.slice(0, length - 1).trimEnd()}…` : '';
}

/** Every word with a capital first letter and small ones behind it. What is no text stays as it is. */
export function toTitleCase<Value>(text: Value): Value | string {
  if (typeof text !== 'string') return text;
  return text.replace(/\w\S*/g, (word) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase());
}

/** For the scripts of dialogs: colours as charts store them. Red stands in the lowest byte. */
export const STORED_COLOURS = `
const swapped = (hex) => hex.match(/../g).reverse().join("");
const shown = (colour) => "#" + swapped(Number(colour).toString(16).padStart(6, "0"));
const stored = (colour) => String(parseInt(swapped(colour.slice(1)), 16));`;

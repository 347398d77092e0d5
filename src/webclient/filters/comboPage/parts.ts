/** The parts of the control that stand in this frame, from left to right. */
export const parts = {
  get left() {
    return elementWithId('myleft') as HTMLImageElement;
  },
  get caption() {
    return elementWithId('myselect');
  },
  /** Opens the search for text. */
  get search() {
    return elementWithId('myfilter') as HTMLImageElement;
  },
  get button() {
    return elementWithId('mybutton') as HTMLImageElement;
  },
};

function elementWithId(id: string): HTMLElement {
  const element = document.getElementById(id);
  if (!element) throw new Error(`The page of the filter has no element ${id}.`);
  return element;
}

/** Shows by the pointer whether the images of this name can be clicked. */
export function onMouseOverOut(clickable: boolean, name: string): void {
  for (const image of document.getElementsByName(name)) image.style.cursor = clickable ? 'pointer' : 'default';
}

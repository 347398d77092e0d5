import { typeOf } from './componentIds';
import { componentWith, type DesignedBox, draft } from './design';
import { sourceOf } from './sources';

/** A table stays for its chart or view, but out of sight; with that it goes too. The chart of a value goes with it. */
export function remove(id: string): void {
  const design = draft();
  const component = componentWith(id);
  if (!component) return;
  const drawings = design.components.filter((each) => sourceOf(each) === id);
  if (typeOf(id) === 155 && drawings.length > 0) {
    component.isHidden = true;
    return;
  }
  const source = componentWith(sourceOf(component));
  const gone = [component, ...drawings, ...(source?.isHidden ? [source] : [])].map((each) => each.id);
  design.components = design.components.filter((each) => !gone.includes(each.id));
  for (const each of design.components) forget(gone, each);
}

/** The next component may get such an id. */
function forget(gone: readonly string[], component: DesignedBox): void {
  const others = (ids: readonly string[]) => ids.filter((id) => !gone.includes(id));
  const { reaches, spares, charted, slides, link } = component;
  if (reaches) component.reaches = others(reaches);
  if (spares) component.spares = others(spares);
  if (charted) component.charted = others(charted);
  if (slides) component.slides = slides.map(others);
  if (!link?.on) return;
  const on = others(link.on.split(',')).join();
  component.link = on ? { ...link, on } : undefined;
}

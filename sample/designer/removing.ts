import { alone } from '../dashboards/chartLook';
import { typeOf } from './componentIds';
import { componentWith, type DesignedBox, draft } from './design';
import { isInFormulas } from './formulaNames';
import { sourceOf } from './sources';

/**
 * A table stays for its chart or view, but out of sight; with that it goes too. So does a value for the formulas that know
 * it. The chart of a value goes with it.
 */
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
  if (typeOf(id) === 115 && isInFormulas(component)) {
    Object.assign(component, alone);
    takeAway(drawings);
    return;
  }
  takeAway([component, ...drawings, ...(source?.isHidden ? [source] : [])]);
  const unknown = design.components.find((each) => typeOf(each.id) === 115 && each.isHidden && !isInFormulas(each));
  if (unknown) remove(unknown.id);
}

function takeAway(components: readonly DesignedBox[]): void {
  const design = draft();
  const gone = components.map(({ id }) => id);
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

import { componentWith, type DesignedBox, draft } from './design';

/** A table stays for its chart, but out of sight; with the chart it goes too. */
export function remove(id: string): void {
  const design = draft();
  const number = id.split('_')[1];
  const [table, chart] = [componentWith(`155_${number}`), componentWith(`170_${number}`)];
  if (table && table.id === id && chart) {
    table.isHidden = true;
    return;
  }
  const gone = chart?.id === id && table?.isHidden ? [id, table.id] : [id];
  design.components = design.components.filter((component) => !gone.includes(component.id));
  for (const component of design.components) forget(gone, component);
}

/** The next component may get such an id. */
function forget(gone: readonly string[], component: DesignedBox): void {
  const others = (ids: readonly string[]) => ids.filter((id) => !gone.includes(id));
  const { reaches, spares, charted, slides } = component;
  if (reaches) component.reaches = others(reaches);
  if (spares) component.spares = others(spares);
  if (charted) component.charted = others(charted);
  if (slides) component.slides = slides.map(others);
}

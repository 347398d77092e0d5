/** A finished change of an element's box goes into the list of components and into the page of its properties. */
import type { StagePage } from '../../../../page';
import { FT_HTML } from '../../../common/components/componentTypes';
import { getFT_Component } from '../../../common/components/designedIds';
import { selectedWith, typeIn } from '../components';
import { layoutBox } from './boxes';
import { updateSizePositionInMD } from './metadata';
import { openProperties, showPosition, showSize } from './propertiesPage';

/** The copy is the one that the pointer has moved: people may have scrolled in it. */
export function assignNewValsLine(
  element: HTMLElement | null | undefined,
  changesPosition: boolean,
  changesSize: boolean,
  copy?: HTMLElement | null,
): void {
  if (!element) return;
  const box = layoutBox(element);
  const properties = propertiesOfElement(element);
  if (properties && changesPosition) showPosition(properties.shown, box);
  if (properties && changesSize) showSize(properties.shown, properties.component, box);
  const component = properties?.component ?? getFT_Component(element.id);
  updateSizePositionInMD(box.left, box.top, box.width, box.height, component, changesSize);
  if (copy && typeIn(getFT_Component(element.id)) === FT_HTML) element.scrollLeft = copy.scrollLeft;
}

/**
 * The open page knows best what a part such as a table's chart is called. But it may still be about the component that
 * was selected before: that one keeps its box.
 */
function propertiesOfElement({ id }: HTMLElement): ReturnType<typeof openProperties> {
  const properties = openProperties();
  const component = selectedWith(id);
  const isComponent = (window as unknown as StagePage).aCompsInfo?.INFO?.[component] !== undefined;
  return isComponent && properties?.component !== component ? undefined : properties;
}

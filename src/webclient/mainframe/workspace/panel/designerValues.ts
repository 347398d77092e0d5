/** What the page of the designed dashboard knows of its components. */
import type { StagePage } from '../../../../page';
import { valuesOf } from '../../mainPage/frames';

export function designer(): Partial<StagePage> {
  const values = valuesOf('mainFrame');
  if (!values) throw new Error('No dashboard is open.');
  return values;
}

/** The property at this place. An unknown component is an error. */
export function propertyOf(component: string, place: number): unknown {
  const properties = designer().aCompsInfo?.INFO[component];
  if (!properties) throw new Error(`The designer knows nothing of ${component}.`);
  return properties[place];
}

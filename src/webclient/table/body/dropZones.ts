/** Columns and members are dropped on a table from elsewhere on the page around it. */
import { type MainPage, pageWith, type StagePage } from '../../../page';
import { readFirstCall } from '../../common/actions/callText';
import type { DropAction } from '../../common/dragging/dropEvent';
import { isInPhoneApp } from '../../common/pageContext';
import type { Painting } from '../painting/painting';

export function registerDropZones({ table, dropZones, whole, frozen }: Painting): void {
  const { sLogginFromForApp: device } = window as unknown as StagePage;
  const owner = pageWith<MainPage>(parent, 'DropEvent');
  if (!owner || device === undefined || device === 'appDashboards' || isInPhoneApp()) return;
  const bodies = [whole, frozen].flatMap((copy) => copy?.ids.body ?? []);
  const zones = [...bodies.map((id) => [id, `hDD${table.EscId}(1,1,0,0)`] as const), ...dropZones];
  for (const [id, drop] of zones) {
    const action = dropAction(drop);
    if (action) new owner.DropEvent(id, action, document);
  }
}

/**
 * The drop rules are named like the calls of actions, and get their arguments as a list behind the event. The first one is
 * 1; with 0 they only tell what a drop would do.
 */
function dropAction(text: string): DropAction | undefined {
  const { name, values } = readFirstCall(text);
  const rules: unknown = Reflect.get(window, name);
  if (typeof rules !== 'function') return undefined;
  const [phase, ...place] = values.map((value) => value({}));
  return [rules as DropAction[0], [phase, ...place], [0, ...place]];
}

/** Where something from the trees can be dropped. Tables have places of their own for it. */
import { type MainPage, pageWith } from '../../../page';
import { FT_ANF, FT_PHYS_TABLE } from '../../common/components/componentTypes';
import { getFT_Component } from '../../common/components/designedIds';
import { parentPage } from '../../common/windows/parentPage';
import '../../common/dragging/moving';
import { UnCheckItems } from '../../menus/drops/drop';
import { typeIn } from '../layout/components';
import { dropOn, takesDrops } from './drops';

const LET_GO = 1;

export function acceptDrops(element: HTMLElement): void {
  const component = getFT_Component(element.id);
  const type = typeIn(component);
  const owner = pageWith<MainPage>(parentPage(), 'DropEvent');
  if (!owner || !takesDrops(type) || type === FT_ANF || type === FT_PHYS_TABLE) return;
  const drop = (event: Event, phase: number, value: string) => {
    const { ownValue = value } = parentPage()?.GlobalDrag?.dragObject ?? {}; // it shows one thing, whatever is ticked
    if (dropOn(component, phase, ownValue)) event.preventDefault();
    UnCheckItems(phase);
  };
  new owner.DropEvent(element.id, [drop, LET_GO, 0], document);
}

/** What a drag from the explorer carries. */
import { page } from '../../../../page';
import '../../page/singlePageValues';

/** What lost its tick when it was dragged last. */
let unticked: readonly string[] = [];

/** Folders can't be dragged: they open. */
export function valueOfDrag(id: string): string | undefined {
  if (page.aNoDragElements[id] !== undefined) {
    page.tree?.open(id);
    return undefined;
  }
  selectItemsChecked(id);
  const selected = page.tree?.selected ?? [];
  const dragged = selected.includes(id) ? selected : [id];
  return dragged.map((each) => each.replaceAll('_XWCOMMA_', ',')).join(' OR ');
}

/** The ticked items beside this one are dragged together, and lose their ticks. */
export function selectItemsChecked(id: string): void {
  const { tree } = page;
  unticked = [];
  if (!id || !tree) return;
  const ticked = tree.tickedBelow(tree.parentOf(id));
  const [first] = ticked;
  const parent = first === undefined ? undefined : tree.parentOf(first);
  tree.selected = ticked.filter((each) => tree.parentOf(each) === parent);
  tree.setTicked(ticked, false);
  unticked = ticked;
}

/** The drop missed: people try again with the same choice. */
export function tickAgain(): void {
  page.tree?.setTicked(unticked, true);
}

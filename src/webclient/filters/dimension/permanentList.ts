/**
 * A filter whose members stand on the dashboard. Each has a tick box and mostly a picture of it; a click applies at once.
 * Without pictures, one member is chosen at a time.
 */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import '../../stage/lifeCycle/thisStage';
import { allBoxOf, boxWithId, type FilterNumber, memberBoxesOf, tick } from './tickBoxes';

/** What a click did. */
export type ListClick = [
  /** Nothing changed when this is false. */
  isChanged: boolean,
  /** "1": the filter narrows others. */
  automatic: string | null,
  /** Its click applies the filter. */
  apply: HTMLElement | null,
  /** The cell around the box, where members stand in cells with pictures of their own. */
  cell: HTMLTableCellElement | null,
  box: HTMLInputElement | null,
  filter: string,
];

/** Pictures of cells and colours of texts: of members that are ticked, and of the others. */
const LOOKS = {
  ticked: { cell: 'cell_gray_over', colorInCell: '#ffffff', fontWeight: 'bold', fontStyle: 'italic' },
  other: { cell: 'cell_gray_bg', colorInCell: '#404040', fontWeight: 'normal', fontStyle: 'normal' },
};
/** White text is read on this colour until the picture has loaded. */
const UNDER_PICTURE = '#33507d';

/** The box "Data1_3", or "DataAll1", was clicked: changes it, and keeps one for all members ticked while no other is. */
export function checkDimListValues(boxId: string): ListClick {
  const [filter = ''] = boxId.replace(/^Data(?:All)?/, '').split('_');
  const apply = GetElementWithId(`IAFD_${filter}`);
  const cellStyle = cellStyleOf(apply);
  const box = boxWithId(boxId);
  const all = allBoxOf(filter);
  const cell = box && cellStyle !== null ? getParentTDKeyCSS(box) : null;
  const answer = (isChanged: boolean): ListClick => [
    isChanged,
    apply?.getAttribute('automatic') ?? null,
    apply,
    cell,
    box,
    filter,
  ];
  const setTicked = (changed: HTMLInputElement | null, isTicked: boolean) => {
    if (!changed) return;
    changed.checked = isTicked;
    showTicked(changed, isTicked, cellStyle);
  };

  if (box === all) {
    UnCheckDataDimList(filter, cellStyle);
    if (all?.checked && !pictureOf(all)) return answer(false);
    setTicked(all, true);
  } else if (box?.checked) {
    setTicked(box, false);
    if (!haveElemsDimListChecked(filter)) setTicked(all, true);
  } else if (box) {
    setTicked(all, false);
    if (!pictureOf(box)) UnCheckDataDimList(filter, cellStyle);
    setTicked(box, true);
  }
  return answer(true);
}

/** Unticks every member. Labels with colours of their own lose them, too. */
export function UnCheckDataDimList(filter: FilterNumber, cellStyle: string | null): void {
  for (const box of memberBoxesOf(filter)) {
    if (!box.checked && !hasOwnColours(labelOf(box))) continue;
    box.checked = false;
    showTicked(box, false, cellStyle, true);
  }
}

export function CheckAllDimList(filter: FilterNumber): void {
  for (const box of memberBoxesOf(filter)) {
    tick(box);
    showPicture(box);
  }
}

export function haveElemsDimListChecked(filter: FilterNumber): boolean {
  return memberBoxesOf(filter).some(({ checked }) => checked);
}

/** The cell around a part of a member. */
export function getParentTDKeyCSS(element: Element): HTMLTableCellElement | null {
  return element.parentElement?.closest('td') ?? null;
}

/** What stands before a part of a member: an element where there is one. */
export function getPreviousSibling(element: Element): ChildNode | false {
  return element.previousElementSibling ?? element.previousSibling ?? false;
}

/** Which of the pictures for cells the filter uses; none in plain lists. */
function cellStyleOf(apply: Element | null): string | null {
  return apply?.getAttribute('attIndexKeyCSS') || null;
}

function showTicked(box: HTMLInputElement, isTicked: boolean, cellStyle: string | null, losesColours = false): void {
  const { cell: name, colorInCell, ...font } = isTicked ? LOOKS.ticked : LOOKS.other;
  const label = labelOf(box);
  const takesLook = label !== null && (losesColours || !hasOwnColours(label));
  showPicture(box);
  if (takesLook) Object.assign(label.style, font);
  if (cellStyle !== null) {
    const backgroundImage = picture(`${name}_${cellStyle}`);
    Object.assign(getParentTDKeyCSS(box)?.style ?? {}, { backgroundImage, color: colorInCell });
  } else if (takesLook) {
    const parts = [label, getPreviousSibling(label)];
    for (const part of parts) if (part instanceof HTMLElement) Object.assign(part.style, plainLook(isTicked));
  }
}

function plainLook(isTicked: boolean): Partial<CSSStyleDeclaration> {
  if (!isTicked) return { backgroundImage: 'none', backgroundColor: '', color: '#000000' };
  return { backgroundImage: picture(LOOKS.ticked.cell), backgroundColor: UNDER_PICTURE, color: '#ffffff' };
}

function showPicture(box: HTMLInputElement): void {
  const shown = pictureOf(box);
  if (shown) shown.src = `${page.jsDir}images/${box.checked ? 'checked' : 'unchecked'}.png`;
}

/** "IData1_3" is the picture of the box "Data1_3". */
function pictureOf({ id }: HTMLInputElement): HTMLImageElement | null {
  const shown = GetElementWithId(`I${id}`);
  return shown instanceof HTMLImageElement ? shown : null;
}

function labelOf({ id }: HTMLInputElement): HTMLElement | null {
  return GetElementWithId(id.replace('Data', 'DataF'));
}

/** The designer gave the label colours. */
function hasOwnColours(label: HTMLElement | null): boolean {
  return label?.getAttribute('palcolor') === '1';
}

function picture(name: string): string {
  return `url("${page.jsDir}images/${name}.png")`;
}

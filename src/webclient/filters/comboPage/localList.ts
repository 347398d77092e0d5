/** The list from data that the dashboard holds already: the filter's own, or those of a table. */
import { type DataPage, page, pageWith, type StagePage } from '../../../page';
import '../../common/texts/table';
import { FINGER, isForFinger } from '../../common/device/fingerSize';
import { get_Width_String, provideMeasuring } from '../../table/grid/textWidths';
import { formField } from './form';
import { openWith } from './listBox';
import { countLines, type ListedMember, type ListMode, memberListMarkup, ONE, ONE_CLICK, SEVERAL } from './memberList';
import { chosenFilter, membersFrom } from './offeredMembers';
import { filterNumber, GetParentElementWithId, holder } from './settings';
import './template';

interface Font {
  family: string;
  size: number;
}

/** Writes the list into its box and opens that. False: these data aren't there. */
export function setJovrelDim(dataId: string, filterId: string): boolean {
  const frame = GetParentElementWithId(`frameAppCache${dataId}`) as HTMLIFrameElement | null;
  const data = pageWith<DataPage>(frame?.contentWindow, 'getsubData');
  if (!data?.oResult) return false;

  const mode = listMode(filterId);
  const font = listFont();
  const rowHeight = Math.max(font.size * 2, isForFinger ? FINGER : mode === ONE_CLICK ? 0 : 22);
  const members = membersFrom(data);
  const name = holder.getDimensionName(formField('pDim').value, formField('pCube').value);
  const all = {
    text: `${page.ML[333]} - ${name}`,
    isTicked: chosenFilter() === '',
    style: page.extraStyleAll + page.backColorDataAll,
  };
  const markup = memberListMarkup({ filter: filterNumber, mode, all, members, rowHeight, style: styleOfRows(font) });
  const count = GetParentElementWithId(`${filterId}_count`);
  if (count) count.textContent = String(members.length);
  holder.UpdateHtml(`InputDiv${filterNumber}`, markup);

  const widest = widestText(all.text, members, font);
  const labelId = `DataF${widest.member ? `${filterNumber}_${widest.member}` : `All${filterNumber}`}`;
  const height = (countLines(members) + (mode === ONE ? 1 : 2)) * rowHeight;
  openWith({ textWidth: widest.width, widestLabel: labelId, height, isOneClick: mode === ONE_CLICK });
  return true;
}

/** An indicator that is worked out anew for each choice allows for one member at a time. */
function listMode(filterId: string): ListMode {
  const isLimited = pageWith<StagePage>(holder, 'haveIndsMustCalcSubs')?.haveIndsMustCalcSubs(filterId);
  const mode = Number(formField('pOne').value);
  if (isLimited || mode === ONE_CLICK) return ONE_CLICK;
  return mode === ONE ? ONE : SEVERAL;
}

function listFont(): Font {
  const ofFrame = Number.parseInt(formField('pfontsize').value, 10);
  const size = Number(page.fontSizePal) || (ofFrame > 0 ? ofFrame : 13);
  return {
    family: page.fontNamePal || formField('pfontname').value || 'calibri',
    size: isForFinger ? Math.max(size, 16) : size,
  };
}

function styleOfRows({ family, size }: Font): string {
  const colours = { '--plain': page.backColorGuide, '--striped': page.backColorData };
  const named = Object.entries(colours).map(([name, style]) => style.replace('background-color', name));
  return `font:${size}px ${family};${named.join('')}`;
}

/** The longest text and the number of its member, 0 for all. */
function widestText(all: string, members: readonly ListedMember[], { family, size }: Font) {
  provideMeasuring();
  let widest = { width: get_Width_String(all, size, family, 1, true), member: 0 };
  for (const [index, { text }] of members.entries()) {
    const width = get_Width_String(text, size, family, 1);
    if (width > widest.width) widest = { width, member: index + 1 };
  }
  return widest;
}

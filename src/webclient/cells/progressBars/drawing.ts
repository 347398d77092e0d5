/** How a progress bar is drawn: each part is a table of one cell, whose colours and borders are those of its side. */
import { actionAttributes } from '../../common/actions/painted';
import { escapeMarkup } from '../../common/markup';
import { movedByTabs } from '../../data/stageState/movedByTabs';
import type { cPBar } from './progressBar';
import { clickOf, type cPBarElement } from './side';
import { removeCSSText } from './styleText';
import type { Comparison } from './texts';

/** Declarations in the order in which they count: the last one wins. */
type Style = readonly string[];

interface Part {
  /** Behind the bar's id: by these ids, the page moves and hides the bar. */
  ending: string;
  style: Style;
  text?: string;
  tooltip?: string;
  click?: string;
}

/** Where a part stands: what the style of its side may change, and what it may not. */
interface Frame {
  side: cPBarElement;
  before: Style;
  after: Style;
}

/** Fills the part without a text, so that it has a height. */
const BLANK = '\u00a0';
/** The length of the mark on a line. */
const MARK = 23;

/** A share below this shows as none. */
const LEAST_SHARE = 0.01;

export function barMarkup(bar: cPBar, comparison: Comparison): string {
  const { fraction } = comparison;
  const isSplit = fraction > LEAST_SHARE && fraction < 1;
  const atEnd = bar.bLine ? markAtEnd : wholeBar;
  const parts = isSplit ? splitBar(bar, comparison) : atEnd(bar, comparison, fraction >= 1);
  return parts.map((part) => partMarkup(bar.sID, part)).join('');
}

function partMarkup(id: string, { ending, style, text = '', tooltip = '', click = '' }: Part): string {
  const css = [...style, ...(click ? ['cursor:pointer'] : [])].filter(Boolean).join(';');
  const title = tooltip && ` title="${escapeMarkup(tooltip)}"`;
  const attributes = `style="${escapeMarkup(css)}"${title}${click && actionAttributes(click)}`;
  const cell = `<td style="text-align:center;vertical-align:middle">${escapeMarkup(text)}</td>`;
  return `<table id="${escapeMarkup(id + ending)}" cellspacing="0" cellpadding="0" ${attributes}><tr>${cell}</tr></table>`;
}

/** Nothing of it is filled, or all. */
function wholeBar(bar: cPBar, { text, tooltip }: Comparison, isFull: boolean): Part[] {
  const { x, width } = measuresOf(bar);
  const side = isFull ? bar.Left : bar.Right;
  const place = [corners(bar, 'all'), px('width', width), px('left', x)];
  // The end of a full bar always shows; where an empty one begins, its side may have another border.
  const style = isFull
    ? [...place, side.sStyle, ...thermometerPlace(bar), 'border-right:1px solid black']
    : [...place, 'border-left:1px solid black', side.sStyle, ...thermometerPlace(bar)];
  return [{ ending: isFull ? '_2' : '_1', style, text, tooltip, click: clickOf(side) }];
}

function markAtEnd(bar: cPBar, { text, tooltip }: Comparison, isFull: boolean): Part[] {
  const { Left, Right, bHorizontal, bTermometer } = bar;
  const { x, y, width, height } = measuresOf(bar);
  const line = [px('left', x), px('width', width), px('height', height), px('top', y), Right.sStyle];
  const mark = bHorizontal
    ? [px('width', MARK), px('left', isFull ? x + width - MARK : x), Left.sStyle, px('top', y), px('height', height)]
    : [px('width', width), px('left', x), Left.sStyle, px('top', isFull ? y : y + height - MARK), px('height', MARK)];
  const shown = bTermometer && !bHorizontal ? text : '';
  return [
    { ending: '_1', style: line, tooltip, text: isFull ? '' : shown, click: clickOf(Right) },
    { ending: '_2', style: mark, tooltip, text: isFull ? shown : '', click: isFull ? clickOf(Left) : '' },
  ];
}

/** The colours lie below the text, and what answers to clicks above it. */
function splitBar(bar: cPBar, { fraction, text, tooltip }: Comparison): Part[] {
  const { x, width } = measuresOf(bar);
  const frames = bar.bHorizontal ? sideBySide(bar, fraction) : oneAboveOther(bar, fraction);
  const colours = frames.map(
    ({ side, before, after }, index): Part => ({
      ending: `_${index + 1}`,
      style: [...before, side.sStyle, ...after],
      text: BLANK,
      tooltip: bar.bLine && bar.bHorizontal ? tooltip : '',
    }),
  );
  const answering = frames.map(
    ({ side, before, after }, index): Part => ({
      ending: `_${index + 1}_${index + 1}`,
      style: [...before, withoutPicture(side), 'background:transparent', ...after],
      text: BLANK,
      tooltip,
      click: clickOf(side),
    }),
  );
  const label = [px('width', width), withoutPicture(bar.Left), px('left', x), 'background:transparent'];
  return [...colours, { ending: '_1_0', style: [...label, ...thermometerPlace(bar)], text }, ...answering];
}

function sideBySide(bar: cPBar, fraction: number): Frame[] {
  const { x, width } = measuresOf(bar);
  const filled = Math.trunc(width * fraction);
  const after = [...thermometerPlace(bar), 'table-layout:fixed']; // so that the blank widens no short part
  if (bar.bLine) {
    return [
      { side: bar.Right, before: [px('width', width), px('left', x)], after },
      { side: bar.Left, before: [px('width', MARK), px('left', x + filled - MARK)], after },
    ];
  }
  const rest = [corners(bar, 'right'), px('width', width - filled), px('left', x + filled)];
  return [
    { side: bar.Right, before: rest, after },
    { side: bar.Left, before: [corners(bar, 'left'), px('width', filled), px('left', x)], after },
  ];
}

function oneAboveOther(bar: cPBar, fraction: number): Frame[] {
  const { x, y, width, height } = measuresOf(bar);
  const filled = Math.trunc(height * fraction);
  const across = [px('left', x), px('width', width)];
  const flat = 'line-height:0'; // so that the blank heightens no low part
  return [
    {
      side: bar.Right,
      before: [corners(bar, 'top'), ...across, px('top', y)],
      after: [px('height', bar.bLine ? height : height - filled), flat],
    },
    {
      side: bar.Left,
      before: [corners(bar, 'bottom'), ...across],
      after: [px('height', bar.bLine ? MARK : filled), px('top', y + height - filled), flat],
    },
  ];
}

/** Pages may write numbers as texts. */
function measuresOf({ sID, bEditionMode, nLeft, nTop, nWidth, nHeight }: cPBar) {
  const [x, y] = bEditionMode ? [0, 0] : [Number(nLeft) + movedByTabs(sID), Number(nTop)];
  return { x, y, width: Number(nWidth), height: Number(nHeight) };
}

/** Other bars stand where the styles of their sides say. */
function thermometerPlace(bar: cPBar): Style {
  const { y, height } = measuresOf(bar);
  return bar.bTermometer ? [px('top', y), px('height', height)] : [];
}

/** From the top left one, clockwise. */
const ROUNDED = { all: [1, 1, 1, 1], top: [1, 1, 0, 0], right: [0, 1, 1, 0], bottom: [0, 0, 1, 1], left: [1, 0, 0, 1] };

function corners({ BorderRadius }: cPBar, which: keyof typeof ROUNDED): string {
  const radius = Number(BorderRadius);
  return radius > 0 ? `border-radius:${ROUNDED[which].map((factor) => `${factor * radius}px`).join(' ')}` : '';
}

function withoutPicture({ sStyle }: cPBarElement): string {
  return removeCSSText(sStyle, 'background-image');
}

function px(property: string, length: number): string {
  return `${property}:${length}px`;
}

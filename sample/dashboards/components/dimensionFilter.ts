import { RemoveHtmlNonChar } from '../../../src/webclient/common/requests/escapeCodes';
import { type Dimension, sales } from '../../business/cube';
import { call, type Finished, html } from '../../server/markup';
import { type Component, heightOfFilter, type Place, styleOf } from '../dashboard';
import { type Choice, choiceIn, describe, inputOf, inputsFor, type View } from '../view';

/** From the top of the control to what it opens. For fingers both are lower: see the design. */
const BELOW = 34;
/** The client's look 0 is the bare control, without a shadow. The row for all members has a colour of its own. */
const LOOK = '0|0|||||||1|||#e9eef5|';

interface FilterDescription extends Place {
  number: number;
  dimension: Dimension;
  width: number;
  height?: number;
  /** The numbers of filters that offer only what goes with this one's choice. */
  narrows?: readonly number[];
  /** Such a filter says by which dimensions it is narrowed. */
  narrowedBy?: readonly Dimension[];
  /** Only these of its members, as filter texts name them. */
  offered?: readonly string[];
  /** People can type what they look for. */
  canSearch?: boolean;
  /** Without the row for all members, people choose one of them. */
  offersAll?: boolean;
}

/** A list of members to choose from. A small page in a frame shows the choice and fills the list. */
export function dimensionFilter(description: FilterDescription): Component {
  const {
    number,
    dimension,
    narrows = [],
    narrowedBy = [],
    offered,
    width,
    height,
    canSearch = true,
    offersAll = true,
  } = description;
  const id = `DIM${number}`;
  const parameter = inputOf(dimension);
  const place = { ...placeOf(description), width: width - 2 };
  const apply = call('SaveDataDivEsc', number, parameter, 1, 0, narrows.join());
  return {
    id,
    filters: id,
    narrows: narrows.map((narrowed) => `DIM${narrowed}`),
    markup: (view) => html`
<iframe id="${id}" name="${id}" class="filter" SRCAS="../../dimension.htm" style="${styleOf(place)}${heightOfFilter(height)};background-color:#ffffff;font-size:14px;color:${isExcept(view, dimension) ? '#0079f2' : ''}"></iframe>
<div hidden>${Object.entries({
      ...settings(view, choiceIn(view, dimension), narrowedBy),
      _one: Number(!offersAll),
      ...(offered && { _valid: offered.join('|') }),
      ...(canSearch && { _LIKE: 1 }),
    }).map(([name, value]) => html`<i id="${id}${name}">${value}</i>`)}</div>
${list(number, apply, place, view, isExcept(view, dimension), height)}
${search(number, parameter, place, view, height)}`,
    inputs: (view) => inputsFor(choiceIn(view, dimension)),
  };
}

/** What the frame's page reads about its filter, by the end of the element's id. */
function settings(
  { date, period, language }: View,
  { dimension, filter, description }: Choice,
  narrowedBy: readonly Dimension[],
) {
  return {
    _MD_P: 'demo',
    _MD_C: sales.key,
    _MD_D: dimension.key,
    _MD_F: narrowedBy.map(inputOf).join(),
    _MD_I: inputOf(dimension),
    _MD_K: RemoveHtmlNonChar(filter || 'XWSREMOVE'),
    _MD_E: description,
    _MD_N: describe('', dimension, language),
    _MD_Inds: sales.indicators.map(({ key }) => key).join(),
    _period: [period.key, date, date].join(),
    _keyTmpl: LOOK,
    _count: 0,
    _PC: 1,
    _color: '1f2937',
  };
}

function isExcept(view: View, dimension: Dimension): boolean {
  return choiceIn(view, dimension).filter.startsWith('[EXCEPT]');
}

type Control = Place & { width: number };

/** The box that the frame's page fills with members. Below them: what is ticked counts, or all but that. */
function list(
  number: number,
  apply: Finished,
  control: Control,
  { language }: View,
  isExcept: boolean,
  height?: number,
): Finished {
  const { 69: ok, 70: cancel, 488: selectAll, 686: except } = language.texts;
  const place = styleOf({ ...below(control), height: 150 }) + heightOfFilter(height);
  return html`
<div id="DataDiv${number}" class="members" style="${place};display:none;visibility:hidden;z-index:50">
 <div id="InputDiv${number}" style="position:absolute;top:0;overflow:auto"></div>
 <input type="checkbox" id="ckNOT${number}"${isExcept ? ' checked' : ''} hidden>
 <footer>
  ${button(`DIMSA${number}`, selectAll, call('CheckAll', number))}
  <button type="button" id="DIMEXC${number}" aria-pressed="true"${isExcept ? '' : html` style="display:none"`} onclick="${call('set_except', number, 1).text}">${except}</button>
  <button type="button" id="DIMEXCN${number}" aria-pressed="false"${isExcept ? html` style="display:none"` : ''} onclick="${call('set_except', number, 0).text}">${except}</button>
  ${button(`DIMCa${number}`, cancel, call('HideDataDiv', number))}
  ${button(`DIMOk${number}`, ok, apply)}</footer></div>`;
}

/** Without the sizes: the control is as wide everywhere. */
function placeOf({ left, top, column, shift, border, onTablet, onPhone }: Place): Place {
  return {
    left,
    top,
    ...(column && { column }),
    ...(shift && { shift }),
    ...(border && { border }),
    ...(onTablet && { onTablet: placeOf(onTablet) }),
    ...(onPhone && { onPhone: placeOf(onPhone) }),
  };
}

function below({ onTablet, onPhone, ...place }: Control): Control {
  const lower = <Other extends Place>(other: Other) => ({ ...other, top: other.top + BELOW });
  return {
    ...lower(place),
    ...(onTablet && { onTablet: lower(onTablet) }),
    ...(onPhone && { onPhone: lower(onPhone) }),
  };
}

function button(id: string, name: string, action: Finished): Finished {
  return html`<button type="button" id="${id}" onclick="${action.text}">${name}</button>`;
}

/** The box to type a search in. It finds members that contain the text. */
function search(number: number, parameter: string, control: Control, { language }: View, height?: number): Finished {
  const { 69: ok, 233: label } = language.texts;
  const place = styleOf(below(control)) + heightOfFilter(height);
  return html`
<form id="LikeDataDiv${number}" class="members" style="${place};display:none;visibility:hidden;z-index:51" onsubmit="event.preventDefault();${call('SaveLikeDataDivEsc', number, parameter).text}">
 <input type="checkbox" id="ckInit${number}" hidden><input type="checkbox" id="ckCont${number}" checked hidden>
 <div class="search"><input type="search" id="LikeInputDiv${number}" aria-label="${label}" placeholder="${label}" autocomplete="off">
 <button>${ok}</button></div></form>`;
}

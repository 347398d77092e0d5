import { RemoveHtmlNonChar } from '../../../src/webclient/common/escapeCodes';
import { type Dimension, sales } from '../../business/cube';
import { call, type Finished, html } from '../../server/markup';
import { type Component, type Place, styleOf } from '../dashboard';
import { type Choice, choiceIn, describe, inputOf, inputsFor, type View } from '../view';

interface FilterDescription extends Place {
  number: number;
  dimension: Dimension;
  width: number;
}

/** A list of members to choose from. A small page in a frame shows the choice and fills the list. */
export function dimensionFilter({ number, dimension, ...place }: FilterDescription): Component {
  const id = `DIM${number}`;
  const parameter = inputOf(dimension);
  return {
    id,
    filters: id,
    markup: (view) => html`
<iframe id="${id}" name="${id}" SRCAS="../../dimension.htm" style="${styleOf({ ...place, height: 20 })};border:0;background-color:#ffffff"></iframe>
<div hidden>${Object.entries(settings(view, choiceIn(view, dimension))).map(([name, value]) => html`<i id="${id}${name}">${value}</i>`)}</div>
${list(number, parameter, place)}`,
    inputs: (view) => inputsFor(choiceIn(view, dimension)),
  };
}

/** What the frame's page reads about its filter, by the end of the element's id. */
function settings({ date, period, language }: View, { dimension, filter, description }: Choice) {
  return {
    _MD_P: 'demo',
    _MD_C: sales.key,
    _MD_D: dimension.key,
    _MD_F: '', // filters that narrow this one
    _MD_I: inputOf(dimension),
    _MD_K: RemoveHtmlNonChar(filter || 'XWSREMOVE'),
    _MD_E: description,
    _MD_N: describe('', dimension, language),
    _MD_Inds: sales.indicators.map(({ key }) => key).join(),
    _period: [period.key, date, date].join(),
    _one: 0,
    _count: 0,
    _PC: 1,
    _color: '000000',
  };
}

/** The box that the frame's page fills with members. */
function list(number: number, parameter: string, { left, top, width }: Place & { width: number }): Finished {
  const apply = call('SaveDataDivEsc', number, parameter, 1).text;
  const cancel = call('HideDataDiv', number).text;
  return html`
<div id="DataDiv${number}" class="members" style="${styleOf({ left, top: top + 22, width, height: 150 })};visibility:hidden;z-index:50;background:#fff">
 <div id="InputDiv${number}" style="position:absolute;top:0;overflow:auto"></div>
 <img id="DIMOk${number}" src="../../images/dimlistapply.png" alt="OK" style="position:absolute;top:130px" onclick="${apply}">
 <img id="DIMCa${number}" src="../../images/cancel.png" alt="Cancel" style="position:absolute;top:130px" onclick="${cancel}">
 <input type="checkbox" id="ckNOT${number}" hidden><img id="DIMEXC${number}" alt="" hidden><img id="DIMEXCN${number}" alt="" hidden></div>`;
}

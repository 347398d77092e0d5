import { call, Finished, html, lines, script } from '../../server/markup';

interface Description {
  /** Of the element that holds the text. */
  id: string;
  field: string;
  shown: string;
  /** Called for each key that is pressed in the field. */
  onKey: Finished;
}

/** A text that people type over: a click on it shows a field in its place. What they typed goes with the dashboard's form. */
export function fieldOver({ id, field, shown, onKey }: Description): Finished {
  const edit = lines([call('ShowHide', id), call('ShowHide', field), call(`${field}.select`)]);
  const leave = script`this.style.visibility = "hidden"; ${new Finished(id)}.style.visibility = "visible"`;
  return html`
<div style="position:relative;display:flex"><span id="${id}" style="cursor:text;flex:1" onclick="${edit.text}"><span id="${id}_VId">${shown}</span></span>
<input id="${field}" name="${field}" form="ScenForm" value="${shown}" style="visibility:hidden;position:absolute;left:0;top:0;width:100%" \
onkeydown="${onKey.text}" onkeypress="check_keypress(event)" onblur="${leave.text}"></div>`;
}

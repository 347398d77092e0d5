import { translated } from '../../server/language';
import { call, Finished, globals, html, lines, script } from '../../server/markup';
import { type Component, type Place, styleOf } from '../dashboard';

interface Description extends Place {
  width?: number;
  number: number;
  name: string;
  value: number;
}

/** A number that nobody has measured: people set it, and formulas use it by its name. */
export function assumedValue({ number, name, value, ...place }: Description): Component {
  const id = `CELL${number}`;
  return {
    id,
    declare: () =>
      lines([
        call('AddCellCol', id, true, true, false, 0, false, '', '', '', '', 0, name, '', ''),
        globals({ [`aCellCol.${id}.componentName`]: name }),
      ]),
    markup: ({ dashboard, language }) => {
      const field = `${id}_${dashboard.key}`;
      const shown = value.toLocaleString(language.locale);
      const edit = lines([call('ShowHide', id), call('ShowHide', field), call(`${field}.select`)]);
      return html`
<div class="value" style="${styleOf(place)}"><div><label for="${field}">${translated(name, language)}</label></div>
<div style="position:relative;display:flex"><span id="${id}" style="cursor:text" onclick="${edit.text}"><span id="${id}_VId">${shown}</span></span>
<input id="${field}" value="${shown}" style="visibility:hidden;position:absolute;left:0;top:0;width:100%" onkeydown="ExecWhatIf(event)" \
onblur="${script`this.style.visibility = "hidden"; ${new Finished(id)}.style.visibility = "visible"`.text}"></div></div>`;
    },
    inputs: ({ form }) => ({ Variables: form.get('Variables') || `[${name}]_XWDim_${value}` }),
  };
}

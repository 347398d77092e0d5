/** The window in which people choose a colour. Its address ends with the present one, and with what is to get the other. */
import { languageOf } from '../../server/language';
import { type Finished, html, script } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { formPage } from '../dialog';

const NONE = '-1';

export function colourPage(request: PageRequest): Finished {
  const [present = '', parameter = ''] = request.address
    .split('?')
    .slice(1)
    .join('?')
    .split('&')
    .map(decodeURIComponent);
  const colour = /^#?([\da-f]{6})$/i.exec(present)?.[1] ?? 'ffffff';
  const { 69: ok, 270: name, 245: none } = languageOf(request).texts;
  const choose = script`
function ask() { document.title = ${name}; }
function choose(colour) {
  opener.OnChangeColor(colour, ${parameter});
  close();
}`;
  const body = html`
<form onsubmit="event.preventDefault(); choose(document.querySelector('input').value)">
<label><span>${name}</span><input type="color" value="#${colour.toLowerCase()}" style="height:40px;padding:2px"></label>
<div class="buttons"><button type="button" onclick="choose(${NONE})">${none}</button><button>${ok}</button></div>
</form>`;
  return formPage(request, body, choose.text);
}

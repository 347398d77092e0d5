/** The main menu of icons on a dashboard: the client fills the bar, which slides out of the button. */
import type { Language } from '../server/language';
import { type Finished, html } from '../server/markup';

export function iconMenu({ texts }: Language): Finished {
  return html`
<div id="divmainmenu" bGenMenu="0" nWFrm="28" bCollapse="1" style="position:absolute;left:0;top:1px;width:0"></div>
<img id="mainmenu" src="../../images/mm_tb_expand.png" alt="${texts[758]}" title="${texts[758]}" role="button" tabindex="0" style="position:absolute;left:0;top:1px;width:20px"
 prefimg="mm_" imgOver="images/mm_tb_expand_over.png" imgOut="images/mm_tb_expand.png" nLeftMinPos="0"
 onclick="ShowEscMenu2(event)" onmouseover="mouseOverNMM(this)" onmouseout="mouseOutNMM(this)" onfocus="mouseOverNMM(this)" onblur="mouseOutNMM(this)">`;
}

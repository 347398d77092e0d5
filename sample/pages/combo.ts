/** The small page in the frame of a dimension filter: its caption and button, and the form that asks for its members. */
import { call, Finished, html } from '../server/markup';
import type { PageRequest } from '../server/request';

/** The form's fields with what they hold before the client fills them. */
const FIELDS: Readonly<Record<string, string>> = {
  pProject: '',
  pCube: '',
  pDim: '',
  pFilters: '',
  pParentName: '',
  pDesc: '',
  pKey: '',
  pValid: '',
  pPeriod: '',
  pOne: '0',
  pInds: '',
  pCapDesc: '',
  pOnClick: '',
  pObyK: '0',
  pKeyTmpl: '',
  pType: '0',
  pEAS: '0',
  pLike: '0',
  pReload: '0',
  pDimI: '',
  pfontname: '',
  pfontsize: '',
  pDATEFMT: '',
  pMaxWidth: '0',
  pMaxHeight: '0',
};

/**
 * Takes no request, so the fields keep what FIELDS gives them, and fillData() alone runs on load.
 */
export function comboPage(): Finished {
  return page('fillData()');
}

/** The same page again, which fills the list from data that it asks for itself. */
export function comboListPage({ form }: PageRequest): Finished {
  // The order counts: these values follow the window's name as arguments of parent.submitGJD. A
  // field that wasn't sent becomes an empty text, so that the later ones keep their places.
  const asked = ['pCube', 'pDim', 'pInds', 'pPeriod', 'pFilters'].map((name) => form.get(name) ?? '');
  // fillData() comes first, then the list. The hidden frame in the parent is named after this
  // window and made only if it isn't there yet, so loading this page again uses the same one.
  // Finished keeps window.name an expression that the browser evaluates, where a plain string
  // would arrive as text. The button is pressed only if submitGJD gives something truthy.
  return page(
    'fillData(); listFromData()',
    html`<script>
function listFromData() {
  const id = "frameAppCache" + window.name;
  if (!parent.document.getElementById(id)) {
    const frame = parent.document.createElement("iframe");
    frame.id = frame.name = id;
    frame.style.cssText = "position:absolute;top:0;left:0;width:0;height:0;visibility:hidden";
    parent.document.body.append(frame);
  }
  if (${call('parent.submitGJD', new Finished('window.name'), ...asked)}) { nDataFromGJD = 2; ${call('ButtonLikeClick', form.get('pCapDesc') ?? '')}; }
}
</script>`,
  );
}

/**
 * The first argument becomes the onload attribute, so it runs once the scripts at the end of the
 * body have defined their functions.
 */
function page(load: string, more?: Finished): Finished {
  // Each field has its name twice: the id for scripts to find it by, the name for the form to send
  // it. For example, pOne becomes a hidden input with the value 0.
  const fields = Object.entries(FIELDS).map(
    ([name, value]) => html`<input type="hidden" id="${name}" name="${name}" value="${value}">`,
  );
  return html`<!DOCTYPE html>
<html><head><meta charset="utf-8"><title>Filter</title><link rel="stylesheet" href="css/client.css"><script src="js/combo.js"></script></head>
<body id="mybody" style="margin:0;background:#fff" onload="${load}">
<form id="ScenForm" method="post" action="dimension.php">
${fields}
</form>
<img id="myleft" class="imgArrow" src="images/dimfilterleft.png" alt="" style="position:absolute;left:0;top:0">
<span id="myselect" class="cmbOperand" style="position:absolute;align-content:center;overflow:hidden;background-image:url(images/dimfiltermiddle.gif)" onclick="DataClick()"></span>
<img id="myfilter" class="imgArrow" src="images/dimlistabc.png" alt="" style="position:absolute;visibility:hidden" onclick="SHLikeClick()">
<img id="mybutton" class="imgArrow" src="images/transparent.gif" alt="" style="position:absolute;cursor:pointer" onclick="ButtonClick()" ondragstart="HandleDragDim(event)">
${more}
</body></html>`;
}

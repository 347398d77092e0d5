/** What the pages around dashboards have in common: a form that leads on, and the way into the designer. */
import { languageOf } from '../../server/language';
import { type Finished, html } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { phraseTable } from '../catalogue';
import { designerFields } from '../stage';

interface Contents {
  title: string;
  /** Of the group that shows. */
  group: string;
  style: Finished;
  body: Finished;
  script: Finished;
}

export function pageInWorkspace(request: PageRequest, { title, group, style, body, script }: Contents): Finished {
  const language = languageOf(request);
  return html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${title}</title>
<link rel="stylesheet" href="css/client.css">
<style>
body { padding: 24px; background: var(--surface); }
h1 { margin: 0 0 16px; font-size: 22px; }
${style}
</style>
<script src="js/${language.code}.js"></script>
<script src="js/dialog.js"></script>
<script>${phraseTable(language)}</script></head>
<body>${body}
<form id="ScenForm" name="ScenForm" method="post">${designerFields}<input type="hidden" id="dashsgroupkey" name="dashsgroupkey" value="${group}"><input type="hidden" id="ckid" name="ckid" value="0"></form>
<script>
function edit(item) {
  const values = { idnStage: item.replace(/[^0-9]/g, ""), idCompOption: "DB", idCompNewValue: "Load" };
  for (const [id, value] of Object.entries(values)) document.getElementById(id).value = value;
  if (parent.IsTreeVisible()) parent.showHideTree(true);
  parent.showhideToolbarG9(true);
  parent.bDashEditionMode = parent.bDashSaved = true;
  parent.objMainLayout.cells("b").progressOn();
  parent.loadStage(document.forms.ScenForm, new URL("loadeditstage.php", document.baseURI).href);
}
${script}
</script>
</body></html>`;
}

/** What the pages in the designer's panel have in common: each field changes the dashboard at once. */
import { type Finished, html, script } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { formPage } from '../dialog';

/** There, components have numbers. An analysis has one table and one chart. */
export function isInDesigner({ form }: PageRequest): boolean {
  return /^\d+_\d+$/.test(form.get('compID') ?? '');
}

/** The dashboard that the panel is about. */
export function stageIn({ form }: PageRequest): number {
  return Number(form.get('nAuxStage'));
}

export function designedPage(request: PageRequest, body: Finished, own: Finished): Finished {
  return formPage(request, html`${look}${body}`, `${changing(stageIn(request)).text}\n${own.text}`);
}

/** The dashboard may be loading again, after an earlier change: then it finds the next one when it starts. */
function changing(stage: number): Finished {
  return script`const dashboard = parent.frames.mainFrame;
function change(...command) {
  if (dashboard.StgParams) return dashboard.StgParams(...command);
  const { commands = [] } = parent.waitingDesignCommands ?? {};
  parent.waitingDesignCommands = { stage: ${stage}, commands: [...commands, command] };
}`;
}

export function field(label: string, control: Finished): Finished {
  return html`<label><span>${label}</span>${control}</label>`;
}

const look = html`<style>
fieldset { display: grid; grid-template-columns: 1fr 1fr; gap: 4px 16px; min-width: 0; margin: 20px 0 0; padding: 12px 0 0; border: 0; border-top: 1px solid var(--line-soft); }
legend { float: left; grid-column: 1 / -1; padding: 0; font-weight: 700; }
fieldset label { flex-direction: column; align-items: stretch; gap: 4px; }
fieldset label span { color: var(--text-soft); }
fieldset label > :is(input[name]:not([type=checkbox]), select) { flex: none; width: 100%; }
label:not(fieldset label) span { min-width: 110px; color: var(--text-soft); }
input[type=color] { flex: 0 0 56px !important; height: var(--control-height); padding: 2px; border: 1px solid var(--line); border-radius: var(--radius); background: var(--ground); }
.tick { gap: 8px; }
fieldset .tick { flex-direction: row; align-items: center; }
style + fieldset { margin: 0; padding: 0; border: 0; }
</style>`;

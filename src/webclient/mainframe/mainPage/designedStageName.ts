/** The name of the dashboard that is being edited, over it and in all that knows it. */
import { page } from '../../../page';
import { PLACES } from '../../common/components/componentSettings';
import { setDashName } from '../../data/catalogue/dashboards';
import { frameElement, valuesOf } from './frames';

declare module '../../../page' {
  interface PageState {
    /** As it was, as it is in the field, and whether somebody has typed there. */
    sLastStageName: { orig_name: string; changed_name: string; input_changed: boolean };
    /** The designer's form of the dashboard's properties. */
    formDashProperties: { value(field: string, text?: string): string; enable(field: string): void } | null;
  }
}
page.sLastStageName ??= { orig_name: '', changed_name: '', input_changed: false };
page.formDashProperties ??= null;

/** Pixels up to which a screen is a low one. */
const LOW_SCREEN = 768;

/** The header comes back over the dashboard that it was over before. */
export function showNameAgain(): void {
  const name = valuesOf('mainFrame')?.aCompsInfo?.INFO?.Stage?.[PLACES.stage.name];
  if (name) writeTitle(String(name));
}

function writeTitle(name: string): void {
  const title = document.getElementById('divDesHeaderDashName');
  if (title) title.textContent = name;
}

export function setDivDesHeaderDashName(name: string): void {
  writeTitle(name);
  Object.assign(page.sLastStageName, { orig_name: name, changed_name: name });
  const frame = frameElement('mainFrame');
  if (frame) frame.style.height = screen.height <= LOW_SCREEN ? '93%' : '95%';
  const stage = valuesOf('mainFrame');
  const definition = stage?.aCompsInfo?.INFO?.Stage;
  if (definition) {
    definition[PLACES.stage.name] = name;
    const number = Number.parseInt(String(stage?.nAuxStage), 10);
    if (number > 0) setDashName(number, name);
  }
  const form = page.formDashProperties;
  if (!form) return;
  const isTyping = document.activeElement?.id === 'dash_name'; // meanwhile the dashboard may come anew
  if (!isTyping && form.value('dash_name') !== name) form.value('dash_name', name);
  form.enable('dash_name');
}

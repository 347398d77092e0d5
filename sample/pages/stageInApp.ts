/**
 * A dashboard's page for the phone app. The app shows it first as the dashboard's skeleton, then as the dashboard itself,
 * and loads it out of sight from the server to learn which files to keep.
 */
import { stageFile } from '../../src/webclient/common/device/deviceFiles';
import type { Dashboard } from '../dashboards/dashboard';
import type { View } from '../dashboards/view';
import { type Finished, globals, html, lines, script } from '../server/markup';
import type { PageRequest } from '../server/request';
import { visitorOf } from '../server/visitor';
import { repository } from './catalogue';
import { personValues } from './person';
import { storedMapsOf } from './storedMap';

/** Where the app fetches the skeleton. It keeps it beside the dashboard's other pages. */
export const skeletonPath = (stage: number): string => `${repository}/appDashboards/app_JOVREL_STAGE_${stage}.html`;

/** What the scripts of the page have to know. */
export function settingsInApp(view: View, request: PageRequest): Finished {
  const { dashboard, language } = view;
  return lines([
    personValues(language, visitorOf(request)), // only the main page would have it for them
    globals({
      sLogginFrom: 'appDashboards',
      sLogginFromForApp: 'appDashboards',
      bIsWDScs: dashboard.worksOffline ? 0 : 1,
      bMaySincFilters: true, // the app gets every change ready by itself
      bSkeleton: request.path.includes('/app_JOVREL_STAGE_'), // also once it has become the dashboard
      aFilesManifest: [
        `${repository}/${deviceCopy(request)}`,
        ...storedMapsOf(dashboard, visitorOf(request)),
        ...picturesIn(view),
      ],
    }),
    script`document.documentElement.classList.toggle("skeleton", window.name === "XWSkeletonFrame");`,
  ]);
}

/** The addresses of the pictures that its page names. */
export function picturesIn(view: View): string[] {
  const pictures = view.dashboard.components.flatMap((component) => component.pictures?.(view) ?? []);
  return pictures.map((picture) => `${repository}/${picture}`);
}

/** Behind everything: the app takes its colours over. */
export const background = html`<div id="backimgstg" style="position:absolute;inset:0;z-index:-1;background-color:#ffffff"></div>`;

/** The app scales the page to the width of its window: this is how high the window is on that scale. */
export const scaledHeight = ({ width }: Dashboard): Finished => html`
<style>:root { --window-height: calc(1px * var(--width, ${width}) * tan(atan2(100vh, 100vw))) }</style>`;

/** The values that the page was made with, which the app sends back with what was changed in them. */
export function valuesInApp(inputs: Readonly<Record<string, string>>): Finished {
  const kept = Object.entries(inputs).filter(([name]) => /^(paramDim_|paramDate_)/.test(name));
  const values = kept.map(([name, value]) => `${name}=${encodeURIComponent(value)}`).join('_XWPSep_');
  return html`
<input type="hidden" id="inpStageParams" value="${values}"><input type="hidden" id="inpSecurityTag">
<form id="scenFormAppCache" method="get"></form>`;
}

/** The app names the file by its request; on the way a blank became "%20", and the last part may only be a date. */
function deviceCopy(asked: PageRequest): string {
  const { address, parts } = asked;
  const [, request = ''] = /\/(JOVREL_[^/]*?)(?:[?&]d=[^&]*)?$/.exec(address) ?? [];
  return stageFile(request.replaceAll('%20', ' ') || String(parts.stage), visitorOf(asked).key);
}

/** What the phone app asks and tells when it renews its copy of the dashboard. */
import { page } from '../../../page';
import { logFailure } from '../../common/log';
import '../../common/pageContext';
import '../lifeCycle/thisStage';

declare module '../../../page' {
  interface PageState {
    /** Region maps to draw again when the app has new files for the dashboard. */
    aMapsRegToPaint: { MapRegId: string; MapRegHash: string }[];
    /** The first files are those that the page has come with. */
    isAppStageLoaded: boolean;
  }
}
page.aMapsRegToPaint ??= [];
page.isAppStageLoaded ??= false;

/** The files on the device that hold the lists of the dimension filters. */
export function getListDimsAppDash(): string[] {
  const repository = page.repository.replace(/^projects\//, '');
  return Array.from(
    document.querySelectorAll('iframe[id^="DIM"]'),
    ({ id }) => `appcache_${id}_${repository}_${page.nAuxStage}_${page.CurrentUserKey}.html`,
  );
}

/** New files have arrived. */
export function resubmitMaps(): void {
  if (!page.isAppStageLoaded) {
    page.isAppStageLoaded = true;
    return;
  }
  for (const { MapRegId, MapRegHash } of page.aMapsRegToPaint) {
    const start: unknown = Reflect.get(window, `googleMaps_${MapRegId}`);
    try {
      if (typeof start === 'function') start(true, `_${MapRegHash}`, true);
    } catch (error) {
      logFailure('resubmitMaps', error);
    }
  }
}

/** The pages inside the app's page: the web client's main page, and the dashboard inside that. */
import { type MainPage, pageWith, type StagePage } from '../../page';

export function innerFrame(): HTMLIFrameElement | null {
  return document.querySelector<HTMLIFrameElement>('#XWFrame');
}

/** The main page, when it has this operation. */
export function mainPageWith(operation: keyof MainPage & string): MainPage | undefined {
  return pageWith<MainPage>(innerFrame()?.contentWindow, operation);
}

/** The main page's frame for the dashboard. */
export function stageFrame(): HTMLIFrameElement | null {
  return innerFrame()?.contentDocument?.querySelector<HTMLIFrameElement>('#mainFrame') ?? null;
}

/** The dashboard that shows, when its page has this operation. */
export function shownStageWith(operation: keyof StagePage & string): StagePage | undefined {
  return pageWith<StagePage>(stageFrame()?.contentWindow, operation);
}

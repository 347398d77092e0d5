/** Browsers of phones show a page as wide as it asks for. Dashboards ask for their columns: one, or two once it is turned. */
import { COLUMN, TABLET } from '../dashboards/pageColumns';
import { type Finished, html } from '../server/markup';
import type { PageRequest } from '../server/request';

/** Browsers of phones say so, those of tablets don't, but for older ones. */
export function isPhone({ headers }: PageRequest): boolean {
  return /^(?!.*\biPad\b).*\bMobile\b/.test(headers['user-agent'] ?? '');
}

/** For the head of a page that is a dashboard or holds one. */
export function screenWidth(request: PageRequest): Finished {
  return html`<meta name="viewport" content="width=device-width">${isPhone(request) ? columnsWide : undefined}`;
}

/** Some phones still tell the screen's upright size once they are turned. */
const columnsWide = html`<script>
function fitScreen() {
  const { width, height, orientation } = screen;
  const isUpright = orientation.type.startsWith("portrait");
  const across = isUpright ? Math.min(width, height) : Math.max(width, height);
  document.querySelector("[name=viewport]").content = "width=" + (across < 600 ? ${COLUMN} : ${TABLET});
}
fitScreen();
screen.orientation.addEventListener("change", fitScreen);
</script>`;

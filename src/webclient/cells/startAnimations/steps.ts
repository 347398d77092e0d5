/**
 * While a dashboard starts, the server's page may play a few pictures in the place of a chart or a gauge. Its timer calls
 * these for each of them; behind the last picture the chart or the gauge comes back.
 */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { onlyOnServer } from '../../common/requests/onServer';

declare module '../../../page' {
  interface PageState {
    /** The numbers of the first and the last picture. */
    aniStartIni: number;
    aniStartFin: number;
    /** The timer that ends with what it plays. */
    aniStartInterval: number;
  }
}
page.aniStartIni ??= 1;
page.aniStartFin ??= 9;
page.aniStartInterval ??= -1;

/** @param bounce so many steps more before the chart comes back */
export function aniStartChart(ChartTableID: string, bounce = 0): void {
  const id = `CHART_${ChartTableID}`;
  const chart = GetElementWithId(id);
  if (!chart) {
    clearInterval(page.aniStartInterval);
    return;
  }
  const image = pictureOf(id);
  if (!image) return;
  const box = GetElementWithId(`CHART${ChartTableID}`);
  if (box && box.style.visibility !== 'hidden' && image.parentElement === box && box.style.display === 'none') {
    box.style.display = 'inline';
  }
  const folder = page.sRepository ?? '';
  const isEmpty = chart.getAttribute('empty') === '1';
  if (!isEmpty && box?.style.visibility === 'hidden') box.style.visibility = 'visible';
  const parts = [chart, GetElementWithId(`CHART_Menu_${ChartTableID}`)];
  playStep(
    image,
    parts,
    Number(page.aniStartFin) + Number(bounce),
    isEmpty ? undefined : `${folder && `${folder}/`}${fileOf(chart)}`,
  );
}

export function aniStartGauge(GaugeID: string): void {
  const gauge = GetElementWithId(GaugeID);
  const image = pictureOf(GaugeID);
  if (gauge && image) playStep(image, [gauge], page.aniStartFin, fileOf(gauge));
  else clearInterval(page.aniStartInterval);
}

function pictureOf(id: string): HTMLImageElement | undefined {
  const image = GetElementWithId(`${id}animation`);
  return image instanceof HTMLImageElement ? image : undefined;
}

function fileOf(element: HTMLElement): string {
  return `temp/${element.getAttribute('filename')}`;
}

/** Without a file there is nothing to play: it ends at once. */
function playStep(
  image: HTMLImageElement,
  replaced: readonly (HTMLElement | null)[],
  last: number,
  file: string | undefined,
): void {
  const step = file === undefined ? last : Number(image.getAttribute('aniStartIter') ?? 1);
  if (file !== undefined) {
    image.src = onlyOnServer(`${file}_${step}.png`);
    if (step === Number(page.aniStartIni)) showInstead(image, replaced, true);
  }
  if (step < last) {
    image.setAttribute('aniStartIter', String(step + 1));
    return;
  }
  showInstead(image, replaced, false);
  page.aniStartInterval = Number(image.getAttribute('interval'));
  clearInterval(page.aniStartInterval);
  image.removeAttribute('aniStartIter');
}

function showInstead(image: HTMLImageElement, replaced: readonly (HTMLElement | null)[], isPlaying: boolean): void {
  for (const element of replaced) if (element) element.style.visibility = isPlaying ? 'hidden' : 'inherit';
  image.style.visibility = isPlaying ? 'inherit' : 'hidden';
  if (isPlaying && image.style.display === 'none') image.style.display = 'inline';
}

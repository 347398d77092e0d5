/** An analysis that works without the server: the app's page around it has loaded the data from the device. */
import { sales } from '../../business/cube';
import { MONTHLY, periodAt, startOf, today } from '../../business/periods';
import { type Finished, html } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { dataPage } from '../data';

/** How the form of an analysis tells that the device has its data. */
export const ON_DEVICE = 'device';

export function analysisOnDevicePage(): Finished {
  return html`<!DOCTYPE html>
<html><head><meta charset="utf-8"><title>${sales.name}</title>
<style>body { margin: 0; } iframe[name=analysis] { display: block; width: 100%; height: 100dvh; border: 0; }</style>
<script>function onLoadedGJDGroupCell() { frames.analysis.location = "easmain.php?onDevice=1"; }</script></head>
<body><iframe name="analysis" title="${sales.name}"></iframe>
<iframe name="frameAppCacheLoadTable" src="devicedata.html" hidden></iframe></body></html>`;
}

/** All that the cube knows of the latest month. */
export function deviceDataPage(request: PageRequest): Finished {
  const date = startOf(periodAt(MONTHLY, today));
  const form = new URLSearchParams({
    pDims: sales.dimensions.map(({ key }) => key).join(),
    pInds: sales.indicators.map(({ key }) => key).join(),
    pPeriod: [MONTHLY, date, date].join(),
  });
  return dataPage({ ...request, form });
}

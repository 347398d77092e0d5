/*
 * Builds one fixed page that takes nothing from the request: styles, a heading, an empty element
 * for the charts, and the scripts.
 */
import { type Finished, html } from '../server/markup';

/** Every kind of chart, with the numbers of the business. Its script draws them. */
export function chartsPage(): Finished {
  // The scripts stand at the end of the body, so "gallery" exists when they run, and BE.js runs
  // before chartGallery.js. The classes for charts, wide sections and sparklines occur nowhere in
  // this markup: they are for elements that are added later, and have to match the names given
  // there. Columns are at least 400px wide, but never wider than the page, which keeps narrow
  // screens from scrolling sideways.
  return html`<!DOCTYPE html>
<html lang="en"><head><meta charset="utf-8"><title>Charts</title>
<meta name="viewport" content="width=device-width, initial-scale=1">
<link rel="stylesheet" href="css/client.css">
<style>
  body { max-width: 1320px; margin: 0 auto; padding: var(--gap-huge) var(--gap-large) 64px; background: var(--surface); }
  header { margin-bottom: var(--gap-huge); color: var(--text-soft); }
  h1 { margin: 0; color: var(--text); font-size: 30px; }
  h2 { margin: 40px 0 var(--gap-large); font-size: 20px; }
  h3 { margin: 0; font-size: 16px; }
  p { margin: 0; color: var(--text-soft); font-size: 13px; }
  .charts { display: grid; grid-template-columns: repeat(auto-fill, minmax(min(100%, 400px), 1fr)); gap: var(--gap-large); }
  .charts > section { position: relative; min-width: 0; padding: var(--gap-large); border: 1px solid var(--line-soft); border-radius: var(--radius-large); background: var(--ground); }
  .charts > section:has(> [id$='_master']) { padding-bottom: calc(var(--gap-large) + 60px); }
  .wide { grid-column: 1 / -1; }
  .chart { height: 280px; margin-top: var(--gap); }
  .chart table { width: 100%; border-spacing: 0; }
  .chart td { border-bottom: 1px solid var(--line-soft); }
  .chart td:nth-child(2) { text-align: right; }
  .sparkline { width: 116px; height: 38px; margin-left: auto; }
</style></head>
<body>
<header><h1>Charts</h1>How the business is doing, drawn in every way there is.</header>
<main id="gallery"></main>
<script src="js/BE.js"></script>
<script src="js/chartGallery.js"></script>
</body></html>`;
}

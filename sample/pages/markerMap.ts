/** The frame of a marker map on a dashboard. */
import { languageOf } from '../server/language';
import { type Finished, html } from '../server/markup';
import type { PageRequest } from '../server/request';

/** This server knows no map service: markers show over the outlines of the world, which take its place. */
export function markerMapPage(request: PageRequest): Finished {
  return page(request, 'markerMap');
}

/** The same for maps that ask for the map kit. */
export function markerMapOnMapKitPage(request: PageRequest): Finished {
  return page(request, 'markerMapKit');
}

function page(request: PageRequest, bundle: string): Finished {
  const { code, locale } = languageOf(request);
  return html`<!DOCTYPE html>
<html lang="${locale}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>Map</title>
<link rel="stylesheet" href="css/client.css"><link rel="stylesheet" href="css/outlineMap.css">
<script src="js/${code}.js"></script>
<script src="js/outlines.js"></script>
<script src="js/${bundle}.js"></script>
</head><body style="height:100vh;margin:0" onload="initialize()">
<div id="map_canvas" style="width:100%;height:100%"></div>
</body></html>`;
}

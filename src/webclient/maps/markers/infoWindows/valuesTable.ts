/** What a marker's window shows: its member, the values, and buttons to come nearer. */
import { page } from '../../../../page';
import { zoomOnPoint } from '../placing/fittedView';
import type { Marker } from '../settings/marker';
import { DrillDown } from './filterByMarker';
import '../settings/sharedValues/markers';

/** What a value's style may say: it comes with the data, and is to reach no further than its text. */
const STYLES = [
  'color',
  'background-color',
  'font-family',
  'font-size',
  'font-style',
  'font-weight',
  'text-decoration',
];

export function valuesTable(marker: Marker): HTMLTableElement {
  const table = document.createElement('table');
  table.className = 'markerValues';
  const header = document.createElement('th');
  header.textContent = marker.desc;
  table.createTHead().insertRow().append(header);
  const rows = table.createTBody();
  for (const value of marker.datas) {
    const name = `${page.aMarkersDataDesc[marker.indKey] ?? ''}:\u00a0`;
    rows.insertRow().insertCell().append(name, valueButton(marker, value));
  }
  return table;
}

export function valueButton({ index, style }: Marker, value: string): HTMLElement {
  const button = document.createElement('button');
  Object.assign(button, { type: 'button', textContent: value });
  const asked = document.createElement('span').style;
  asked.cssText = style;
  for (const name of STYLES) button.style.setProperty(name, asked.getPropertyValue(name));
  button.addEventListener('click', () => DrillDown(index));
  return button;
}

/** @param showAll what "Map Center" does */
export function zoomButtons(markerIndex: number, showAll: () => void): HTMLElement {
  const zoom = (step: number) => () => zoomOnPoint(step, markerIndex);
  const buttons: [title: string, picture: string, click: () => void][] = [
    ['Zoom In', 'map_zoomin.png', zoom(1)],
    ['Zoom Out', 'map_zoomout.png', zoom(-1)],
    ['Map Center', 'map_center.png', showAll],
    ['Quick Zoom In', 'map_quickzoomin.png', zoom(3)],
    ['Quick Zoom Out', 'map_quickzoomout.png', zoom(-3)],
  ];
  const row = document.createElement('div');
  row.className = 'markerZoom';
  for (const [title, picture, click] of buttons) {
    const button = document.createElement('input');
    Object.assign(button, { type: 'image', src: `images/${picture}`, title, alt: title });
    button.addEventListener('click', (event) => {
      event.stopPropagation(); // a click on what is around it may lead to another dashboard
      click();
    });
    row.append(button);
  }
  return row;
}

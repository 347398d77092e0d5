/*
 * Builds one page that needs no request: samples of the elements first, then the groups of
 * pictures. The samples are plain markup with fixed texts, styled by the client's own stylesheet,
 * so a change there shows here. They are put together once, when the module loads, and therefore
 * the small helpers and the sample numbers must stand above the list that uses them. The pictures
 * are gone through whenever the page is asked for, and those with several names are shown once.
 */
import { pictureGroups } from '../../src/look/pictures';
import type { Picture, Pictures } from '../../src/look/pictures/picture';
import { type Finished, html } from '../server/markup';

/** Shows what the client's pages are made of: the basic elements and every picture with its names. */
export function galleryPage(): Finished {
  // The class `still` overrides the position that the stylesheet may give to menus, trees or
  // tooltips, so that they lie in their section instead of floating over the page. `min(100%,
  // 300px)` keeps a column from growing wider than a narrow screen, and `min-width: 0` lets a
  // section shrink below the width of its content.
  return html`<!DOCTYPE html>
<html lang="en"><head><meta charset="utf-8"><title>The look</title>
<meta name="viewport" content="width=device-width, initial-scale=1">
<link rel="stylesheet" href="css/client.css">
<style>
  body { max-width: 1240px; margin: 0 auto; padding: var(--gap-huge) var(--gap-large) 64px; }
  header { margin-bottom: var(--gap-huge); }
  h1 { margin: 0; font-size: 30px; }
  h2 { margin: 48px 0 var(--gap-large); font-size: 20px; }
  h3 { color: var(--text-soft); font-size: 14px; }
  .elements { display: grid; grid-template-columns: repeat(auto-fit, minmax(min(100%, 300px), 1fr)); gap: var(--gap-large); }
  .elements > section { min-width: 0; padding: var(--gap-large); border: 1px solid var(--line-soft); border-radius: var(--radius-large); }
  .row { display: flex; flex-wrap: wrap; gap: var(--gap); align-items: center; margin-bottom: var(--gap); }
  .still { position: static !important; width: max-content; }
  .swatch { width: 40px; height: 40px; border: 1px solid var(--line-soft); border-radius: var(--radius); }
  .numbers { width: 100%; border-spacing: 0; }
  .numbers :is(th, td) { padding: 5px var(--gap); border-bottom: 1px solid var(--line-soft); text-align: right; }
  .numbers :is(th, td):first-child { padding-left: 0; text-align: left; }
  .pictures { display: grid; grid-template-columns: repeat(auto-fill, minmax(116px, 1fr)); gap: var(--gap); }
  figure { display: flex; flex-direction: column; align-items: center; min-width: 0; margin: 0; padding: 12px var(--gap-small) var(--gap); border-radius: var(--radius); }
  figure:hover { background: var(--hover); }
  figure div { display: grid; min-height: 32px; place-items: center; }
  figure img { max-width: 100%; }
  figcaption span { display: block; }
  figcaption { margin-top: var(--gap-small); color: var(--text-faint); font-size: 11px; line-height: 1.25; text-align: center; overflow-wrap: anywhere; }
</style></head>
<body>
<header><h1>The look</h1>What the pages of the client are made of.</header>
<div class="elements">${elements.map(([title, markup]) => html`<section><h3>${title}</h3>${markup}</section>`)}</div>
${Object.entries(pictureGroups).map(([title, pictures]) => groupOfPictures(title, pictures))}
</body></html>`;
}

/**
 * Turns the list round, from names with a picture to pictures with their names. The map compares
 * the objects themselves, so names are joined only where they share the very same picture; two
 * separate ones that look alike stay apart. Figures keep the order in which their first names
 * appear.
 */
function groupOfPictures(title: string, pictures: Pictures): Finished {
  const names = new Map<Picture, string[]>();
  for (const [name, picture] of Object.entries(pictures)) names.set(picture, [...(names.get(picture) ?? []), name]);
  // Wide pictures take more columns: a width of 130 gives 1, 131 gives 2, and 300 gives 3. Only
  // the first name is loaded, as the others stand for the same picture. The aspect ratio lets the
  // browser keep the right space before a lazy picture arrives. Every list has at least one name,
  // so the default for `first` never shows.
  const figures = [...names].map(
    ([{ width, height }, [first = '', ...others]]) =>
      html`<figure style="grid-column:span ${Math.ceil(width / 130)}"><div><img src="images/${first}" alt="" loading="lazy" style="aspect-ratio:${width}/${height}"></div>
      <figcaption>${[first, ...others].map((name) => html`<span>${name}</span>`)}</figcaption></figure>`,
  );
  return html`<h2>${title}</h2><div class="pictures">${figures}</div>`;
}

/**
 * Takes the name with its ending, since the samples mix gif and png. The empty alternative text
 * marks the picture as decoration.
 */
const picture = (name: string) => html`<img src="images/${name}" alt="">`;

/**
 * Always gives three cells, which is why the separator in the menu spans three columns. The last
 * one has a picture only if the text starts with 'Sort'. `state` is the class of the row, and
 * `style` is added to the text's cell alone, as for the grey 'Print'.
 */
const menuRow = (icon: string, text: string, state = '', style = '') =>
  html`<tr class="${state}"><td class="cellStyle">${picture(icon)}</td><td class="cellStyle" style="white-space:nowrap;${style}">${text}</td>
  <td class="cellStyle">${text.startsWith('Sort') ? picture('newOption.gif') : ''}</td></tr>`;

/**
 * Each level moves the row 16 pixels to the right, so depth 1 starts at 16px. The pictures stand
 * in the order given: the arrow or cross first, then the one for the kind of item.
 */
const treeRow = (depth: number, images: string[], text: string) =>
  html`<tr><td class="treeItem" style="white-space:nowrap;padding-left:${depth * 16}px">${images.map(
    (name) => html`<img src="images/${name}" alt="" style="vertical-align:middle">`,
  )}&nbsp;${text}</td></tr>`;

/**
 * Region, amount, change, arrow and status, in the order of the table's columns. The numbers are
 * finished texts and nothing is calculated, so an arrow has to be chosen by hand to suit its
 * change.
 */
const sales = [
  ['North', '1,284,310', '8.2 %', 'greenup.png', 'KPIStatus1.gif'],
  ['Centre', '911,047', '0.0 %', 'equal.png', 'KPIStatus0.gif'],
  ['South', '78,596', '-12.4 %', 'reddown.png', 'KPIStatus_1.gif'],
];

/**
 * The sections appear in this order. Markup may also be an array, as for the filters, whose pieces
 * are placed one after another. In the calendar the weeks 0, 7 and 14 are added to the days 3 to
 * 9, which gives 3 to 23; 3 March 2024 was a Sunday, so the dates fit the names of the days above.
 * The day marked as today is the 13th, from 6 + 7. Over a component the pictures stand 35 pixels
 * apart, at 5, 40 and 75.
 */
const elements: [title: string, markup: Finished | Finished[]][] = [
  [
    'Type',
    html`<div style="font-size:var(--text-size-large);font-weight:700">Sales by region</div>
    <div>The numbers of this month, compared with the last.</div>
    <div style="color:var(--text-soft)">What explains them</div>
    <div style="color:var(--text-faint);font-size:var(--text-size-small)">Updated at 9:30</div>`,
  ],
  [
    'Colours',
    html`<div class="row">${[
      'text',
      'text-soft',
      'text-faint',
      'line',
      'surface',
      'accent',
      'accent-soft',
      'good',
      'warning',
      'bad',
    ].map((name) => html`<div class="swatch" title="--${name}" style="background:var(--${name})"></div>`)}</div>`,
  ],
  [
    'Buttons',
    html`<div class="row"><button type="submit">Apply</button><button type="button">Cancel</button><button type="button" disabled>Save</button></div>
    <div class="row"><button type="button" aria-busy="true">Saving</button><a href="#top">All regions</a></div>`,
  ],
  [
    'Fields',
    html`<div class="row"><input type="text" aria-label="Name" value="Sales 2024"><select aria-label="Period"><option>Monthly</option></select></div>
    <div class="row"><input type="text" aria-label="E-mail" aria-invalid="true" value="ana@"><input type="text" aria-label="Key" disabled value="12"></div>
    <div class="row"><label><input type="checkbox" checked> Subtotals</label><label><input type="radio" checked> Table</label><label><input type="radio"> Chart</label></div>`,
  ],
  [
    'Menu',
    html`<div id="menuDiv_0" class="shadow still"><table class="menuBody" cellspacing="0">
    ${menuRow('dimension_wd.png', 'Region')}${menuRow('metric_wd.png', 'Amount', 'menuSelected')}${menuRow('tick.gif', 'Show Zeros')}
    <tr><td class="separator" colspan="3"><hr class="hrSep"></td></tr>
    ${menuRow('blankimage.gif', 'Sort')}${menuRow('blankimage.gif', 'Print', '', 'color:#c0c0c0')}</table></div>`,
  ],
  [
    'Tree',
    html`<div class="treeBody still" style="border:0"><table cellspacing="0">
    ${treeRow(0, ['img_arrowopen.gif', 'dimensiones.GIF'], 'Dimensions')}${treeRow(1, ['img_cross.gif', 'dimension_wd.png'], 'Region')}
    ${treeRow(1, ['img_cross.gif', 'dimension_wd.png'], 'Product')}${treeRow(0, ['img_arrowclose.gif', 'indicadores.gif'], 'Indicators')}
    ${treeRow(0, ['img_arrowclose.gif', 'periodos.gif'], 'Periods')}</table></div>`,
  ],
  [
    'Numbers',
    html`<table class="numbers stTable_"><tr><th>Region</th><th style="padding-right:14px;background-image:url(images/down.gif);background-repeat:no-repeat;background-position:right top">Amount</th><th colspan="2">Change</th><th>Status</th></tr>
    ${sales.map(
      ([region, amount, change, arrow = '', status = '']) =>
        html`<tr><td>${region}</td><td>${amount}</td><td>${change}</td><td>${picture(arrow)}</td><td>${picture(status)}</td></tr>`,
    )}</table>`,
  ],
  [
    'Filters',
    ['', '_3', '_5', '_8', '_14'].map((look) => {
      // The two ends of a filter are png for the plain look, '_3' and '_5', and gif for '_8' and
      // '_14'. The middle is a gif for all five.
      const end = look === '_3' || look === '_5' || look === '' ? 'png' : 'gif';
      // The three pieces have to meet without a gap: the middle starts at 7 and is 172 wide, so
      // the right end stands at 179. Whoever changes the width must move that end as well.
      return html`<div style="position:relative;height:28px;width:200px">
        <img class="imgArrow" src="images/dimfilterleft${look}.${end}" alt="" style="left:0">
        <span class="cmbOperand" style="left:7px;width:172px;background:url(images/dimfiltermiddle${look}.gif)">All - Region</span>
        <img class="imgArrow" src="images/dimfilterright${look}.${end}" alt="" style="left:179px"></div>`;
    }),
  ],
  [
    'Calendar',
    html`<div class="calendar still"><table class="calendar_table"><tr><td class="calendar_header" colspan="2">${picture('prevYear.gif')} ${picture('prev.gif')}</td>
    <td class="calendar_header" colspan="3">March 2024</td><td class="calendar_header" colspan="2">${picture('next.gif')} ${picture('nextYear.gif')}</td></tr>
    <tr>${['S', 'M', 'T', 'W', 'T', 'F', 'S'].map((day) => html`<td class="calendar_dayname">${day}</td>`)}</tr>
    ${[0, 7, 14].map(
      (week) =>
        html`<tr>${[3, 4, 5, 6, 7, 8, 9].map((day) => html`<td class="${day + week === 13 ? 'calendar_today' : 'calendar_day'}">${day + week}</td>`)}</tr>`,
    )}</table></div>`,
  ],
  [
    'Toolbar',
    html`<div class="row" style="gap:0">${[
      ['toolbar_guardar.png', 'Save'],
      ['toolbar_calculada_dimension.png', 'Add'],
      ['toolbar_tabla_grafica.png', 'Chart'],
      ['toolbar_filtro.png', 'Filter'],
    ].map(
      ([name = '', text]) => html`<button type="button" class="xw_toolbar_btn">${picture(name)}${text}</button>`,
    )}<button type="button" class="xw_toolbar_btn" disabled>${picture('toolbar_series_0.png')}Series</button></div>`,
  ],
  [
    'Over a component',
    html`<div class="hoverToolbar" style="position:relative;height:30px">${[
      'toolbar_new_eas.png',
      'toolbar_char_effects_disable.png',
      'toolbar_char_gallery_disable.png',
    ].map(
      (name, place) =>
        html`<img src="images/${name}" alt="" style="position:absolute;top:5px;left:${5 + 35 * place}px">`,
    )}</div>`,
  ],
  ['Beside the pointer', html`<div class="MyChartTooltip still"><b>North</b><br>Amount&nbsp; 1,284,310</div>`],
  ['Loading', html`<div class="row">${picture('progressbar.gif')} Loading...</div>`],
];

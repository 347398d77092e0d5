import { groupSales } from '../../business/groupSales';
import { hotPoints, PICTURE, whole } from '../../pages/chartPictures';
import { translated } from '../../server/language';
import { call, Finished, html, lines, script } from '../../server/markup';
import { blue } from '../chartLook';
import { type Box, type Component, type Place, styleOf } from '../dashboard';
import { stored } from '../storedColour';
import type { View } from '../view';

interface Description extends Place {
  number: 1 | 2;
  title: string;
  /** Where its table stands. Without a place it comes up beside the pointer. */
  table?: Place & Partial<Box>;
}

/** A chart that the server draws as a picture, and its table. A click on a row shows that in the picture. */
export function pictureChart({ number, title, table, ...place }: Description): Component {
  const id = `TD${number}`;
  const look = `${id}Look`;
  const lookIn = ({ form, language }: View) => form.get(look) || settingsOf(translated(title, language));
  const pictureIn = (view: View) => `temp/${nameOf(id, view, lookIn(view))}.png`;
  const picture = (view: View, settings = lookIn(view)) => {
    const name = nameOf(id, view, settings);
    return lines([
      call('UpdateValue', look, settings),
      call('UpdateHtml', `CHART_${id}_MDWzd`, html`${settings}`.text),
      call('UpdateHtml', `CHART_${id}_title`, html`${titleIn(settings)}`.text),
      call('UpdateAttribute', `CHART_${id}`, 'filename', name),
      call('UpdateAttribute', `CHART_${id}`, 'src', `temp/${name}.png`),
      call('UpdateHtml', `CHART_${id}_metadata`, hotPoints(name, view.language).text),
    ]);
  };
  return {
    id,
    declare: (view) => script`aMetaTD[${id}] = [];\n${player(id, view.period.to)}`,
    markup: (view) => html`
<div id="CHART${id}" class="pictureChart" style="${styleOf(place)}"><div id="CHART_${id}_title" style="font-size:16px;text-align:center;margin-bottom:8px">${titleIn(lookIn(view))}</div>
<span id="CHART_${id}_MDWzd" hidden>${lookIn(view)}</span>
<img id="CHART_${id}" filename="${nameOf(id, view, lookIn(view))}" src="${pictureIn(view)}" usemap="#hot${id}" width="${PICTURE.width}" height="${PICTURE.height}" alt="">
<img id="CHART_Menu_${id}" src="../../images/wizard.gif" alt="${view.language.texts[758]}" style="position:absolute;right:0;top:0;cursor:pointer" onclick="ShowChartMenu(event,0,1,3)">
<img id="CHART_${id}animation" src="${pictureIn(view)}" alt="" style="position:absolute;left:0;bottom:0;background:#fff;visibility:hidden">
${(['Play', 'Stop'] as const).map((name, at) => html`<img id="CHART_${id}animation${name}" src="../../images/${name === 'Play' ? 'pausa' : 'detener'}.gif" alt="${view.language.texts[name === 'Play' ? 439 : 443]}" style="position:absolute;right:${24 - 24 * at}px;top:0;cursor:pointer;visibility:hidden" onclick="animationControls(event)">`)}
<map name="hot${id}" id="CHART_${id}_metadata">${hotPoints(nameOf(id, view, lookIn(view)), view.language)}</map></div>
<div id="D${id}" style="${table ? styleOf(table) : 'position:absolute;top:-2000px;visibility:hidden;background:#fff;box-shadow:0 4px 12px #0003'}">${paintedTable(id, view, !table)}</div>`,
    pictures: (view) => [pictureIn(view)],
    inputs: (view) => ({ [`${id}Option`]: '', [`${id}Value`]: '', [look]: lookIn(view) }),
    refill: (view) => lines([picture(view), call('UpdateHtml', `D${id}`, paintedTable(id, view, !table).text)]),
    answer(view, word, value) {
      if (word === 'MovePeriod') return call('EASParamsAnimationMain');
      if (word === 'CHARTWizardScs') return picture(view, value);
      if (word !== 'CHARTGalleryScs') return undefined;
      return picture(view, lookIn(view).replace(KIND, value.includes('line') ? 'line' : 'barSide'));
    },
  };
}

/** As the chart wizard takes them; the server keeps no others of such a chart. */
function settingsOf(title: string): string {
  const general = [...Array(21).fill('0'), 'barSide', ...Array(8).fill('0')].join('_');
  const series = `Amount_Name_S0_${stored(blue)}_-1_0_bar@none_calibri_F_1_0_0_0`;
  return `calibri_F_${title}_TitSup__TitDer__TitInf__TitIzq_${general}|GENERAL|${series}|SERIES||EJES|`;
}

const KIND = /(?<=_)(?:barSide|line)(?=_)/;

function titleIn(settings: string): string {
  return /_F_(.*?)_TitSup_/.exec(settings)?.[1] ?? '';
}

function nameOf(id: string, { period }: View, settings: string): string {
  const colour = /_Name_S0_(\d+)/.exec(settings)?.[1] ?? '0';
  return `${id}_${period.to}_C${colour}${KIND.exec(settings)?.[0] === 'line' ? '_L1' : ''}`;
}

/** Subtotals stand behind what they sum up, the total last. */
function paintedTable(id: string, { period, language }: View, hasProducts: boolean): Finished {
  const groups = groupSales(period.to);
  const total = groups.reduce((sum, { amount }) => sum + amount, 0);
  const rows = [
    ...groups.flatMap(({ name, amount, products }) => [
      ...(hasProducts ? products.map((one) => ({ ...one, level: 2 })) : []),
      { name, amount, level: 1 },
    ]),
    { name: 'Total', amount: total, level: 0 },
  ];
  return html`<table id="Table${id}" class="painted"><tbody id="BT${id}">${rows.map(
    ({ name, amount, level }, at) => html`<tr trNoF="${at + 1}" trLevel="${level}" onclick="fSyncCompJS(this)"\
${new Finished(level < (hasProducts ? 2 : 1) ? ' style="font-weight:bold"' : '')}><td>${name}</td><td>${whole(amount, language)}</td></tr>`,
  )}</tbody></table>`;
}

/** Shows the months one after the other. */
function player(id: string, month: number): Finished {
  const name = new Finished(`CHART_${id}_animate`);
  return script`var ${name}STATUS = "", ${name}Timer, ${name}Steps;
function ${name}(command, steps, interval, animation, direction) {
  clearInterval(${name}Timer);
  ${name}STATUS = command === "stop" ? "pause" : "";
  if (command === "stop") return;
  if (steps) ${name}Steps = { steps, interval, direction, at: 0 };
  const show = () => {
    const shown = ${name}Steps;
    const month = ${month} + shown.direction * (shown.at++ % (shown.steps + 1));
    const name = document.getElementById(${`CHART_${id}`}).getAttribute("filename").replace(/_-?[0-9]+/, "_" + month);
    document.getElementById(${`CHART_${id}animation`}).src = onServer("temp/" + name + ".png"); // the phone app keeps one month
  };
  if (${name}Steps) ${name}Timer = setInterval(show, ${name}Steps.interval);
}`;
}

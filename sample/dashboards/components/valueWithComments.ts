import { type Indicator, sales } from '../../business/cube';
import { ask } from '../../business/query';
import { numberText, translated } from '../../server/language';
import { call, Finished, html, lines, script } from '../../server/markup';
import { type Box, type Component, styleOf } from '../dashboard';
import type { View } from '../view';

interface Description extends Box {
  number: number;
  indicator: Indicator;
}

/** By their keys, which tell the period, the author, the date and the number of each. */
type Comments = Record<string, string>;

/** What people have written about each value, in any month, for all to read. */
const written = new Map<string, Comments>();

/** A value that the server paints. People comment on it. */
export function valueWithComments({ number, indicator, ...place }: Description): Component {
  const id = `CELLP${number}`;
  const nameIn = ({ dashboard }: View) => `${id}_${dashboard.key}`;
  const allComments = (view: View): Comments => written.get(nameIn(view)) ?? firstComment(view, id);
  const commentsIn = (view: View): Comments => {
    const ofMonth = `X${id}_XWF_${view.date}_`;
    return Object.fromEntries(Object.entries(allComments(view)).filter(([key]) => key.startsWith(ofMonth)));
  };
  const nextNumber = (comments: Comments) => script`aCPComms[${`X${id}`}] = ${nextNumberIn(comments)};`;

  const painted = (view: View, comments: Comments) => {
    const [total] = ask({ dimensions: [], filter: view.filter, periods: [view.period] });
    const dimensions = sales.dimensions.map(({ key }) => key);
    const menu = call('EASMenu', new Finished('event'), sales.key, [dimensions], clickedText(view, indicator));
    return html`<div>${translated(indicator.name, view.language)}</div>
<div id="${id}" style="position:relative;display:inline-block;box-sizing:border-box;padding-right:20px"><table onclick="${menu.text}" style="cursor:pointer">\
<tr><td IDx="X${id}_XWF_${view.date}" comment="${commentText(view, comments)}"><span id="${id}_VId"
 comment="${commentText(view, comments)}" onmouseover="showCommentAutomatic('${id}_VId', -1, -1, '', event)" onmouseout="hideComment()">\
${numberText(total?.totals[indicator.measure] ?? 0, view.language)}</span></td></tr></table></div>
<div id="TbCommX${id}">${Object.entries(comments).map(([key, text]) => html`<p class="comment"><b>${authorOf(key)}</b>${text}</p>`)}</div>`;
  };

  return {
    id,
    declare: (view) => lines([script`aMenuConf[1025] = true;`, nextNumber(allComments(view))]),
    markup: (view) => html`
<div id="D${id}" class="value" style="${styleOf(place)};overflow:auto">${painted(view, commentsIn(view))}</div>`,
    afterMarkup: () => call('cellComments', id),
    answer(view, word, value) {
      const [key = '', text = ''] = value.split(/_XWSep_(.*)/s);
      const known = allComments(view);
      const { [key]: taken, ...others } = known;
      const isNew = word === 'AddComm' && taken !== undefined; // another page has given this number, too
      const place = isNew ? key.replace(/\d+$/, String(nextNumberIn(known))) : key;
      const comments = word === 'DelComm' ? others : { ...known, [place]: text };
      written.set(nameIn(view), comments);
      return lines([
        nextNumber(comments),
        call('UpdateHtml', `D${id}`, painted(view, commentsIn(view)).text),
        call('cellComments', id),
      ]);
    },
  };
}

/** Somebody has already written about the last month. */
function firstComment({ language }: View, id: string): Comments {
  const text = translated(
    'Madrid and Catalonia missed their targets: two large customers order a month later.',
    language,
  );
  return { [`X${id}_XWF_2024-03-01_XWCOMM_ana_XWCOMM_2024-03-14_XWCOMM_1`]: text };
}

/** Higher than all others, as some may have been deleted. */
function nextNumberIn(comments: Comments): number {
  return Math.max(0, ...Object.keys(comments).map((key) => Number(key.split('_XWCOMM_').at(-1)))) + 1;
}

/** What the menu tells the server of the value: no operand, no divisor, no alarms, no drill order, no other date. */
function clickedText({ period, date, levels, filter }: View, { key }: Indicator): string {
  const head = [`${key};0`, levels, period.key, date, date, -1, 1, '0_1', '', -1].join('|');
  return [head, filter, '', ''].join('_XWSDSS_');
}

/** With the day, as the client writes it beside the value. */
function authorOf(key: string): string {
  const [, author, date = ''] = key.split('_XWCOMM_');
  return [author, date.split('-').reverse().join('/')].filter(Boolean).join(', ');
}

function commentText({ language }: View, comments: Comments): string {
  const month = translated('Month', language);
  return Object.entries(comments)
    .map(([key, text]) => {
      const [place = '', author, date, number] = key.split('_XWCOMM_');
      return `<b>${number}_XWC_${author}: ${date}</b><br><i>${month} ${place.split('_XWF_')[1]}</i><br>${text.replace(/\r?\n/g, '<br>')}`;
    })
    .join('');
}

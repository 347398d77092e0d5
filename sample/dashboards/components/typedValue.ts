import { sales, target } from '../../business/cube';
import { ask } from '../../business/query';
import { setTarget } from '../../business/targets';
import { numberText, translated } from '../../server/language';
import { call, Finished, html, lines } from '../../server/markup';
import { type Component, type Place, styleOf } from '../dashboard';
import type { View } from '../view';
import { fieldOver } from './fieldOver';

const SEPARATOR = '_XWSepUlvrComm_';

interface Description extends Place {
  number: number;
  width: number;
}

/** What is expected of everything that is chosen. People set it, and each part gets its share. */
export function typedTarget({ number, ...place }: Description): Component {
  const id = `CELL${number}`;
  const shown = ({ filter, period, language }: View) => {
    const [total] = ask({ dimensions: [], filter, periods: [period] });
    return numberText(total?.totals.target ?? 0, language);
  };
  const fieldIn = ({ dashboard }: View) => `${id}_${dashboard.key}`;
  const onKey = (view: View) => {
    const about = [target.key, sales.key, view.date, view.period.key, new Finished('this.value'), '#,##0'];
    return call('ExecWhatIfUpdateCube', new Finished('event'), `${id}_VId`, fieldIn(view), ...about);
  };
  return {
    id,
    markup: (view) => html`
<div class="value" style="${styleOf(place)}"><div>${translated(target.name, view.language)}</div>${fieldOver({ id, field: fieldIn(view), shown: shown(view), onKey: onKey(view) })}</div>`,
    refill: (view) =>
      lines([
        call('UpdateHtml', `${id}_VId`, shown(view)),
        call('UpdateValue', fieldIn(view), shown(view)),
        call('UpdateAttribute', fieldIn(view), 'onkeydown', onKey(view).text),
      ]),
    answer(view, _word, details) {
      const value = Number(details.split(SEPARATOR)[5]?.replace(/[.,](?=\d{3}(?!\d))/g, '') || Number.NaN);
      if (Number.isNaN(value)) return call('alert', view.language.texts[447]);
      setTarget(view.filter, view.period, value);
      return lines([call(`${fieldIn(view)}.blur`), call('postPartialUpdate', 'values')]);
    },
  };
}

/** What people agreed on. The form of the dashboard keeps it. */
export function typedNote({ number, ...place }: Description): Component {
  const id = `CELL${number}`;
  const textIn = ({ dashboard, form, language }: View) =>
    form.get(`${id}_${dashboard.key}`) ?? translated('Until June', language);
  const fieldIn = ({ dashboard }: View) => `${id}_${dashboard.key}`;
  const onKey = (view: View) => {
    const about = [target.key, sales.key, view.date, view.period.key, view.filter];
    return call('ExecWhatIfUlvrComment', new Finished('event'), `${id}_VId`, fieldIn(view), ...about);
  };
  return {
    id,
    markup: (view) => html`
<div class="value" style="${styleOf(place)};max-height:92px;overflow:auto"><div>${translated('Agreed', view.language)}</div>${fieldOver({ id, field: fieldIn(view), shown: textIn(view) || '–', onKey: onKey(view) })}</div>`,
    refill: (view) => call('UpdateAttribute', fieldIn(view), 'onkeydown', onKey(view).text),
    answer(view) {
      return lines([call('UpdateHtml', `${id}_VId`, html`${textIn(view) || '–'}`.text), call(`${fieldIn(view)}.blur`)]);
    },
  };
}

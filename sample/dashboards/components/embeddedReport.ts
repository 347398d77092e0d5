import { call, html } from '../../server/markup';
import { type Box, type Component, styleOf } from '../dashboard';

interface Description extends Box {
  number: number;
  /** As the explorer knows it. */
  report: number;
}

/** A saved report in a frame. It is opened with the filters of the dashboard, and again when they change. */
export function embeddedReport({ number, report, ...place }: Description): Component {
  const id = `ENL${number}`;
  return {
    id,
    showsData: true,
    markup: ({ language }) => html`
<iframe id="${id}" name="${id}" title="${language.texts[1086]}" style="${styleOf(place)};border:0"></iframe>`,
    afterMarkup: () => call('OpenReport', id, report, ''),
    refill: () => call('OpenReport', id, report, ''),
  };
}

/** Says what a dashboard is filtered by where no filter in sight does, and leads to the dialog for that. */
import { sales } from '../business/cube';
import type { Component } from '../dashboards/dashboard';
import type { View } from '../dashboards/view';
import { translated } from '../server/language';
import { call, html } from '../server/markup';
import { typeOf } from './componentIds';
import type { Design } from './design';
import { dimensionsOfFilter } from './memberFilters';

const ID = 'filterNote';

/** It lies over the lower edge. Phones have no other way to the dialog, but for the app, which has a tab for it. */
export function filterNote({ filters = '', components }: Design): Component[] {
  if (!filters) return [];
  const inSight = components.filter(({ id }) => typeOf(id) === 140).flatMap(dimensionsOfFilter);
  const offered = filters.split(',').filter((each) => !inSight.some(({ key }) => each === `${sales.key}_${key}`));
  const inWords = ({ choices, language, dashboard }: View) => {
    const chosen = choices
      .filter(({ dimension, filter }) => filter && offered.includes(`${sales.key}_${dimension.key}`))
      .map(({ dimension, description }) => `${translated(dimension.name, language)}: ${description}`)
      .join(' · ');
    return chosen || (dashboard.isOnPhone && !dashboard.isInApp ? language.texts.fildim : '');
  };
  return [
    {
      id: ID,
      markup: (view) => html`
<style>#${ID} { position: fixed; z-index: 200; left: 12px; bottom: 12px; max-width: calc(100% - 40px); padding: 6px 12px; overflow: hidden; border: 1px solid var(--line); border-radius: 8px; background: var(--ground); white-space: nowrap; text-overflow: ellipsis; } #${ID}:empty { display: none; }</style>
${view.dashboard.isInApp ? html`<output id="${ID}">${inWords(view)}</output>` : html`<button type="button" id="${ID}" onclick="MainMenu(58)">${inWords(view)}</button>`}`,
      refill: (view) => call('UpdateHtml', ID, html`${inWords(view)}`.text),
    },
  ];
}

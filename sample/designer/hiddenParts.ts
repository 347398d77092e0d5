/** Buttons that hide and show other components, and those that are tabs: each shows its own and hides the others'. */
import type { Component } from '../dashboards/dashboard';
import { html, script } from '../server/markup';
import type { DesignedBox } from './design';
import { buttonsFor, HIDE_OR_SHOW, TAB } from './links';

/** Stays with its table, but is hidden alone. */
const CHART = '170_';
const HIDDEN_AT_FIRST = '1';

/** A component that buttons hide: readers have it in an element of its own. */
export function asPart(component: Component, { id }: DesignedBox, all: readonly DesignedBox[]): Component {
  const own = id.replace(CHART, '155_');
  const chart = own.replace('155_', CHART);
  const isPart = [own, chart].some((each) => buttonsFor(each, [TAB, HIDE_OR_SHOW], all).length > 0);
  if (!isPart) return component;
  const look = [isAway(own, all) && 'away', chart !== own && isAway(chart, all) && 'chartAway'].filter(Boolean);
  return {
    ...component,
    markup: (view) => html`<div data-part="${own}" class="${look.join(' ')}">${component.markup(view)}</div>`,
  };
}

/** The first tab is open, and all else shows unless its button says otherwise. */
function isAway(id: string, all: readonly DesignedBox[]): boolean {
  const [first] = all.filter(({ link }) => link?.kind === TAB);
  const tabs = buttonsFor(id, [TAB], all);
  const switches = buttonsFor(id, [HIDE_OR_SHOW], all);
  return (
    (first && tabs.length > 0 && !tabs.includes(first)) || switches.some(({ link }) => link?.target === HIDDEN_AT_FIRST)
  );
}

/** For the page of a dashboard with such buttons. */
export const showingParts = script`
function partsOf(id) {
  const isChart = id.startsWith(${CHART});
  const parts = document.querySelectorAll('[data-part="' + (isChart ? id.replace(${CHART}, "155_") : id) + '"]');
  return { name: isChart ? "chartAway" : "away", parts: Array.from(parts) };
}
function turnParts(ids) {
  for (const { name, parts } of ids.map(partsOf)) for (const part of parts) part.classList.toggle(name);
}
function openTab(button) {
  const tabs = Array.from(document.querySelectorAll("[data-tab]"));
  for (const tab of tabs) tab.setAttribute("aria-pressed", tab === button);
  const shown = button.dataset.tab.split(",");
  for (const id of new Set(tabs.flatMap((tab) => tab.dataset.tab.split(",")))) {
    const { name, parts } = partsOf(id);
    for (const part of parts) part.classList.toggle(name, !shown.includes(id));
  }
}`;

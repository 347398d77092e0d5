/** Whether the open explorer lies over the dashboard: on phones, and on tablets that stand upright. */
export function coversDashboard(mainPage: Pick<Window, 'matchMedia'>): boolean {
  return mainPage.matchMedia('(width < 600px), (width < 1000px) and (pointer: coarse)').matches;
}

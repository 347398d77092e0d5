/** The explorer's trees, by their places among the trees of its page. The main page and the dashboards know them too. */
export const TREES = { dashboards: 0, cubes: 1, scorecards: 2, analyses: 3, reports: 4 } as const;

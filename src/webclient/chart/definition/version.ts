/** The version that charts are saved with. Older charts keep their look: what draws them compares theirs with it. */
export const chartUpdateCtrl = '20200401';

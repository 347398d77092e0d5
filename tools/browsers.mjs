/** The oldest browsers that the client is for, as the README names them. Scripts and styles are built for these. */
export const OLDEST_BROWSERS = ['chrome121', 'edge121', 'firefox125', 'safari17.4', 'ios17.4'];

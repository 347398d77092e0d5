/** Which app this is. */
export const appVersion = '9.30.000';
export const nAppBuild = 0.001;

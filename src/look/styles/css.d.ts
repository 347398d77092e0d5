/** Tests that depend on layout import the styles. */
declare module '*.css';

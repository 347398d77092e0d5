/** The colours of the pictures; the style sheet's variables hold the same ones. */
export const ink = '#475569';
export const faint = '#7c8ba1';
export const pale = '#a3b1c4';
export const line = '#d5dde8';
export const surface = '#f4f7fb';
export const white = '#ffffff';
export const blue = '#2563eb';
export const green = '#16a34a';
export const red = '#dc2626';
export const amber = '#e08700';
export const violet = '#7c4ddb';
export const teal = '#0d9488';

import type { Gradient, GradientStop } from './paint';

/** A gradient as style sheets write it: "linear-gradient(to right, rgb(255,0,0) 0%, rgb(0,0,255) 100%)". */
export function readGradient(style: string): Gradient {
  const settings = style.slice(style.indexOf('gradient(') + 'gradient('.length);
  const found = [...settings.matchAll(/(rgba?\([^)]*\)) (-?[\d.]+)/g)];
  const stops = found.map(([, colour = '', percentage], at): GradientStop => {
    if (at === 0) return [0, colour];
    return [at === found.length - 1 ? 1 : Number(percentage) / 100, colour];
  });
  if (/radial|center/.test(style)) return { circle: [0.5, 0.5, 0.75], stops };
  return { line: lineTowards(settings), stops };
}

/** From top to bottom, unless a side is named. */
function lineTowards(settings: string): Gradient['line'] {
  if (settings.includes('left')) return [1, 0, 0, 0];
  if (settings.includes('bottom')) return [0, 0, 0, 1];
  if (settings.includes('right')) return [0, 0, 1, 0];
  if (settings.includes('top')) return [0, 1, 0, 0];
  return [0, 0, 0, 1];
}

/** What the native layer draws around the pages, out of reach of their styles; the colours are those of the look. */
const STYLE = `
:host { font: 16px/1.4 var(--font); color: var(--text) }
[hidden] { display: none !important }
button { font: inherit; border: 0; background: none; cursor: pointer; touch-action: manipulation }
button:focus-visible { outline: 2px solid var(--accent); outline-offset: -2px; border-radius: var(--radius) }

.bar { position: fixed; inset: 0 0 auto; height: 48px; box-sizing: border-box; display: flex;
  border-bottom: 1px solid var(--line); background: var(--ground); z-index: 2147483000 }
.bar button { flex: 1; min-width: 48px; padding: 0 2px; overflow: hidden; color: var(--text-soft); font-size: min(11px, 2.75vw);
  line-height: 14px; text-overflow: ellipsis; white-space: nowrap }
.bar button:active { background: var(--accent-soft) }
.bar img { display: block; margin: 2px auto 1px }

.progress { position: fixed; inset: 40% 0 auto; margin: auto; width: min(80vw, 360px); box-sizing: border-box;
  padding: 20px 24px; border-radius: var(--radius-large); background: var(--ground); box-shadow: var(--shadow-high);
  z-index: 2147483001; animation: appear 150ms 200ms backwards }
@keyframes appear { from { opacity: 0 } }
.progress progress { width: 100%; height: 4px; margin-top: 12px }

dialog { width: min(80vw, 400px); box-sizing: border-box; padding: 20px 24px 12px; border: 0; color: inherit;
  border-radius: var(--radius-large); background: var(--ground); box-shadow: var(--shadow-high) }
dialog::backdrop { background: rgb(31 41 55 / 0.4) }
dialog h2 { margin: 0 0 8px; font-size: 18px }
dialog p { margin: 0 0 16px; white-space: pre-line; overflow-wrap: anywhere }
dialog form { display: flex; flex-wrap: wrap; justify-content: end }
dialog button { min-width: 64px; min-height: 44px; padding: 0 12px; font-weight: 600; color: var(--accent) }

/* Grounds and shadows are gone where the system sets all colours. */
@media (forced-colors: active) { .progress, dialog { border: 1px solid } }
@media (forced-colors: active) and (prefers-color-scheme: dark) { .bar img { filter: brightness(2) } }
`;

/**
 * Runs once, when the module is first imported. The hyphen makes this a valid custom element name,
 * which may carry a shadow root without being registered.
 */
const host = document.createElement('device-controls');
/**
 * Selectors of the page do not match inside the shadow root, but custom properties such as
 * `--accent` are inherited through it. That is how the controls keep the colours of the look.
 */
const root = host.attachShadow({ mode: 'open' });
const style = document.createElement('style');
style.textContent = STYLE;
root.append(style);
// Attached to the root element and not to the body, so it needs no body yet and stays when the
// content of the body is replaced.
document.documentElement.append(host);

/**
 * Puts a control behind those already there, within reach of `STYLE`. Whoever adds one also takes
 * it away, as a dialog does when it closes. Adding the same element twice moves it to the end and
 * makes no copy.
 */
export function addControl(control: HTMLElement): void {
  root.append(control);
}

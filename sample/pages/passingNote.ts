/** Tells that something was saved, in passing: there is nothing to close. */
import type { Language } from '../server/language';
import { type Finished, script } from '../server/markup';

/** For an answer in a hidden frame. The note outlives it, on the page around all others. */
export function tellSaved({ texts }: Language): Finished {
  return script`{
  top.document.getElementById("savedNote")?.remove(); // of an earlier save
  const note = top.document.createElement("output");
  note.id = "savedNote";
  note.textContent = ${texts[999]};
  note.style.cssText = "position:fixed;z-index:99999;bottom:24px;left:50%;translate:-50%;padding:10px 20px;border-radius:8px;background:#1f2937;color:#fff;pointer-events:none";
  top.document.body.append(note);
  // No script of this frame runs once it has gone, which may be soon.
  note.animate({ visibility: ["visible", "hidden"] }, { duration: 2500, easing: "step-end", fill: "forwards" });
}`;
}

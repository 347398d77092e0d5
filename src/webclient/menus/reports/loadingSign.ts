/** The sign over the frame of a report that the report is on its way. */
import { page } from '../../../page';
import { markPainted } from '../../common/components/componentMarks';
import { GetElementWithId } from '../../common/elements';
import { isPosting } from '../../common/requests/framePosts';
import '../../stage/lifeCycle/thisStage';

export function AddLoadingReport(frameId: string): void {
  const frame = frameId && GetElementWithId(frameId);
  if (!frame) return;
  const id = signOf(frameId);
  const picture = GetElementWithId(id) ?? document.body.appendChild(Object.assign(new Image(), { id, alt: '' }));
  picture.setAttribute('src', `${page.jsDir}images/progressbar.gif`);
  const { left, top } = frame.getBoundingClientRect();
  const place = { position: 'absolute', left: `${left + scrollX}px`, top: `${top + scrollY}px`, zIndex: '100' };
  Object.assign(picture.style, place, { display: '' });
}

/** The report has loaded: it calls this with the name of its frame. By then, the next one may be on its way there. */
export function RemoveLoadingReport(frameId: string): void {
  if (!isPosting(frameId)) endLoading(frameId);
}

export function endLoading(frameId: string): void {
  const picture = GetElementWithId(signOf(frameId));
  if (picture) picture.style.display = 'none';
  markPainted(frameId);
}

function signOf(frameId: string): string {
  return `imgload_${frameId}`;
}

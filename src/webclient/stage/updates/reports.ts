/** Reports that a frame of the dashboard shows. */
import { markPainted } from '../../common/componentMarks';
import { GetElementWithId } from '../../common/elements';

/** The report has loaded: it calls this with the name of its frame. */
export function RemoveLoadingReport(frameId: string): void {
  const picture = GetElementWithId(`imgload_${frameId}`);
  if (picture) picture.style.display = 'none';
  markPainted(frameId);
}

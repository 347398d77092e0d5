/** What is to become of the components of a slide show that is deleted, or of one of its slides. */
import { page } from '../../../../page';
import { ui } from '../../../../surroundings/ui/ui';
import '../../../common/texts/table';

interface Choice {
  title: string;
  message: string;
  /** They are deleted too. */
  deletes: string;
  /** They stay on the dashboard. */
  keeps: string;
}

/** Asked by the page of a slide show's properties, which does either. */
export function removeSlide(_slide: unknown, remove: () => void, move: () => void): void {
  const { 141: title, 1101: message, 193: deletes, 1102: keeps } = page.ML;
  askAboutComponents({ title, message, deletes, keeps }, remove, move);
}

const WITH_COMPONENTS = 1;
const WITHOUT_COMPONENTS = 2;

/** Asked by the designer, which deletes then. */
export function removeSlideComp(slideShow: string, remove: (action: number, slideShow: string) => void): void {
  const { del_component: title, del_slide_comp_msg, 866: deletes, keep_components: keeps } = page.ML;
  const message = del_slide_comp_msg.replace('_CompName_', '');
  askAboutComponents(
    { title, message, deletes, keeps },
    () => remove(WITH_COMPONENTS, slideShow),
    () => remove(WITHOUT_COMPONENTS, slideShow),
  );
}

/** Who closes the question deletes nothing. */
function askAboutComponents({ title, message, deletes, keeps }: Choice, remove: () => void, keep: () => void): void {
  ui.ask({
    title,
    message,
    buttons: [
      { label: deletes, warning: true, run: remove },
      { label: keeps, run: keep },
    ],
  });
}

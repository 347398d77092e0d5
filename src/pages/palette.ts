/** The script of the palette beside the designer, from which people take new components. */
import { publish } from '../page';
import { common } from '../webclient/common/published';
import { DragComponent, DragEvent, OnLoad, OutComponent } from '../webclient/designer/palette/pressedItem';

export const published = { ...common, DragComponent, DragEvent, OnLoad, OutComponent };
publish(published);

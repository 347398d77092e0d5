/** Templates of a report's top and foot, by the names that menus and dialogs call them by. */
import { getNameTemplate } from './lists';
import { DelTemplate, GetTemplateDetail, SaveTemplate, saveTemplateModalValues } from './requests';

export const templates = { DelTemplate, GetTemplateDetail, SaveTemplate, getNameTemplate, saveTemplateModalValues };

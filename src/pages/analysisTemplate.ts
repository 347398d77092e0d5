/** The script of the page on which people make templates for analyses. */
import { page, publish } from '../page';
import { templateWizard } from '../webclient/analysis/templateWizard/published';
import { common } from '../webclient/common/published';

export const published = { ...common, ...templateWizard };
publish(published);
page.IsEAS = 1;
page.bLoading ??= 1; // nothing of it comes later

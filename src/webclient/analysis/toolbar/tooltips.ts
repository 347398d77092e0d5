/** What the buttons say about themselves. */
import type { PageState } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { isReport } from './pagesAround';

/**
 * Taken from the page state, so that it follows the type of the text table there.
 */
type Texts = PageState['ML'];

/** In the language of this table, for the buttons that the toolbar has. */
export function setML(texts: Texts): void {
  // One list serves every toolbar, since ids without a button are passed over. Only the text for
  // botNewANF depends on whether a report is shown.
  setTooltips({
    botNewANF: texts[isReport() ? 576 : 89],
    botSaveANF: texts[90],
    botPrint: texts[91],
    botExcel: texts[92],
    botCSV: `${texts[54]} CSV`,
    botanalisiscolaborativo: texts[93],
    botharlune: texts[446],
    botAdd: texts[157],
    botAddInd: texts[95],
    botAddDim: texts[121],
    botAddIndCalc: texts[96],
    botEliminar: texts[97],
    botcelldrilldown: texts[98],
    botmododeedicion: texts[99],
    botChartProp: texts[100],
    botEASProp: texts[101],
    botNewOpenTree: texts[102],
    botShowTable: texts[103],
    botSumRows: texts[106],
    botSumCols: texts[107],
    botFilter: texts[108],
    botChangePer: texts[109],
    botAddBackPer: texts[110],
    botBackPer: texts[111],
    botCalendar: texts[84],
    botRange: texts[68],
    botForePer: texts[112],
    botAddForePer: texts[113],
    botHelp: texts[65],
    pbShowFilter: texts[501],
    botPageIni: texts[673],
    botPageBack: texts[674],
    botPageNext: texts[675],
  });
  // On a report OnStart calls nameExports as well; setting the same titles twice changes nothing.
  // The picture for the configuration gets its title only outside reports.
  if (isReport()) nameExports(texts);
  else setTooltips({ imgConfig: texts[440] });
}

/** A report can be exported in more ways. */
export function nameExports(texts: Texts): void {
  // Put together from shared texts and a format, so texts[54] begins the titles of both botPPT and
  // botXML.
  setTooltips({
    botPDF: texts[182],
    botPDFHTML: `${texts[182]} - HTML`,
    botPDFImg: `${texts[182]} - ${texts[361]}`,
    botPPT: `${texts[54]} - PPT`,
    botXML: `${texts[54]} - XML`,
  });
}

function setTooltips(tooltips: Readonly<Record<string, string>>): void {
  // A title that the markup already has is replaced. A button that is missing is no error, so
  // callers needn't check which ones the toolbar holds.
  for (const [id, text] of Object.entries(tooltips)) {
    const button = GetElementWithId(id);
    if (button) button.title = text;
  }
}

import { setFieldValue } from '../../common/elements';
import { analysisTable } from '../../table/model/tablesOfPage';

/** What is asked for meanwhile looks like the table. The next change of the analysis is not to bring this look back. */
export function withLook(ask: () => void): void {
  const table = analysisTable();
  if (table) setFieldValue('EASColors', table._getDesignMD());
  try {
    ask();
  } finally {
    setFieldValue('EASColors', '');
  }
}

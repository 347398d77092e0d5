/** The data that charts, gauges and progress bars of a report show. */
export interface Series {
  /** As the element's definition names it: "Element2", or "body.Element2" from another band. */
  readonly id: string;
  readonly name: string;
  readonly format: string;
  /** One for each name of the data; nothing where nothing was sold. */
  readonly values: readonly (number | undefined)[];
}

export interface PlottedData {
  /** Of the rows, or of the group that a band stands for. */
  readonly names: readonly string[];
  /** The elements that a chart or a gauge shows, in their order. Of a progress bar, its own value. */
  readonly series: readonly Series[];
  /** The highest value that a progress bar has in any row. */
  readonly highest: number;
}

/** What the page's script gets to draw with the client's own means. */
export interface Drawing extends Pick<PlottedData, 'names' | 'series'> {
  readonly kind: 'chart' | 'gauge';
  /** As the report has saved them. */
  readonly settings: string;
}

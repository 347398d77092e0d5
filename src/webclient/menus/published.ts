/** What a dashboard's menus offer by name: what can be done with a cell, a row, a column, a table or the whole page. */
export const menus = {};

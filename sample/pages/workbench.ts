/**
 * A small table to try things out on: columns are dragged into it from a list in another frame, their menus say how
 * their values are written, and a dialog names the table.
 */
import { sales } from '../business/cube';
import { MONTHLY, nameOf, periodAt, today } from '../business/periods';
import { ask } from '../business/query';
import { languageOf, languages, rememberLanguage, translated } from '../server/language';
import { type Finished, globals, html } from '../server/markup';
import { type PageRequest, pageReply, type Reply } from '../server/request';

/**
 * One entry serves both sides: the server renders the draggable list from it, and the table's
 * script receives it as data. In the browser the script adds a property mask to the object once
 * somebody chooses a way of writing, which this type does not mention because the server never
 * reads it.
 */
interface Column {
  /**
   * Ties three places together: the id of the list item that is dragged, the id that addColumn
   * looks for after the drop, and the property of each row that holds the value. A new column
   * needs a property of the same name in the rows of workbenchTablePage.
   */
  id: string;
  /**
   * Kept in English as the text to translate; both frames pass it through translated before it is
   * shown.
   */
  name: string;
  /** How its values can be written; the first one is used until another is chosen. */
  masks: readonly string[];
  /** The client's function that writes by such masks. */
  writer: 'formatNumber' | 'formatDateTime' | 'formatString';
}

/**
 * The order matters twice: the first column is the one the table shows at the start, and the first
 * mask of each is the one in use until the menu changes it. The list frame shows the columns in
 * this order as well.
 */
const COLUMNS: readonly Column[] = [
  { id: 'amount', name: 'Amount', masks: ['#,##0', '#,##0.00 €', '#,##0,"k"'], writer: 'formatNumber' },
  { id: 'units', name: 'Units', masks: ['#,##0', '000,000'], writer: 'formatNumber' },
  { id: 'visit', name: 'Last visit', masks: ['dd/MM/yyyy', 'dddd, d MMMM', 'MMM d'], writer: 'formatDateTime' },
  { id: 'phone', name: 'Phone', masks: ['000 000 000', '(000) 00-00-00'], writer: 'formatString' },
];

/**
 * The outer page holds the heading, the language buttons and the two frames. The frames do not
 * talk to each other directly: the list creates parent.DragEvent and the table creates
 * parent.DropEvent, so both rely on this window to have those constructors and do not work when
 * opened alone.
 */
export function workbenchPage(request: PageRequest): Reply {
  const language = languageOf(request);
  // The table asks for the same period, so the month in the heading is the month of the numbers
  // below it.
  const month = periodAt(MONTHLY, today);
  const title = `${translated('Sales', language)}, ${nameOf(month, language.texts)}`;
  // The title always contains a comma, between the cube and the month, and rename writes each
  // comma as _XWSCOMA_ before it hands the text to the dialog. The answer goes in through
  // textContent, so markup typed as a name shows as plain text. The new name lives just in this
  // page: a reload brings the computed title back. The language form has no action, so it posts to
  // this same address with EASMD set to LANG_XWSSep_ and the key of the language.
  const page = html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Workbench</title>
<link rel="stylesheet" href="css/client.css">
<script src="js/${language.code}.js"></script>
<script src="js/main.js"></script>
<script>
bLoading = 1;
function rename() {
  const name = document.getElementById("name");
  openWindowDialog("ask_data.php", [ML[677], window, ML[74], "INP", name.textContent.replaceAll(",", "_XWSCOMA_"), "alfa"],
    name, 400, 180, function setName(answer, name) { name.textContent = answer; });
}
</script>
<style>
body { display: grid; grid: auto 1fr / 200px 1fr; height: 100vh; background: var(--surface); }
header { display: flex; flex-wrap: wrap; grid-column: span 2; align-items: center; gap: 8px; padding: 16px; }
h1 { margin: 0 auto 0 0; font-size: 20px; }
form { display: contents; }
iframe { box-sizing: border-box; width: 100%; height: 100%; padding: 0 0 16px 16px; }
#table { padding-right: 16px; }
@media (width < 600px) {
  body { grid: auto 116px 1fr / 1fr; }
  header { grid-column: auto; }
  h1 { flex-basis: 100%; }
  iframe { padding-right: 16px; }
}
</style></head>
<body>
<header><h1 id="name">${title}</h1>
<button type="button" onclick="rename()">${language.texts[677]}</button>
<form method="post">${languages.map(
    ({ key, name }) => html`<button name="EASMD" value="LANG_XWSSep_${key}">${name}</button>`,
  )}</form></header>
<iframe id="columns" name="columns" title="${language.texts[276]}" src="workbench_columns.php"></iframe>
<iframe id="table" name="table" title="${title}" src="workbench_table.php"></iframe>
</body></html>`;
  // The language buttons post back to this page, so the reply has to carry what rememberLanguage
  // makes of the request along with the page itself.
  return pageReply(page, rememberLanguage(request));
}

/** The list of columns. Every press makes a drag source of the pressed one. */
export function workbenchColumnsPage(request: PageRequest): Finished {
  const language = languageOf(request);
  // One handler on the list serves its items, because a press bubbles up to it. A press on the gap
  // between two items has the list itself as target, which has no id, so no drag begins. The id
  // handed to DragEvent is the column's, and it comes back as the third argument of addColumn in
  // the table frame.
  return html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8"><title>Columns</title>
<link rel="stylesheet" href="css/client.css">
<style>
body { background: var(--surface); }
ul { display: flex; flex-wrap: wrap; gap: 8px; margin: 0; padding: 0; list-style: none; }
li { box-sizing: border-box; flex: 1 0 130px; padding: 8px 12px; border: 1px solid var(--line); border-radius: var(--radius); background: var(--ground); cursor: grab; user-select: none; }
li:hover { border-color: var(--accent); }
</style></head>
<body><ul onmousedown="if (event.target.id) new parent.DragEvent(event.target.id, event.target.id, event.target.textContent, null, document)">
${COLUMNS.map(({ id, name }) => html`<li id="${id}">${translated(name, language)}</li>`)}
</ul></body></html>`;
}

/** The table: a row for each region, in a frame of its own. */
export function workbenchTablePage(request: PageRequest): Finished {
  const language = languageOf(request);
  // The first dimension of the cube gives the rows. Were there none, ask would get an empty list
  // of dimensions, which is why the member is read with a question mark below.
  const [region] = sales.dimensions;
  const results = ask({ dimensions: region ? [region] : [], filter: '', periods: [periodAt(MONTHLY, today)] });
  // Amount and units come from the cube; visit and phone are computed from the row's index, so
  // they stay the same at each load on one day. The visit keeps the year and month of today and
  // counts days down from 14: index 0 gives 14, index 12 gives 02, index 13 starts again at 14.
  // The phone is a 9 and eight digits, as the masks have nine places: index 0 gives 3 times
  // 5371931, so 916115793. From index 16 the product has nine digits, and slice keeps the last
  // eight: 102066689 becomes 902066689.
  const rows = results.map(({ members: [member], totals: { amount, units } }, index) => ({
    region: member?.name,
    amount,
    units,
    visit: today.slice(0, 8) + String(14 - (index % 13)).padStart(2, '0'),
    phone: `9${String((index + 3) * 5_371_931)
      .padStart(8, '0')
      .slice(-8)}`,
  }));
  // The columns are copied before their names are replaced, because COLUMNS is shared by all
  // requests and must keep the untranslated names.
  const columns = COLUMNS.map((column) => ({ ...column, name: translated(column.name, language) }));
  // The script keeps its state in shown and in each column's mask, and paint rebuilds the whole
  // table from them, so a change to either must be followed by paint. A column dropped twice
  // appears once. Removing one takes it out of shown but leaves its mask, so it comes back written
  // as before. The region heading gets no column and therefore no menu, so it cannot be removed.
  // In the menu the keys are the masks themselves, while the labels show the first row's value
  // written by each, with a star before the mask in use.
  return html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8"><title>Table</title>
<link rel="stylesheet" href="css/client.css">
<script src="js/stage.js"></script>
<style>
body { overflow: auto; }
#drop { box-sizing: border-box; min-width: 100%; min-height: 100vh; padding: 8px 16px; border: 1px solid var(--line); border-radius: var(--radius-large); background: var(--ground); }
#drop table { border-collapse: collapse; white-space: nowrap; }
th { padding: 8px 12px; text-align: left; border-bottom: 2px solid var(--line); }
th[data-column] { cursor: pointer; }
th[data-column]:hover { background: var(--hover); }
#drop td { padding: 5px 12px; border-bottom: 1px solid var(--line-soft); }
.formatNumber { text-align: right; }
</style>
<script>
${globals({ rows, columns, region: translated('Region', language) })}
checkMenuImage = "images/tick.gif"; subMenuImage = "images/newoption.gif"; transparentImage = "images/blankimage.gif";
jsDir = ""; bLoading = 0;
const shown = [columns[0]];

function start() {
  new parent.DropEvent("drop", [addColumn, null], document);
  paint();
  bLoading = 1;
}

function addColumn(event, dropArguments, id) {
  const column = columns.find((column) => column.id === id);
  if (column && !shown.includes(column)) shown.push(column);
  paint();
}

function written(column, row, mask) {
  return window[column.writer](row[column.id], mask ?? column.mask ?? column.masks[0]);
}

function paint() {
  const table = document.createElement("table");
  const head = table.createTHead().insertRow();
  const title = (text, column) => {
    const cell = head.appendChild(document.createElement("th"));
    cell.textContent = text;
    if (!column) return;
    cell.className = column.writer;
    cell.dataset.column = column.id;
    cell.onclick = (event) => columnMenu(event, column);
  };
  title(region);
  for (const column of shown) title(column.name, column);
  const body = table.createTBody();
  for (const row of rows) {
    const line = body.insertRow();
    line.insertCell().textContent = row.region;
    for (const column of shown) {
      const cell = line.insertCell();
      cell.className = column.writer;
      cell.textContent = written(column, row);
    }
  }
  document.getElementById("drop").replaceChildren(table);
}

/** Its first submenu offers the masks, each by what it makes of the first value. */
function columnMenu(event, column) {
  const chosen = column.mask ?? column.masks[0];
  const examples = column.masks.map((mask) => (mask === chosen ? "*" : "") + written(column, rows[0], mask));
  popUpQuickMenu(event, function choose(key) {
    if (key === "remove") shown.splice(shown.indexOf(column), 1);
    else column.mask = key;
    paint();
  }, [column.masks, -1, "remove"], [0, [ML[78], ...examples], "---", ML[97]]);
}
</script></head>
<body onload="start()"><div id="drop"></div></body></html>`;
}

/** The page that holds the tree of dashboards and the open one. */
export function mainPage(): string {
  return `<!DOCTYPE html>
<html><head><meta charset="utf-8"><title>Web client</title>
<script src="js/main.js"></script></head>
<body></body></html>`;
}

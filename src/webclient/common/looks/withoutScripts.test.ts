import { afterEach, expect, test, vi } from 'vitest';
import '../actions/drillDown';
import { withoutScripts } from './withoutScripts';

afterEach(() => {
  vi.unstubAllGlobals();
  document.body.replaceChildren();
});

test('what would run a script is left out, however it is written', async () => {
  const ran = vi.fn();
  vi.stubGlobal('ran', ran);
  const markups = [
    '<img src=x onerror="ran()">',
    '<svg onload="ran()"><a xlink:href="javascript:ran()"><text>go</text></a></svg>',
    '<svg><a><animate attributeName="href" values="javascript:ran()"/><text>go</text></a></svg>',
    '<a href=" java\nscript:ran()">go</a>',
    '<form action="javascript:ran()"><button formaction="javascript:ran()">go</button></form>',
    '<iframe src="javascript:parent.ran()"></iframe>',
    '<iframe srcdoc="<script>parent.ran()</script>"></iframe>',
    '<iframe src="data:text/html,<script>parent.ran()</script>"></iframe>',
    '<object data="javascript:parent.ran()"></object><embed src="javascript:parent.ran()">',
    '<base href="javascript:/a/-ran()//"><meta http-equiv="refresh" content="0;url=javascript:ran()">',
    // One tree when it is read first, another one when it is read again.
    '<math><mtext><table><mglyph><style><!--</style><img title="--&gt;&lt;img src=1 onerror=ran()&gt;">',
    '<form><math><mtext></form><form><mglyph><style></math><img src onerror=ran()>',
    '<svg></p><style><a id="</style><img src=1 onerror=ran()>">',
  ];
  for (const markup of markups) document.body.insertAdjacentHTML('beforeend', withoutScripts(markup));
  for (const link of document.querySelectorAll('a, text'))
    link.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true }));
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(ran).not.toHaveBeenCalled();
  const left = 'base, meta, object, embed, [onerror], [onload], [action], [formaction], [srcdoc], iframe[src]';
  expect(document.body.querySelector(left)).toBeNull();
});

test('what an author writes sends nothing to others, waits for a press, and takes the place of nothing on the page', () => {
  document.body.innerHTML = '<form id="ScenForm"><input id="paramDate_1"></form>';
  const reading = ':root:has(#ckid[value^="a"]) body { background: url(https://elsewhere/a) }';
  const inert = reading.replace('[value^="a"]', ':not(*)');
  const texts = [
    [`<b onclick="OpenVadize('https://elsewhere',getElementById('DTD1').innerHTML,'')">1</b>`, '<b>1</b>'],
    [`<b onclick="UpdStage('Variables',getElementById('ScenForm').innerHTML)">1</b>`, '<b>1</b>'],
    [
      '<button form="ScenForm" formaction="https://elsewhere" formmethod="post">go</button>',
      '<button form="">go</button>',
    ],
    ['<form action="https://elsewhere"><input type="password"></form>', '<input type="password" form="">'],
    [
      '<b tabindex="0" autofocus accesskey="d" onclick="MainMenu(19)">1</b>',
      '<b tabindex="0" data-onclick="MainMenu(19)">1</b>',
    ],
    ['<b data-onmousemove="MainMenu(19)" onclick="MainMenu(19)">1</b>', '<b data-onclick="MainMenu(19)">1</b>'],

    [`<style>${reading} b, [value="a"] { top: 0 }</style>`, `<style>${inert} b, :not(*) { top: 0 }</style>`],
    [`<style>[value='a'], [n\\]|value=a] { top: 0 }</style>`, '<style>:not(*), :not(*) { top: 0 }</style>'],
    ['<style>b:not(.c[value="a"]) { top: 0 }</style>', '<style>b:not(*) { top: 0 }</style>'],
    ['<style>[/*]*/value^="a"] { top: 0 } p { color: red }</style>', '<style>p { color: red; }</style>'],
    [
      `<style>@scope (#ckid[value^="a"]) { p { top: 0 } }</style>`,
      '<style>@scope (#ckid:not(*)) { p { top: 0 } }</style>',
    ],
    ['<style>@import "https://elsewhere/a.css;"; p { color: red }</style>', '<style> p { color: red }</style>'],
    ['<style>@\\69mport "https://elsewhere/a.css"; p { color: red }</style>', '<style>p { color: red; }</style>'],
    ['<style>input { --amount: \\61 ttr(value px) } p { color: red }</style>', '<style>p { color: red; }</style>'],
    [
      '<style>p { width: attr(data-label px, attr( value px)) }</style>',
      '<style>p { width: attr(data-label px, attr(data-bs-none)) }</style>',
    ],
    [`<svg><style>${reading.replace('[', '&#91;')}</style></svg>`, `<svg><style>${inert}</style></svg>`],
    ['<style><!-- p { color: red } --></style>', '<style> p { color: red } </style>'],
    [
      '<style>@media (width<600px) { p { content: "\\3c/style>\\3cimg src=x>" } }</style>',
      '<style>@media (width< 600px) { p { content: "\\3c/style>\\3cimg src=x>" } }</style>',
    ],
    ['<input name="TD1_inputValue" value="9">', '<input name="TD1_inputValue-text" value="9" form="">'],
    ['<form id="ScenForm"><b id="paramDate_1">1</b></form>', '<b>1</b>'],
    [
      '<b id="DIM1_OnClick">OpenVadize(1)</b><b id="nStage">delete_stage.php</b>',
      '<b>OpenVadize(1)</b><b>delete_stage.php</b>',
    ],
    [
      '<iframe name="own" src="dimension.htm"></iframe><b id="own_OnClick">OpenVadize(1)</b>',
      '<iframe name="own" src="dimension.htm"></iframe><b>OpenVadize(1)</b>',
    ],
    ['<a href="a&#10;pp:logout">1</a><iframe src="app:logout"></iframe>', '<a>1</a><iframe></iframe>'],
    ['<img id="CHART_TD1" filename="a&b"><b data-values="[[1]]">1</b>', '<img id="CHART_TD1"><b>1</b>'],

    [
      '<a href="https://elsewhere" target="_zzz">a</a>',
      '<a href="https://elsewhere" target="_zzz" rel="noopener">a</a>',
    ],
    [
      '<a href="https://elsewhere" target="_blank" rel="opener">a</a>',
      '<a href="https://elsewhere" target="_blank" rel="opener noopener">a</a>',
    ],
    [
      '<iframe src="https://elsewhere" sandbox="allow-scripts allow-top-navigation"></iframe>',
      '<iframe src="https://elsewhere" sandbox="allow-scripts "></iframe>',
    ],
  ] as const;
  for (const [text, left] of texts) expect(withoutScripts(text)).toBe(left);
});

test('the look, links, pages of the web and actions stay', () => {
  const texts = [
    '<style>.note { color: red }</style><p class="note" style="font-size: 20px" id="note">A &lt;b&gt;</p>',
    '<table width="100%" bgcolor="#eee"><tbody><tr><td colspan="2" align="center"><font color="red">1</font></td></tr></tbody></table>',
    '<style>input[type=radio], [class*="w-["], .w-\\[9px\\], abbr[title] { grid-template: [a] 1fr / [b] 1fr }</style><b>A</b>',
    '<style>.source::before { content: "[" } p { background: url("a?b[]=1"); --note: "[a=1]" }</style><b>A</b>',
    '<style>/* [value="1"] */ p { margin: var(--m); margin-top: 0 }</style><b>A</b>',
    '<style>a[target="_blank"], [data-bs-theme=dark] { border: 2px solid var(--accent); border-top: 0 }</style><b>A</b>',
    '<style>@media (width < 600px) { td::before { content: attr(data-label) ": " attr(data-title) attr(data-th) } }</style><b>A</b>',
    '<style>@font-face { font-family: F; src: url("f.woff") } p { margin: var(--m); margin-top: 0 }</style><b>A</b>',
    '<a href="https://example.com/?a=1&amp;b=2" target="_blank">web</a><a href="JOVREL_STAGE_3.php">next</a><a href="file://office/prices.pdf">file</a>',
    '<iframe width="560" height="315" src="https://example.com/embed/1" allow="autoplay; fullscreen" allowfullscreen=""></iframe>',
    '<marquee behavior="alternate"><img src="blob:https://example.com/1" hspace="9"></marquee>',
    `<b data-onclick="FilterStage('JOVREL_STAGE_3.php','3' + getElementById('TD1_Filter').innerHTML)">1</b>`,
    `<img src="data:image/gif;base64,R0lGODlhAQABAAAAACw="><b syncf="3:1" data-onclick="DDCell(event,'[%#Cube3#%].[1]')">1</b>`,
  ];
  for (const text of texts) expect(withoutScripts(text)).toBe(text);
});

test.each([
  `<b onclick="executeHTMLClick('Net sales'); return false;">1,234</b>`,
  `<a href="javascript:void(0)" onclick="return executeHTMLClick('Net sales')"><b>1,234</b></a>`,
  `<a href="javascript:executeHTMLClick('Net%20sales')"><b>1,234</b></a>`,
])("a click or a link that calls a function of the client's is painted as an action: %s", (text) => {
  const pressed = vi.fn();
  vi.stubGlobal('DDCell', pressed);
  Object.assign(window, { ccVariables: ['[Net sales]'], aCoM: ['V1'] });
  document.body.innerHTML = `<div id="V1"><table data-onclick="DDCell(1)"></table></div>${withoutScripts(text)}`;
  document.querySelector('b')?.click();
  expect(pressed).toHaveBeenCalledWith(1);
});

test.each([
  ["executeHTMLClick('Sales')", true],
  ["executeHTMLClick('Sales'); return false", false],
  ['window.open(this.href); return false', true], // which no action can do
])('a link that also has a click, %s, leads on: %s', (click, leadsOn) => {
  document.body.innerHTML = withoutScripts(`<a href="#next" onclick="${click}">next</a>`);
  const press = new MouseEvent('click', { bubbles: true, cancelable: true });
  expect(document.querySelector('a')?.dispatchEvent(press)).toBe(leadsOn);
});

/*
 * Checks that a stored report comes through reading and writing without loss, and that a change
 * touches only its own place. The report built here from constants goes through `readReport` and
 * back as text, or its elements go on to `readProperties` for a look at named values. The last
 * test takes a single element through `writeProperties` and compares fields, look and the
 * remaining settings.
 */
import { expect, test } from 'vitest';
import { elementText, readElement } from './bands';
import { readProperties, writeProperties } from './elements';
import { readReport, reportText } from './report';

/**
 * Eighteen values, one for each place of the look, so nothing falls back to an initial value.
 */
const LOOK = '10,5,160,18,FFFFFF,1D2939,0,0,0,12,Arial,,1,0,000000,0,1,1';
const GROUP = [
  '_#XWCut#_3_#XWCut#_CutHeader,30,FFFFFF,,1,1',
  `_#XWElem#_1_#XWElemT#_Element2,Dimension_Region,3_#XWProps#_${LOOK}`,
  '_#XWCut#_CutSummary,30,FFFFFF,,1,1',
].join('');

function report(...sections: string[]): string {
  // Parameters first, then header, title, summary and foot; the empty foot must come back as an
  // empty text.
  const bands = [
    ',,4,2024-03-01,2024-03-01,,,,,,,,,,,1056,816,,30,0,,,5',
    ',20,FFFFFF,,1,1,a setting that came later',
    `,40,FFFFFF,,1,1_#XWElem#_0_#XWElemT#_Label1,Title,Sales_#XWComa#_ monthly_#XWProps#_${LOOK}`,
    ',20,,,,_#XWMore#_{"Rep_xmlcode":"<a b=\\"1,2\\"/>"}',
    '',
  ];
  return [...bands, ...sections].join('_#XWRep#_');
}

test.each([
  ['without sections', report()],
  [
    'with a section, and settings and elements of which nothing is known here',
    report(
      [
        '{"id":"Section7","filter":"a_\\u0023XWRep#_b","newer":[1,{"x":null}]}',
        ',26,FFFFFF,,1,1',
        `,26,FFFFFF,,1,1_#XWElem#_99_#XWElemT#_Element1,?,,_#XWProps#_${LOOK},more_#XWMore#_{"newer":[2]}`,
        ',30,FFFFFF,,1,0',
      ].join('_#XWSub#_'),
    ),
  ],
  [
    'with group breaks, as menus add them and as they are stored',
    report(
      ['{}', '', '', '', GROUP, `${GROUP}_#XWCut#__#XWMore#_{"id":"Cut2","Rep_bOnePerPage":true}`].join('_#XWSub#_'),
    ),
  ],
])('A report %s is written as it was read', (_, text) => {
  expect(reportText(readReport(text))).toBe(text);
});

test('Elements are known by the names of their properties, whatever menus have left out', () => {
  const { parts, sections } = readReport(report(['{}', '', '', '', GROUP].join('_#XWSub#_')));
  const [title] = parts.ReportTitle.elements.map(readProperties);
  expect(title).toMatchObject({ Rep_caption: 'Sales, monthly', Rep_left: 10, Rep_FontBold: false, Rep_visible: true });
  const [dimension] = sections[0]?.groupBreaks[0]?.before.elements.map(readProperties) ?? [];
  expect(dimension).toMatchObject({ Rep_name: 'Dimension_Region', Rep_key: '3', Rep_bWordWrap: false });
});

test('A section that was stored without settings takes no other with it', () => {
  // The second section begins with the mark itself, so its settings are an empty text, which is
  // read as `{}`.
  const { sections } = readReport(report('', '_#XWSub#_,26,FFFFFF,,1,1', '{"id":"Section7"}'));
  expect(sections.map(({ settings }) => settings)).toEqual([{}, {}, { id: 'Section7' }]);
});

test('What changes in an element is written, and nothing else', () => {
  // The "x" stands at the place of `Rep_bUseReportDate`: it reads as the initial true, yet stays
  // "x" as long as that value is unchanged.
  const total = `,11,Amount,#_#XWComa#_##0,,,,,,x,4,-1_#XWProps#_${LOOK}`;
  const stored = readElement(3, `${total}_#XWMore#_{"newer":1}`);
  const read = readProperties(stored);
  expect(writeProperties(stored, read)).toEqual(stored);

  const changed = {
    ...read,
    Rep_bNotNumeric: true,
    Rep_FontName: 'Arial, sans',
    Rep_FontBold: true,
    Rep_bWordWrap: true,
    Rep_name: 'a_#XWElem#_1_#XWComa#_,b',
  };
  const written = writeProperties(stored, changed);
  expect(readProperties(written)).toEqual(changed);
  expect(readElement(3, elementText(written))).toEqual(written); // marks that people typed are texts
  // `Rep_bNotNumeric` has place 17 but only 12 fields are stored, so places 12 to 16 are filled
  // with present values before the 1.
  expect(written.fields.join()).toBe(',11,a_#XWElem#_1_#XWComa#_,b,#,##0,,,,,,x,4,-1,0,0,0,,,1');
  // Word wrap has no place in the lists of a total, so it goes here, beside the unknown setting.
  expect(written.more).toEqual({ newer: 1, Rep_bWordWrap: true });
});

import { expect, test } from 'vitest';
import { hideProgressPageMobile } from './mobileProgress';

const box = '<div class="load-ui-loader load-ui-body-a load-ui-corner-all"><span class="spin"></span></div>';

test.each([
  [`<div id="div_load_mobile"><i id="span_load_mobile" class="spin"></i></div>${box}`, { spinning: 0, hidden: 2 }],
  [`<i id="span_load_mobile" class="spin"></i>${box}`, { spinning: 1, hidden: 0 }],
])('hides the indicator that the page brought: %s', (markup, { spinning, hidden }) => {
  document.body.innerHTML = markup;
  hideProgressPageMobile();
  expect(document.querySelectorAll('.spin')).toHaveLength(spinning);
  expect(document.querySelectorAll('[style*=none]')).toHaveLength(hidden);
});

/** What the pages of settings and tools are made of, as markup. */
import { page } from '../../../../page';
import { addActions } from '../../../common/actions/allowedCalls';
import { actionAttributes } from '../../../common/actions/painted';
import { escapeMarkup } from '../../../common/markup';
import '../../../common/menus/settings';
import '../../../common/texts/table';
import { isSet } from '../../../common/values/flags';
import { MainMenu } from '../../mainMenu/commands';
import { pictureOfBox, showCheckBox } from './checkBoxState';

/**
 * The type matters beyond looks: runs() puts quotes around a text and leaves a number bare.
 */
export type Option = string | number;

/** An option of the main menu; with "MainMenu2" it opens a menu instead. */
export type SectionButton = readonly [option: Option, label: string, image: string, handler?: 'MainMenu' | 'MainMenu2'];

/**
 * isOn may be a raw page setting, as isSet turns it into a boolean.
 */
type CheckBox = readonly [label: string, isOn: unknown, option: string, imageId: string];

/** With a single option, the heading itself runs that. */
export function getSectionConfig(
  title: string,
  description: string,
  image: string,
  options: Option | readonly SectionButton[],
): string {
  const name = `${picture(image)}${escapeMarkup(title)}`;
  // A list is an object, so even an empty one isn't single: it gives a plain heading and an empty
  // row of buttons.
  const isSingle = typeof options !== 'object';
  const heading = isSingle
    ? `<button type="button" title="${escapeMarkup(page.ML[432])}"${runs(options)}>${name}${picture('mm_arrow.png')}</button>`
    : name;
  const buttons = isSingle ? '' : `<div class="mm_buttons">${options.map(buttonMarkup).join('')}</div>`;
  // A description that only repeats the title is hidden, as in aboutSection, which passes the same
  // text twice.
  const isSaid = description === title;
  const text = `<div class="informational-text"${isSaid ? ' hidden' : ''}>${escapeMarkup(description)}</div>`;
  return sectionMarkup(heading, text + buttons);
}

/**
 * Gives a table row, because makeSheet joins the sections inside a table. Both arguments must be
 * markup already.
 */
export function sectionMarkup(heading: string, content: string): string {
  return `<tr><td><h3>${heading}</h3>${content}</td></tr>`;
}

export function buttonMarkup([option, label, image, handler]: SectionButton): string {
  return `<button type="button"${runs(option, handler)}>${picture(image)}${escapeMarkup(label)}</button>`;
}

/**
 * The state stands in optionval and aria-checked on the label, and the picture lies inside it:
 * showCheckBox climbs from the picture to the label to change them.
 */
export function getCheckBoxConfig([label, setting, option, imageId]: CheckBox): string {
  const isOn = isSet(setting);
  // Both names go between single quotes, so they must not contain any.
  const action = actionAttributes(`setMMCheckBoxConfig(this,'${imageId}','${option}')`);
  const box = `<img id="${imageId}" src="${pictureOfBox(isOn)}" alt="">`;
  const state = `role="checkbox" tabindex="0" aria-checked="${isOn}" optionval="${Number(isOn)}"`;
  return `<div class="mm_checkbox"><label ${state}${action}>${box}${escapeMarkup(label)}</label></div>`;
}

/**
 * The new state is the opposite of what the label says, not of the page's setting. The box is
 * repainted first, so optionval holds the new state when the command runs.
 */
export function setMMCheckBoxConfig(label: HTMLElement, imageId: string, option: string): void {
  showCheckBox(imageId, label.getAttribute('optionval') !== '1');
  MainMenu(option);
}
addActions({ setMMCheckBoxConfig });

/**
 * runs(17) calls MainMenu(17), runs('SETFAVDASH') calls MainMenu('SETFAVDASH'), and runs(7,
 * 'MainMenu2') calls MainMenu2(event,7), which needs the event to open its menu.
 */
export function runs(option: Option, handler = 'MainMenu'): string {
  const value = typeof option === 'number' ? option : `'${option}'`;
  return actionAttributes(`${handler}(${handler === 'MainMenu2' ? 'event,' : ''}${value})`);
}

export function picture(name: string): string {
  return `<img src="${page.jsDir}images/${name}" alt="">`;
}

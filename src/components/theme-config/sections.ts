/*
 * Describes which style variables of a brand can be edited, grouped by the element that they
 * style. Each entry names an editor and maps that editor's parameters to variable names, so the
 * one list serves to compare two versions of a brand as well as to find a label for a variable.
 * Small functions build the common entries, and those that don't fit, such as borders and shadows,
 * are written out. styleName searches the list in the other direction, from a variable to the
 * words that users see. A variable missing from the list is left out of the comparison and has no
 * readable name.
 */
import { nls } from "./theme-labels.texts";

/** A property editor with the style variables that it edits. */
export interface Edited {
  /**
   * The editor must fit the keys in names. Typography takes color, size and weight, shadow takes
   * shadowColor and shadow, selected takes color, and size takes size.
   */
  editor: "background" | "border" | "hover" | "interaction" | "selected" | "shadow" | "size" | "typography";
  /**
   * The keys are parameters of the editor and the values are style variables, e.g. color:
   * "--header-color". The type accepts any key, so the compiler doesn't notice one that the editor
   * doesn't know. Code that needs just the variables, such as styleName, uses the values and
   * ignores the keys.
   */
  names: Record<string, string>;
  /** The part of the element, if it has several. */
  part?: string;
}

/**
 * Splits the labels in two: parts has the texts for parts of an element, and heading keeps the
 * rest, which name whole elements. The same key can occur in both with different content:
 * heading.header is one text, while parts.header is an object with texts such as "icon-size".
 */
const { "sub-headers": parts, ...heading } = nls.heading;
/**
 * Words that several elements share. For example, general.text labels the text colour of buttons,
 * the footer and overlays.
 */
const { colours, general } = nls;

/**
 * Builds the variable from a prefix: background("header") edits --header-background. The prefix
 * may include a part, as in "button-primary", but the label for that part has to be passed
 * separately. styleName adds the word for a background only to entries with this editor, so a
 * background that is listed through colour, such as --form-disabled-input-background, is named by
 * its heading and part alone.
 */
const background = (element: string, part?: string): Edited => ({
  editor: "background",
  part,
  names: { background: `--${element}-background` },
});
/**
 * Needs three variables with the same prefix: text("nav-bar") edits --nav-bar-color,
 * --nav-bar-font-size and --nav-bar-font-weight. Where the names don't follow this pattern, the
 * entry is written out, as for the page title, whose weight is --base-font-weight-bold. Elements
 * that list only a text colour use colour instead.
 */
const text = (element: string, part?: string): Edited => ({
  editor: "typography",
  part,
  names: { color: `--${element}-color`, size: `--${element}-font-size`, weight: `--${element}-font-weight` },
});
/**
 * Takes the full name of a variable, not a prefix. The selected editor is a single colour field,
 * so it serves for lone colours of many kinds and not just for selections. The widgets use it with
 * counted names: the first label in parts.widgets goes with --widget-1 and the second with
 * --widget-2, so a change in the order of those labels would attach them to other variables.
 */
const colour = (color: string, part?: string): Edited => ({ editor: "selected", part, names: { color } });
/**
 * Has the same shape as colour but names the hover editor, so a colour for hovering has to be
 * listed through this function to get that editor.
 */
const hover = (color: string, part?: string): Edited => ({ editor: "hover", part, names: { color } });
/**
 * The key must be size, as the size editor reads its variable from there. That editor limits the
 * value to between 0 and 10 rem.
 */
const size = (name: string, part?: string): Edited => ({ editor: "size", part, names: { size: name } });

/** All values that a brand can set, by element. */
export const sections: { heading: string; edited: Edited[] }[] = [
  {
    heading: heading.baseColors,
    edited: [
      colour("--base-color-primary", colours.primary),
      colour("--base-background-primary", colours.surface),
      colour("--base-background-tertiary", colours.page),
      colour("--base-text-secondary", colours.hint),
      colour("--color-white", colours.white),
      colour("--base-color-secondary", colours.secondary),
      colour("--base-color-secondary-text", colours.secondaryText),
      colour("--base-color-success", colours.success),
      colour("--base-color-warning", colours.warning),
      colour("--base-color-danger", colours.danger),
    ],
  },
  {
    heading: heading.application,
    edited: [
      {
        editor: "typography",
        part: general.text,
        names: { color: "--base-text-primary", size: "--base-font-size-medium", weight: "--base-font-weight-regular" },
      },
      {
        editor: "typography",
        part: parts.application["page-title"],
        names: { color: "--page-title-color", size: "--page-title-font-size", weight: "--base-font-weight-bold" },
      },
      {
        editor: "border",
        part: parts.application["base-border-default"],
        names: { color: "--base-border-default", radius: "--base-border-radius" },
      },
    ],
  },
  {
    heading: heading.baseVariables,
    edited: [
      size("--base-font-size-small", parts.application["font-size-small"]),
      size("--base-font-size-default", parts.application["font-size-default"]),
      size("--base-font-size-large", parts.application["font-size-large"]),
      size("--base-font-size-larger", parts.application["font-size-larger"]),
      size("--base-spacing", general.spacing),
    ],
  },
  {
    heading: heading.linkColors,
    edited: [colour("--link-base", parts.form.link), hover("--link-base-hover", parts["nav-bar"]["nav-hover"])],
  },
  {
    heading: heading.header,
    edited: [
      background("header"),
      text("header"),
      size("--header-icon-size", parts.header["icon-size"]),
      size("--header-height", parts.header["header-height"]),
      size("--header-mobile-height", parts.header["header-mobile-height"]),
    ],
  },
  {
    heading: heading.menu,
    edited: [
      { editor: "interaction", names: { type: "--menu-interaction" } },
      background("menu"),
      text("menu"),
      hover("--menu-hover", parts.menu["menu-hover"]),
      colour("--menu-selected", parts["nav-bar"]["nav-selected"]),
    ],
  },
  { heading: heading["welcome-box"], edited: [text("welcome-box")] },
  {
    heading: heading.footer,
    edited: [
      background("footer"),
      colour("--footer-color", general.text),
      colour("--footer-selected", parts["nav-bar"]["nav-selected"]),
      size("--footer-height", parts.footer["footer-height"]),
    ],
  },
  {
    heading: heading["nav-bar"],
    edited: [
      text("nav-bar", parts["nav-bar"].default),
      hover("--nav-bar-hover", parts["nav-bar"]["nav-hover"]),
      colour("--nav-bar-selected", parts["nav-bar"]["nav-selected"]),
    ],
  },
  {
    heading: heading.button,
    edited: [
      background("button-primary", parts.button.primary),
      colour("--button-primary-color", general.text),
      {
        editor: "border",
        part: parts.button.secondary,
        names: { color: "--button-secondary-border", width: "--button-secondary-border-width" },
      },
      colour("--button-tertiary-color", parts.button.tertiary),
      colour("--button-help-color", parts.button.help),
      size("--button-icon-size", parts.button["icon-size"]),
    ],
  },
  { heading: heading["button-set"], edited: [colour("--button-set-selected", parts["button-set"]["selected-button"])] },
  {
    heading: heading.form,
    edited: [
      text("section-header", parts.form["form-section-header"]),
      text("form-label", parts.form.label),
      colour("--form-info-text-color", parts.form["info-text"]),
      colour("--form-icon-color", parts.form.icon),
      colour("--form-disabled-input-background", parts.form["disabled-input"]),
      size("--form-line-height", general.lineHeight),
    ],
  },
  {
    heading: heading.table,
    edited: [
      background("table-header", parts.table.header),
      text("table-header", parts.table.header),
      text("table-body", parts.table.body),
    ],
  },
  {
    heading: heading["modal-window"],
    edited: [
      background("modal-window-header", parts["modal-window"].header),
      colour("--modal-window-header-color", general.text),
      {
        editor: "shadow",
        part: parts["modal-window"].body,
        names: { shadowColor: "--modal-window-shadow-color", shadow: "--modal-window-shadow" },
      },
    ],
  },
  {
    heading: heading.overlay,
    edited: [background("overlay-header", parts.overlay["overlay-header"]), colour("--overlay-header-color", general.text)],
  },
  {
    heading: heading["alert-message"],
    edited: [
      background("alert-message-header", parts["alert-message"].header),
      colour("--alert-message-header-color", general.text),
      colour("--alert-message-body-color", parts["alert-message"].body),
    ],
  },
  {
    heading: heading.accordion,
    edited: [
      background("accordion-header", parts.accordion.header),
      colour("--accordion-header-color", general.text),
      colour("--accordion-body-color", parts.accordion.body),
      colour("--accordion-disabled-background", parts.accordion["disabled-accordion-header"]),
    ],
  },
  {
    heading: heading.banner,
    edited: [
      background("banner"),
      colour("--banner-text-primary", general.text),
      colour("--banner-text-secondary", colours.hint),
      size("--banner-padding", general.spacing),
    ],
  },
  { heading: heading["review-banner"], edited: [colour("--review-banner-background"), colour("--review-banner-color", general.text)] },
  {
    heading: heading["confirm-screen"],
    edited: [background("confirm-success", parts["confirm-screen"].success), background("confirm-error", parts["confirm-screen"].error)],
  },
  {
    heading: heading["help-panel"],
    edited: [text("help-panel", parts["help-panel"].header), size("--help-panel-icon-size", parts["help-panel"]["icon-size"])],
  },
  { heading: heading.widgets, edited: Object.values(parts.widgets).map((part, at) => colour(`--widget-${at + 1}`, part)) },
  {
    heading: heading["scroll-bar"],
    edited: [colour("--scroll-bar-track", parts["scroll-bar"].scrolltrack), colour("--scroll-bar-thumb", parts["scroll-bar"].scrollthumb)],
  },
];

/** Returns the name of a style variable that users see, e.g. "Header: Background". */
export function styleName(variable: string): string {
  // The first entry that contains the variable decides the name, so a variable listed twice would
  // be named after the earlier one. For --header-background the part is undefined and drops out,
  // which leaves the heading and the word for a background. For --header-color only the heading
  // remains, so the colour, size and weight of the header's text share one name.
  for (const { heading, edited } of sections)
    for (const { editor, names, part } of edited)
      if (Object.values(names).includes(variable))
        return [heading, part, editor === "background" && general.background].filter(Boolean).join(": ");
  // A variable that no section lists is returned as it is, so the caller still has a text to show.
  return variable;
}

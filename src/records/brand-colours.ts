/*
 * Checks whether a brand's text stays readable on its backgrounds, by measuring contrast for a
 * fixed list of variable pairs. Each variable is first resolved to one or more colours, from the
 * brand's styles or else from defaults. Translucent colours are then blended with what lies below
 * them, and the resulting opaque colours are compared by luminance. The check stops at the first
 * pair that falls short and returns its variable names, not its colours.
 */
import type { BrandStyles } from "@/records/brands";

/** A text colour and the background below it, by the names of their style variables. */
interface BrandColours {
  text: string;
  ground: string;
}

/**
 * Texts that are checked against `--base-background-primary`.
 */
const onSurface = [
  "--base-text-primary",
  "--base-text-secondary",
  "--base-color-primary",
  "--base-color-danger",
  "--link-base",
  "--link-base-hover",
  "--button-tertiary-color",
  "--button-help-color",
  "--section-header-color",
  "--help-panel-color",
  "--form-label-color",
  "--form-info-text-color",
  "--table-body-color",
  "--nav-bar-color",
  "--accordion-body-color",
  "--alert-message-body-color",
];

/**
 * Texts that are checked against `--base-background-tertiary`. Some are also in `onSurface`, since
 * they must be readable on both.
 */
const onPage = ["--base-text-primary", "--base-text-secondary", "--base-color-primary", "--link-base", "--page-title-color"];

/**
 * The order matters: if several pairs fail, the earliest one is reported. A text with several
 * backgrounds needs a pair for each, like `--menu-color`.
 */
const pairs: [text: string, ground: string][] = [
  ...onSurface.map((text): [string, string] => [text, "--base-background-primary"]),
  ...onPage.map((text): [string, string] => [text, "--base-background-tertiary"]),
  ["--base-text-primary", "--color-white"],
  ["--color-white", "--base-color-primary"],
  ["--base-color-secondary-text", "--base-color-secondary"],
  ["--button-primary-color", "--button-primary-background"],
  ["--header-color", "--header-background"],
  ["--footer-color", "--footer-background"],
  ["--footer-selected", "--footer-background"],
  ["--menu-color", "--menu-background"],
  ["--menu-color", "--menu-hover"],
  ["--menu-selected", "--menu-background"],
  ["--welcome-box-color", "--menu-background"],
  ["--nav-bar-color", "--nav-bar-hover"],
  ["--table-header-color", "--table-header-background"],
  ["--modal-window-header-color", "--modal-window-header-background"],
  ["--overlay-header-color", "--overlay-header-background"],
  ["--alert-message-header-color", "--alert-message-header-background"],
  ["--accordion-header-color", "--accordion-header-background"],
  ["--banner-text-primary", "--banner-background"],
  ["--banner-text-secondary", "--banner-background"],
  ["--review-banner-color", "--review-banner-background"],
  ["--base-text-primary", "--confirm-success-background"],
  ["--base-text-primary", "--confirm-error-background"],
];

/**
 * The standard colour of a style variable, or the variable that it takes its colour from. Variables that aren't listed take the colour of
 * texts or surfaces.
 */
const standard: Record<string, string> = {
  "--base-text-primary": "#000000",
  "--base-text-secondary": "#667078",
  "--base-background-primary": "#ffffff",
  "--base-background-tertiary": "#f8f9fa",
  "--base-color-primary": "#17705e",
  "--base-color-danger": "#c92a2a",
  "--form-info-text-color": "--base-text-secondary",
  "--link-base": "--base-color-primary",
  "--link-base-hover": "--link-base",
  "--button-tertiary-color": "--base-color-primary",
  "--button-help-color": "--base-color-primary",
  "--button-primary-color": "--color-white",
  "--button-primary-background": "--base-color-primary",
  "--header-color": "--base-color-primary",
  "--footer-color": "--base-text-secondary",
  "--footer-selected": "--base-color-primary",
  "--menu-selected": "--base-color-primary",
  "--menu-hover": "--menu-background",
  "--welcome-box-color": "--menu-color",
  "--table-header-color": "--base-text-secondary",
  "--banner-text-secondary": "--banner-text-primary",
};

/**
 * Red, green and blue run from 0 to 255 and can be fractions after blending. Alpha runs from 0
 * (invisible) to 1 (opaque).
 */
type Colour = [red: number, green: number, blue: number, alpha: number];

/** Returns the colours in a style value: several for a gradient, none for `transparent`. */
const coloursIn = (text: string): Colour[] =>
  [...text.matchAll(/rgba?\(([^)]*)\)|#([\da-f]{6})/gi)].map(([, parts, code]) => {
    // Two hex digits per channel: `#17705e` gives 23, 112 and 94. The added 1 makes the colour
    // opaque.
    if (code) return [0, 2, 4].map((at) => Number.parseInt(code.slice(at, at + 2), 16)).concat(1) as Colour;
    // Accepts both notations, `255, 0, 0, 0.5` and `255 0 0 / 0.5`. Without a fourth part, the
    // colour is opaque.
    const [red = 0, green = 0, blue = 0, alpha = 1] = parts!.split(/[\s,/]+/).map(Number);
    return [red, green, blue, alpha];
  });

/**
 * Resolves a variable to at least one colour. A value without a readable colour, such as a number
 * or `transparent`, counts as not set. `standard` must not contain a cycle, or the recursion
 * wouldn't end.
 */
function coloursOf(styles: BrandStyles, name: string): Colour[] {
  const own = coloursIn(String(styles[name] ?? ""));
  if (own.length) return own;
  const kept = standard[name] ?? (/background|hover|white|secondary$/.test(name) ? "--base-background-primary" : "--base-text-primary");
  // Following a name looks at the brand's styles again, so a brand that only sets
  // `--base-color-primary` also changes `--link-base-hover`, by way of `--link-base`.
  return kept.startsWith("#") ? coloursIn(kept) : coloursOf(styles, kept);
}

/**
 * Blends a colour with the one below it, whose own alpha is ignored. Black with alpha 0.5 over
 * white gives 127.5 per channel.
 */
const over = ([red, green, blue, alpha]: Colour, [r, g, b]: Colour): Colour => {
  const mix = (above: number, below: number) => above * alpha + below * (1 - alpha);
  return [mix(red, r), mix(green, g), mix(blue, b), 1];
};

/**
 * Returns the relative luminance, from 0 for black to 1 for white. The channels are made linear
 * before they are weighted, because sRGB values aren't proportional to light.
 */
function luminance(colour: Colour): number {
  const [red = 0, green = 0, blue = 0] = colour
    .slice(0, 3)
    .map((part) => part / 255)
    .map((part) => (part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4));
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/** Returns the contrast ratio of two colours, from 1 (unreadable) to 21. */
function contrast(text: Colour, ground: Colour): number {
  // Sorting puts the lighter colour first, so the ratio is never below 1, whichever of the two is
  // the text.
  const [light = 0, dark = 0] = [luminance(text), luminance(ground)].sort((a, b) => b - a);
  // White on black gives 1.05 / 0.05 = 21. The added 0.05 also prevents a division by zero.
  return (light + 0.05) / (dark + 0.05);
}

/** The minimum contrast that people with low vision need. */
const enough = 4.5;

/** Returns the first text colour of a brand that can't be read on its background. Undefined if there is none. */
export function unreadableColours(styles: BrandStyles): BrandColours | undefined {
  const [surface] = coloursOf(styles, "--base-background-primary");
  // One failing combination is enough: each colour of a gradient must contrast with each colour of
  // the text. A ratio of exactly 4.5 passes.
  const found = pairs.find(([text, ground]) =>
    coloursOf(styles, ground).some((shown) => {
      // The background has to be blended first, because the text is then blended with the result.
      const below = over(shown, surface!);
      return coloursOf(styles, text).some((colour) => contrast(over(colour, below), below) < enough);
    }),
  );
  return found && { text: found[0], ground: found[1] };
}

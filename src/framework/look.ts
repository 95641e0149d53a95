import type { CSSVariablesResolver, MantineColorsTuple, MantineThemeOverride } from "@mantine/core";

/**
 * The style variables that a bank's brand can set, with the standard look as their defaults. All colours of the app are derived from them.
 */
const surface = "var(--base-background-primary, #fff)";
const ink = "var(--base-text-primary, #000)";
const colours = {
  brand: "var(--base-color-primary, #17705e)",
  green: "var(--base-color-success, #2b8a3e)",
  yellow: "var(--base-color-warning, #d9780a)",
  red: "var(--base-color-danger, #c92a2a)",
};
const font = "var(--base-font-family, system-ui), system-ui, -apple-system, 'Segoe UI', Roboto, 'Noto Sans', sans-serif";
const corner = "var(--base-border-radius, 0.5rem)";
const space = "var(--base-spacing, 1rem)";

const mixed = (share: number, colour: string, other: string) => `color-mix(in srgb, ${colour} ${share}%, ${other})`;

/**
 * Returns ten shades, from close to the background's colour to close to the text's, so that they also suit a dark background. The seventh
 * is the colour itself.
 */
const shadesOf = (colour: string) =>
  [
    ...[7, 15, 31, 48, 65, 79].map((share) => mixed(share, colour, surface)),
    colour,
    ...[80, 63, 46].map((share) => mixed(share, colour, ink)),
  ] as unknown as MantineColorsTuple;

/** Slightly blue. The seventh is for hints, which must be readable on every background. */
const gray = [2.7, 5.4, 8.5, 13, 19, 33, 66, 78, 88, 97].map((share) =>
  mixed(share, "var(--base-text-primary, #14212b)", surface),
) as unknown as MantineColorsTuple;

/**
 * The values behind the theme's style variables. In the built app, they are in the style sheet, and this contains only the variables'
 * names.
 */
export const look: MantineThemeOverride = {
  white: `var(--color-white, ${surface})`,
  black: ink,
  colors: {
    gray,
    brand: shadesOf(colours.brand),
    green: shadesOf(colours.green),
    yellow: shadesOf(colours.yellow),
    red: shadesOf(colours.red),
  },
  fontFamily: font,
  fontSizes: {
    xs: "var(--base-font-size-small, 0.75rem)",
    sm: "var(--base-font-size-default, 0.875rem)",
    md: "var(--base-font-size-medium, 1rem)",
    lg: "var(--base-font-size-large, 1.125rem)",
    xl: "var(--base-font-size-larger, 1.25rem)",
  },
  fontWeights: { regular: "var(--base-font-weight-regular, 400)", bold: "var(--base-font-weight-bold, 700)" },
  headings: { fontFamily: font, fontWeight: "var(--base-font-weight-bold, 600)" },
  radius: { xs: `calc(${corner} / 4)`, sm: `calc(${corner} / 2)`, md: corner, lg: `calc(${corner} * 1.5)` },
  spacing: {
    xs: `calc(${space} / 2)`,
    sm: `calc(${space} * 0.75)`,
    md: space,
    lg: `calc(${space} * 1.5)`,
    xl: `calc(${space} * 2)`,
  },
};

/** The theme's values for the library's variables that are named after a purpose, e.g. the colour of links. */
export const styleVariables: CSSVariablesResolver = () => ({
  variables: {},
  light: {
    "--mantine-color-body": surface,
    "--mantine-color-success": "var(--mantine-color-green-6)",
    "--mantine-color-anchor": `var(--link-base, ${colours.brand})`,
    "--mantine-color-default": `var(--base-color-secondary, ${surface})`,
    "--mantine-color-default-color": `var(--base-color-secondary-text, ${ink})`,
    "--mantine-color-default-hover": mixed(3, "var(--mantine-color-default-color)", "var(--mantine-color-default)"),
    "--mantine-color-default-border": "var(--base-border-default, var(--mantine-color-gray-4))",
    "--mantine-color-dimmed": "var(--base-text-secondary, var(--mantine-color-gray-6))",
    "--mantine-color-placeholder": "var(--mantine-color-dimmed)",
    // Only its border shows where a field is, so the border needs a contrast of 3:1. Halfway between the colours of text and background, it
    // has that on light and on dark backgrounds.
    "--field-border": mixed(50, "var(--field-ink, var(--base-text-primary, #14212b))", surface),
  },
  dark: {},
});

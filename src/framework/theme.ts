import { type ComboboxProps, type CSSVariablesResolver, createTheme, type MantineColorsTuple } from "@mantine/core";
import { flushSync } from "react-dom";

/** What a bank's brand may set as style variables, and the standard look in its place. All colours of the app follow from these. */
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

/** From nearly the surface to nearly the ink, so that they serve on a dark surface, too. The seventh is the colour itself. */
const shadesOf = (colour: string) =>
  [
    ...[7, 15, 31, 48, 65, 79].map((share) => mixed(share, colour, surface)),
    colour,
    ...[80, 63, 46].map((share) => mixed(share, colour, ink)),
  ] as unknown as MantineColorsTuple;

/** A little blue. The seventh carries hints, which have to be read on every ground. */
const gray = [2.7, 5.4, 8.5, 13, 19, 33, 66, 78, 88, 97].map((share) =>
  mixed(share, "var(--base-text-primary, #14212b)", surface),
) as unknown as MantineColorsTuple;

/** A window's own look, by the name of its style variables. */
const window = (name: string) => ({
  header: {
    background: `var(--${name}-header-background, var(--mantine-color-body))`,
    color: `var(--${name}-header-color, inherit)`,
  },
  content: { boxShadow: `var(--${name}-shadow, 0 1rem 3rem) var(--${name}-shadow-color, rgba(0, 0, 0, 0.2))` },
});

/** What is to be ticked is aligned by its words, not by its box. */
const ticked = { styles: { labelWrapper: { alignSelf: "baseline" } } };

/** A list opens where there is more room, and is told how much that is. */
const besideField: ComboboxProps["middlewares"] = {
  flip: { fallbackStrategy: "bestFit" },
  size: {
    padding: 5,
    apply: ({ availableHeight, elements }) => elements.floating.style.setProperty("--list-room", `${availableHeight}px`),
  },
};

export const theme = createTheme({
  white: `var(--color-white, ${surface})`,
  black: ink,
  colors: {
    gray,
    brand: shadesOf(colours.brand),
    green: shadesOf(colours.green),
    yellow: shadesOf(colours.yellow),
    red: shadesOf(colours.red),
  },
  primaryColor: "brand",
  primaryShade: 6,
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
  defaultRadius: "md",
  components: {
    SegmentedControl: {
      styles: {
        root: { maxWidth: "100%" },
        control: { flex: "1 1 auto" },
        label: { whiteSpace: "normal", height: "100%", alignContent: "center" }, // beside one of two lines, too
        indicator: { background: "var(--button-set-selected, var(--mantine-color-white))" },
      },
    },
    Checkbox: ticked,
    Radio: ticked,
    Switch: ticked,
    Modal: { styles: window("modal-window") },
    Drawer: { styles: window("overlay") },
    // A long text needs a second line, not an end in the middle of a word. Some fonts write a word's last sign beside it.
    Button: {
      styles: {
        root: {
          alignItems: "center",
          height: "auto",
          minHeight: "var(--button-height, var(--button-height-sm))",
        },
        inner: { flex: 1 },
        label: { overflow: "visible", whiteSpace: "normal", height: "auto", paddingBlock: "0.25rem", lineHeight: 1.25 },
      },
    },
    // Where there is room neither above nor below, it may cover what it belongs to. And it takes the focus before it has its place: the page, which
    // brings that into view, would be scrolled to its head.
    Popover: { defaultProps: { floatingStrategy: "fixed", middlewares: { shift: { crossAxis: true } } } },
    // A list that nobody has opened would be drawn, and its place be reckoned, with every field that has one.
    Combobox: { defaultProps: { keepMounted: false, floatingStrategy: "absolute", middlewares: besideField } },
    // The arrow that opens it marks the present choice at once, and goes on from there: the list has to be drawn by then.
    Select: { defaultProps: { onDropdownOpen: () => flushSync(() => {}) } },
    // The placeholder is no item of the menu, which a screen reader takes amiss.
    Menu: { defaultProps: { withInitialFocusPlaceholder: false } },
    // The page has one header. That of a window isn't found beside it.
    ModalHeader: { defaultProps: { role: "presentation" } },
    DrawerHeader: { defaultProps: { role: "presentation" } },
  },
  cursorType: "pointer",
  respectReducedMotion: true,
});

/** The theme's colours for what the library names by its use. */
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
  },
  dark: {},
});

import { createTheme, type MantineColorsTuple } from "@mantine/core";

/** All that a bank's own look changes: every colour, font, corner and space of the app follows from this record. */
export interface Brand {
  /** From the lightest to the darkest; the seventh carries buttons and links. */
  colours: MantineColorsTuple;
  font: string;
  corner: string;
  space: string;
}

export const standardBrand: Brand = {
  colours: ["#eef6f4", "#dbebe7", "#b3d6cd", "#88c0b2", "#5fa998", "#3f9480", "#17705e", "#125a4c", "#0e473c", "#0a342c"],
  font: "system-ui, -apple-system, 'Segoe UI', Roboto, 'Noto Sans', sans-serif",
  corner: "0.5rem",
  space: "1rem",
};

/** The shades that carry hints and errors are dark enough to read on white. */
const gray = ["#f8f9fa", "#f1f3f5", "#e9ecef", "#dee2e6", "#ced4da", "#adb5bd", "#667078", "#495057", "#343a40", "#212529"] as const;
const red = ["#fff5f5", "#ffe3e3", "#ffc9c9", "#ffa8a8", "#ff8787", "#f03e3e", "#c92a2a", "#b02525", "#9c2020", "#861b1b"] as const;

export const themeOf = (brand: Brand) =>
  createTheme({
    colors: { brand: brand.colours, gray, red },
    primaryColor: "brand",
    primaryShade: 6,
    fontFamily: brand.font,
    headings: { fontFamily: brand.font, fontWeight: "600" },
    radius: { xs: `calc(${brand.corner} / 4)`, sm: `calc(${brand.corner} / 2)`, md: brand.corner, lg: `calc(${brand.corner} * 1.5)` },
    spacing: {
      xs: `calc(${brand.space} / 2)`,
      sm: `calc(${brand.space} * 0.75)`,
      md: brand.space,
      lg: `calc(${brand.space} * 1.5)`,
      xl: `calc(${brand.space} * 2)`,
    },
    defaultRadius: "md",
    components: {
      // A long text needs a second line, not an end in the middle of a word.
      Button: {
        styles: {
          root: {
            display: "inline-flex", // the text of a link stands in the middle, too
            alignItems: "center",
            height: "auto",
            minHeight: "var(--button-height, var(--button-height-sm))",
          },
          inner: { flex: 1 },
          label: { whiteSpace: "normal", height: "auto", paddingBlock: "0.25rem", lineHeight: 1.25 },
        },
      },
      // The placeholder is no item of the menu, which a screen reader takes amiss.
      Menu: { defaultProps: { withInitialFocusPlaceholder: false } },
    },
    cursorType: "pointer",
    respectReducedMotion: true,
  });

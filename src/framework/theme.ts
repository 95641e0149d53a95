import { type ComboboxProps, createTheme } from "@mantine/core";
import { look } from "./look.ts";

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
    padding: { top: 61, bottom: 5 }, // the header's height, too
    apply: ({ availableHeight, elements }) => elements.floating.style.setProperty("--list-room", `${availableHeight}px`),
  },
};

export const theme = createTheme({
  ...look,
  primaryColor: "brand",
  primaryShade: 6,
  defaultRadius: "md",
  components: {
    // A page waits for it as for a `<LoadingMark />`.
    Skeleton: { defaultProps: { "data-coming": true } },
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
    Combobox: { defaultProps: { keepMounted: false, floatingStrategy: "absolute", middlewares: besideField, shadow: "md" } },
    // The placeholder is no item of the menu, which a screen reader takes amiss.
    Menu: { defaultProps: { withInitialFocusPlaceholder: false, shadow: "md" } },
    // The page has one header. That of a window isn't found beside it.
    ModalHeader: { defaultProps: { role: "presentation" } },
    DrawerHeader: { defaultProps: { role: "presentation" } },
  },
  cursorType: "pointer",
  respectReducedMotion: true,
});

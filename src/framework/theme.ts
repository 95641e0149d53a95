import { type ComboboxProps, createTheme } from "@mantine/core";
import { look } from "./look.ts";

/** Styles for a kind of window, e.g. a dialog. `name` is the prefix of its style variables. */
const window = (name: string) => ({
  header: {
    background: `var(--${name}-header-background, var(--mantine-color-body))`,
    color: `var(--${name}-header-color, inherit)`,
  },
  content: { boxShadow: `var(--${name}-shadow, 0 1rem 3rem) var(--${name}-shadow-color, rgba(0, 0, 0, 0.2))` },
});

/** Aligns checkboxes and the like by the first line of their label, not by their box. */
const ticked = { styles: { labelWrapper: { alignSelf: "baseline" } } };

/** Opens a field's list on the side that has more room, and tells the style sheet how much that is. */
const besideField: ComboboxProps["middlewares"] = {
  flip: { fallbackStrategy: "bestFit" },
  size: {
    padding: { top: 61, bottom: 5 }, // includes the header's height
    apply: ({ availableHeight, elements }) => elements.floating.style.setProperty("--list-room", `${availableHeight}px`),
  },
};

export const theme = createTheme({
  ...look,
  primaryColor: "brand",
  primaryShade: 6,
  defaultRadius: "md",
  components: {
    // Marks a skeleton as loading, like `<LoadingMark />`.
    Skeleton: { defaultProps: { "data-coming": true } },
    SegmentedControl: {
      styles: {
        root: { maxWidth: "100%" },
        control: { flex: "1 1 auto" },
        label: { whiteSpace: "normal", height: "100%", alignContent: "center" }, // also next to a label with two lines
        indicator: { background: "var(--button-set-selected, var(--mantine-color-white))" },
      },
    },
    Checkbox: ticked,
    Radio: ticked,
    Switch: ticked,
    Modal: { styles: window("modal-window") },
    Drawer: { styles: window("overlay") },
    // A long label wraps instead of being cut off in the middle of a word. In some fonts, a word's last character extends beyond its box,
    // so overflow is visible.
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
    // If there is no room above or below, a popover may cover the element that it belongs to. It gets the focus before it's positioned.
    // Unless it's `fixed`, the page would scroll to the top to bring it into view.
    Popover: { defaultProps: { floatingStrategy: "fixed", middlewares: { shift: { crossAxis: true } } } },
    // Otherwise, the list of every field would be rendered and positioned, even if it's never opened.
    Combobox: { defaultProps: { keepMounted: false, floatingStrategy: "absolute", middlewares: besideField, shadow: "md" } },
    // The placeholder isn't a menu item, and screen readers expect only such items in a menu.
    Menu: { defaultProps: { withInitialFocusPlaceholder: false, shadow: "md" } },
    // A page has one header. Without this role, screen readers would also list that of a window.
    ModalHeader: { defaultProps: { role: "presentation" } },
    DrawerHeader: { defaultProps: { role: "presentation" } },
  },
  cursorType: "pointer",
  respectReducedMotion: true,
});

import { existsSync } from "node:fs";
import type { Plugin } from "vite";

/**
 * Loads the style sheet of a library's element together with the element. So it needs no import, and pages don't load the styles of other
 * elements.
 */
export const elementStyles = () =>
  ({
    name: "element-styles",
    transform: {
      filter: { id: /@mantine\/.*\.css\.mjs$/ },
      handler(code, id) {
        return { code: `import "${sheetOf(id)}";\n${code}`, map: null, moduleSideEffects: true };
      },
    },
  }) satisfies Plugin;

function sheetOf(id: string): string {
  const [, folder, element] = /(.*@mantine\/\w+)\/.*?(\w[\w-]*?)(?:\.module)?\.css\.mjs$/.exec(id)!;
  const own = `${folder}/styles/${element}.layer.css`;
  return existsSync(own) ? own : `${folder}/styles.layer.css`;
}

const rule = /[^{};]*\{[^{}]*\}/g;

/** Parts of selectors in rules that no page needs. For example, users can't choose a dark mode, and a dark brand only has other colours. */
async function unused(): Promise<string[]> {
  const { ActionIcon, Button, Input, Loader } = await import("@mantine/core");
  const joinedButtons = [ActionIcon, Button].flatMap(({ classes }) => [classes.group, classes.groupSection]);
  const { barsLoader, bar, dotsLoader, dot } = Loader.classes; // the app's loading indicator is a ring
  const { success, bottomSection } = Input.classes; // no field marks a valid entry, or has buttons below the entry within its frame
  const classes = [...joinedButtons, barsLoader, bar, dotsLoader, dot, success, bottomSection];
  return ["[data-mantine-color-scheme='dark']", "[data-success]", "[data-with-bottom-section]", ...classes.map((name) => `.${name}`)];
}

/** Removes the library's styles that no page uses. */
export const lightStyles = () =>
  ({
    name: "light-styles",
    enforce: "pre",
    transform: {
      filter: { id: /@mantine\/.*\.css$/ },
      async handler(code) {
        const parts = await unused();
        const isUnused = (selector: string) => parts.some((part) => selector.includes(part));
        const selectorsOf = (rule: string) => rule.split("{")[0]!.split(/,(?![^(]*\))/);
        return { code: code.replace(rule, (rule) => (selectorsOf(rule).every(isUnused) ? "" : rule)), map: null };
      },
    },
  }) satisfies Plugin;

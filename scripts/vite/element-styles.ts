import { existsSync } from "node:fs";
import type { Plugin } from "vite";

/** Brings the style sheet of a library's element along with the element, so that nobody imports it and no page loads another's. */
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

/** What only stands in rules that no page of ours needs: nobody chooses a dark page here, and a dark brand is a matter of its colours. */
async function unused(): Promise<string[]> {
  const { ActionIcon, Button, Input, Loader } = await import("@mantine/core");
  const joinedButtons = [ActionIcon, Button].flatMap(({ classes }) => [classes.group, classes.groupSection]);
  const { barsLoader, bar, dotsLoader, dot } = Loader.classes; // ours is a ring
  const { success, bottomSection } = Input.classes; // no field praises its entry, or has buttons below it in its frame
  const classes = [...joinedButtons, barsLoader, bar, dotsLoader, dot, success, bottomSection];
  return ["[data-mantine-color-scheme='dark']", "[data-success]", "[data-with-bottom-section]", ...classes.map((name) => `.${name}`)];
}

/** Leaves out of the library's styles what no page of ours ever shows. */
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

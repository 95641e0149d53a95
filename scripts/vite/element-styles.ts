import { existsSync } from "node:fs";
import type { Plugin } from "vite";

/** Libraries whose elements share one style sheet: the module that it comes with. */
const whole: Record<string, string> = {
  "@xyflow/react/dist/index.js": "@xyflow/react/dist/style.css",
};

/** Brings the style sheet of a library's element along with the element, so that nobody imports it and no page loads another's. */
export const elementStyles = () =>
  ({
    name: "element-styles",
    transform: {
      filter: { id: /@mantine\/.*\.css\.mjs$|@xyflow\/react\/dist\/index\.js$/ },
      handler(code, id) {
        return { code: `import "${sheetOf(id)}";\n${code}`, map: null, moduleSideEffects: true };
      },
    },
  }) satisfies Plugin;

function sheetOf(id: string): string {
  const shared = Object.keys(whole).find((module) => id.endsWith(module));
  if (shared) return whole[shared]!;
  const [, folder, element] = /(.*@mantine\/\w+)\/.*?(\w[\w-]*?)(?:\.module)?\.css\.mjs$/.exec(id)!;
  const own = `${folder}/styles/${element}.layer.css`;
  return existsSync(own) ? own : `${folder}/styles.layer.css`;
}

/** Rules for a dark page: nobody chooses one here, and a dark brand is a matter of its colours. */
const forDark = /[^{};]*\[data-mantine-color-scheme='dark'\][^{};]*\{[^{}]*\}/g;
const isForDarkOnly = (rule: string) =>
  rule
    .split("{")[0]!
    .split(/,(?![^(]*\))/)
    .every((selector) => selector.includes("='dark'"));

/** Leaves out of the library's styles what no page of ours ever shows. */
export const lightStyles = () =>
  ({
    name: "light-styles",
    enforce: "pre",
    transform: {
      filter: { id: /@mantine\/.*\.css$/ },
      handler: (code) => ({
        code: code.replace(forDark, (rule) => (isForDarkOnly(rule) ? "" : rule)),
        map: null,
      }),
    },
  }) satisfies Plugin;

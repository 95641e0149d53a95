import { readFileSync, writeFileSync } from "node:fs";
import { pathToFileURL } from "node:url";
import { filesIn } from "./sources.mjs";

const record = "src/screens.d.ts";
const roots = /^(framework\/elements|components|extensions\/components|lzn\/\w+\/components)\//;

/** The files of all components that can be opened by name, relative to `src`. */
export const screenFiles = () =>
  filesIn("src")
    .map((file) => file.slice("src/".length))
    .filter((file) => roots.test(file) && /\.(screen|flow)\.tsx$/.test(file));

/**
 * Writes `src/screens.d.ts`, which contains the components that can be opened by name and the types of their parameters. It follows from
 * the paths of the files, so it isn't under version control.
 */
export function writeScreens() {
  /** @type {Map<string, Map<string, string[]>>} The screens of each name by their families. */
  const found = new Map();
  for (const file of screenFiles()) {
    const [name = "", kind] = file.split("/").at(-1)?.split(".") ?? [];
    const screen = `typeof import("./${file.replace(/\.tsx$/, "")}").default`;
    const family = file.replace(roots, "").split("/").slice(0, -2).join("/");
    const add = (/** @type {string} */ component, part = "") => {
      const families = found.get(component) ?? found.set(component, new Map()).get(component);
      families?.set(family, [...(families.get(family) ?? []), screen + part]);
    };
    if (kind === "screen") add(name);
    else {
      add(name, '["form"]');
      add(`review-${name}`, '["review"]');
    }
  }
  const lines = [...found]
    .flatMap(([name, families]) => [
      /** @type {const} */ ([name, [...families.values()].flat()]),
      ...(families.size > 1 ? [...families].map(([family, screens]) => /** @type {const} */ ([`${family}/${name}`, screens])) : []),
    ])
    .sort(([a], [b]) => (a < b ? -1 : 1))
    .map(([name, screens]) => `    ${JSON.stringify(name)}: ${screens.join(" | ")};`);
  const text = `import "@/framework/screen";\n\ndeclare module "@/framework/screen" {\n  interface Screens {\n${lines.join("\n")}\n  }\n}\n`;
  if (text !== before()) writeFileSync(record, text);
}

function before() {
  try {
    return readFileSync(record, "utf8");
  } catch {
    return "";
  }
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? "").href) writeScreens();

import type { Plugin } from "vite";
import { screenFiles, writeScreens } from "../screens.mjs";

const list = "virtual:screens";

/** Families whose screens a home page shows at once. Their tables are part of the list. */
const atOnce = ["core", "widgets"];

/**
 * Tells the registry where the screens are, with a table for each family that says how to load them. A single table with the files of all
 * screens would make every page larger with each new screen.
 */
export const screens = (): Plugin => ({
  name: "screens",
  resolveId: (id) => (id.startsWith(list) ? `\0${id}` : undefined),
  load(id) {
    if (!id.startsWith(`\0${list}`)) return;
    const families = new Map<string, string[]>();
    for (const file of screenFiles()) families.set(familyOf(file), [...(families.get(familyOf(file)) ?? []), file]);
    const family = id.slice(list.length + 2);
    if (family) {
      const loads = families.get(family)!.map((file) => `  ${JSON.stringify(placeOf(file))}: () => import("/src/${file}"),\n`);
      return `export default {\n${loads.join("")}};`;
    }
    const rows = [...families].map(([name, files]) => {
      const load = atOnce.includes(name) ? `() => ${name}` : `() => import("${list}/${name}").then((table) => table.default)`;
      return `  [${JSON.stringify(files.map(placeOf).join(" "))}, ${load}],\n`;
    });
    return `${atOnce.map((name) => `import ${name} from "${list}/${name}";\n`).join("")}export default [\n${rows.join("")}];`;
  },
  configureServer({ watcher, moduleGraph, ws }) {
    writeScreens();
    const changed = (file: string) => {
      writeScreens();
      if (!/\.(screen|flow)\.tsx$/.test(file)) return;
      for (const [id, module] of moduleGraph.idToModuleMap) if (id.startsWith(`\0${list}`)) moduleGraph.invalidateModule(module);
      ws.send({ type: "full-reload" });
    };
    watcher.on("add", changed).on("unlink", changed);
  },
});

/** The folder below the root of the screens. The bank's and the markets' variants have the same family as the product's screens. */
const familyOf = (file: string) => /^(?:framework\/elements|(?:.+?\/)?components)\/([^/]+)/.exec(file)![1]!;

/** The path of a screen, e.g. `loans/loan-schedule/` if the screen is named like its folder. The path of a flow ends with an asterisk. */
const placeOf = (file: string) =>
  file.replace(/([^/]+)\/(\1\.)/, "$1/.").replace(/\.(screen|flow)\.tsx$/, (_, kind) => (kind === "flow" ? "*" : ""));

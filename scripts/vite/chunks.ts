import { resolve } from "node:path";
import { build, type Plugin, type Rolldown } from "vite";
import { elementStyles } from "./element-styles.ts";

/**
 * Puts all that a page starts with into one file, and what many screens share into another, so that no other screen makes a page
 * larger. A later page's file holds what it needs beyond the earlier ones.
 */
export const chunks = (pages: string[]): Plugin => ({
  name: "chunks",
  apply: "build",
  async config() {
    const starts = await Promise.all(pages.map(modulesOf));
    const groups = starts.map((modules, index) => ({ name: "start", test: (id: string) => modules.has(id), priority: 10 - index }));
    const elements = { name: "elements", test: /@mantine\/core|src\/framework\/elements\/api/, minShareCount: 10 };
    return {
      build: {
        modulePreload: {
          polyfill: false,
          // The registry names what each screen needs; what every page has already would only make it longer.
          resolveDependencies: (file, needed, { hostType }) =>
            hostType === "js" ? needed.filter((other) => other !== file && !other.includes("/start-")) : needed,
        },
        rolldownOptions: { output: { codeSplitting: { groups: [...groups, elements] } } },
      },
    };
  },
});

/** What a page runs before anything is opened in it. */
async function modulesOf(page: string): Promise<Set<string>> {
  const modules = new Set<string>();
  const collect: Rolldown.Plugin = {
    name: "modules-of-a-page",
    generateBundle(_, bundle) {
      const take = (file: string) => {
        const chunk = bundle[file];
        if (chunk?.type !== "chunk" || chunk.moduleIds.every((id) => modules.has(id))) return;
        for (const id of chunk.moduleIds) modules.add(id);
        chunk.imports.forEach(take);
      };
      for (const chunk of Object.values(bundle)) if (chunk.type === "chunk" && chunk.isEntry) take(chunk.fileName);
    },
  };
  await build({
    configFile: false,
    logLevel: "silent",
    resolve: { tsconfigPaths: true },
    plugins: [elementStyles(), collect],
    build: { write: false, minify: false, rolldownOptions: { input: page, external: /framework\/registry$/ } },
  });
  modules.delete(resolve(page)); // it may wait for a module that needs the others
  return modules;
}

import { resolve } from "node:path";
import { build, type Plugin, type Rolldown } from "vite";
import { elementStyles } from "./element-styles.ts";

/**
 * Puts all that a page starts with into one file, and what many screens share into another, so that no other screen makes a page
 * larger. A later page's file holds what it needs beyond the earlier ones. What a page's own parts load soon stays in small files.
 */
export const chunks = (pages: string[]): Plugin => ({
  name: "chunks",
  apply: "build",
  async config() {
    const found = await Promise.all(pages.map(modulesOf));
    const starts = found.map(({ start }, index) => ({ name: "start", test: (id: string) => start.has(id), priority: 10 - index }));
    const soon = { name: "soon", test: (id: string) => found.some((page) => page.soon.has(id)), entriesAware: true, priority: 1 };
    const elements = { name: "elements", test: /@mantine\/core|src\/framework\/elements\/api/, minShareCount: 10 };
    const icons = { name: "icons", test: /@tabler\/icons-react\/dist\/esm\/icons\//, minShareCount: 3 };
    return {
      build: {
        modulePreload: {
          polyfill: false,
          // The registry names all that a screen needs, so that it comes at once. What every page has already would only make it longer.
          resolveDependencies: (file, needed, { hostType }) =>
            hostType === "js" ? needed.filter((other) => other !== file && !/\/start-|\/rolldown-runtime-.*\.js$/.test(other)) : needed,
        },
        rolldownOptions: {
          output: {
            codeSplitting: { groups: [...starts, soon, elements, icons] },
            chunkFileNames: ({ name }) => `assets/${name.split("~")[0]}-[hash].js`, // without the names of all that share it
          },
        },
      },
    };
  },
});

/** What a page runs at its start, and what its own parts load soon after, before any screen is opened. */
async function modulesOf(page: string) {
  const start = new Set<string>();
  const soon = new Set<string>();
  const collect: Rolldown.Plugin = {
    name: "modules-of-a-page",
    generateBundle(_, bundle) {
      const chunks = Object.values(bundle).filter((chunk) => chunk.type === "chunk");
      const take = (chunk: Rolldown.OutputChunk) => {
        if (chunk.moduleIds.every((id) => start.has(id))) return;
        for (const id of chunk.moduleIds) start.add(id);
        for (const other of chunks) if (chunk.imports.includes(other.fileName)) take(other);
      };
      for (const chunk of chunks) if (chunk.isEntry) take(chunk);
      for (const id of chunks.flatMap(({ moduleIds }) => moduleIds)) if (!start.has(id)) soon.add(id);
    },
  };
  await build({
    configFile: false,
    logLevel: "silent",
    resolve: { tsconfigPaths: true },
    plugins: [elementStyles(), collect],
    build: { write: false, minify: false, rolldownOptions: { input: page, external: /framework\/registry$/ } },
  });
  start.delete(resolve(page)); // it may wait for a module that needs the others
  return { start, soon };
}

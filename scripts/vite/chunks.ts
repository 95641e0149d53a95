import { resolve } from "node:path";
import { build, type Plugin, type Rolldown } from "vite";
import { elementStyles } from "./element-styles.ts";
import { translations } from "./translations.ts";

/** Files that every page loads anyway. They would only make the lists of a screen's files longer. */
const onEveryPage = /\/(start|preload|rolldown-runtime)-.{7}\.js$/;

/**
 * Puts everything that a page needs at its start into one file, what its later parts need into others, and what many screens share into
 * another. So a new screen never makes a page larger. Each file only contains what the earlier ones lack. Everything else that the pages
 * may load is grouped as if there were no screens.
 */
export const chunks = (pages: string[], parts: (string | string[])[]): Plugin => ({
  name: "chunks",
  apply: "build",
  enforce: "pre",
  async config() {
    const found = await Promise.all([...pages, ...parts].map(modulesOf));
    const entries = pages.map((page) => resolve(page)); // they may wait for a module that needs the others
    const starts = found.map(({ start }, index) => ({
      name: index ? "part" : "start",
      test: (id: string) => start.has(id) && !entries.includes(id),
      priority: 10 * (10 - index),
    }));
    const soon = {
      debugName: "soon",
      name: (id: string) => found.map((page) => page.soon.get(id)).find(Boolean) ?? null,
      priority: 65,
    };
    // Modules that one part needs at its start and another one later. In a file of their own, they don't bring along other code that is
    // only needed later, e.g. the whole calendar with one of its helpers. This includes the library's hooks, which other elements use.
    const shared = {
      name: "shared",
      test: (id: string) =>
        found.some(({ soon }) => soon.has(id)) && (/@mantine\/hooks/.test(id) || found.some(({ start }) => start.has(id))),
      priority: 66,
    };
    // The start waits for texts that this module loads, so the module can't be part of the start.
    const preload = { name: "preload", test: /src\/framework\/load-code/, priority: 110 };
    const elements = { name: "elements", test: /@mantine\/core|src\/framework\/elements\/api/, minShareCount: 10 };
    const icons = { name: "icons", test: /@tabler\/icons-react\/dist\/esm\/icons\//, minShareCount: 3 };
    return {
      build: {
        modulePreload: {
          polyfill: false,
          // The registry lists all files that a screen needs, so that they load at the same time.
          resolveDependencies: (file, needed, { hostId, hostType }) =>
            hostType === "js" ? [file, ...needed.filter((other) => ![file, hostId].includes(other) && !onEveryPage.test(other))] : needed,
        },
        rolldownOptions: {
          output: {
            codeSplitting: { groups: [preload, ...starts, shared, soon, elements, icons] },
            // The names of all modules that share the file are left out, because the registry contains nearly a thousand file names.
            chunkFileNames: ({ name }) => `assets/${name.split("~")[0]}-[hash:7].js`,
          },
        },
      },
    };
  },
});

/** The modules that a page runs at its start, and those that its own parts load soon afterwards, before any screen is opened. */
async function modulesOf(page: string | string[]) {
  const start = new Set<string>();
  const soon = new Map<string, string>();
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
      for (const { name, moduleIds } of chunks) for (const id of moduleIds) if (!start.has(id)) soon.set(id, `soon-${name}`);
    },
  };
  await build({
    configFile: false,
    logLevel: "silent",
    resolve: { tsconfigPaths: true },
    plugins: [elementStyles(), translations(), collect],
    build: { write: false, minify: false, rolldownOptions: { input: page, external: /framework\/registry$|^virtual:translations\// } },
  });
  return { start, soon };
}

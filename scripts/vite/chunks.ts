import { resolve } from "node:path";
import { build, type Plugin } from "vite";
import { elementStyles } from "./element-styles.ts";

/**
 * Puts what a page starts with into one file, which no other screen makes larger, and what many screens share into another.
 * The first page given comes first; the next one's file holds what it needs beyond that.
 */
export const chunks = (pages: string[]): Plugin => ({
  name: "chunks",
  apply: "build",
  async config() {
    const starts = await Promise.all(pages.map(modulesOf));
    const groups = starts.map((modules, index) => ({
      name: "start",
      test: (id: string) => modules.has(id),
      priority: pages.length - index,
    }));
    const elements = { name: "elements", test: /@mantine\/core|src\/framework\/elements\/api/, minShareCount: 10 };
    return { build: { rolldownOptions: { output: { codeSplitting: { groups: [...groups, elements] } } } } };
  },
});

/** The modules that a page runs at its start, with the libraries of those that its first module imports later by itself. */
async function modulesOf(page: string): Promise<Set<string>> {
  const entry = resolve(page);
  const found = new Set<string>();
  await build({
    configFile: false,
    logLevel: "silent",
    resolve: { tsconfigPaths: true },
    plugins: [
      elementStyles(),
      {
        name: "modules-of-a-page",
        generateBundle(_, bundle) {
          const taken = new Set<string>();
          const take = (file: string, wanted: RegExp) => {
            const chunk = bundle[file];
            if (chunk?.type !== "chunk" || taken.has(file)) return;
            taken.add(file);
            for (const id of chunk.moduleIds) if (wanted.test(id)) found.add(id);
            for (const other of chunk.imports) take(other, wanted);
          };
          const later = this.getModuleInfo(entry)?.dynamicallyImportedIds ?? [];
          const chunks = Object.values(bundle).filter((chunk) => chunk.type === "chunk");
          for (const { fileName, isEntry } of chunks) if (isEntry) take(fileName, /./);
          for (const { fileName, facadeModuleId } of chunks) if (later.includes(facadeModuleId ?? "")) take(fileName, /node_modules/);
        },
      },
    ],
    build: { write: false, minify: false, rolldownOptions: { input: page, external: /framework\/registry$/ } },
  });
  return found;
}

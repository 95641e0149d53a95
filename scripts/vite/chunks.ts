import { resolve } from "node:path";
import { build, type Plugin, type Rolldown } from "vite";
import { elementStyles } from "./element-styles.ts";

/**
 * Puts what a page starts with into one file, the screens that it opens by itself into another, and what many screens share into
 * a third. So no other screen makes a page larger. A later page's files hold what it needs beyond the earlier ones.
 */
export const chunks = (pages: string[]): Plugin => ({
  name: "chunks",
  apply: "build",

  async config() {
    const needs = await Promise.all(pages.map(needsOf));
    const groups = needs.flatMap(({ start, first }, index) => [
      { name: "start", test: (id: string) => start.has(id), priority: 10 - index },
      { name: "first", test: (id: string) => first.has(id), priority: 10 - index },
    ]);
    const elements = { name: "elements", test: /@mantine\/core|src\/framework\/elements\/api/, minShareCount: 10 };
    return {
      build: { modulePreload: { polyfill: false }, rolldownOptions: { output: { codeSplitting: { groups: [...groups, elements] } } } },
    };
  },

  /** The first screens are under way before the page asks for them. */
  transformIndexHtml: {
    order: "post",
    handler(_, { chunk, bundle = {} }) {
      const chunkOf = (file: string) => bundle[file] as Rolldown.OutputChunk;
      const first = new Set(chunk?.dynamicImports.flatMap((file) => [file, ...chunkOf(file).imports]));
      for (const file of chunk?.imports ?? []) first.delete(file);
      const sheets = [...first].flatMap((file) => [...(chunkOf(file).viteMetadata?.importedCss ?? [])]);
      const link = (rel: string) => (file: string) =>
        ({ tag: "link", attrs: { rel, crossorigin: true, href: `/${file}` }, injectTo: "head" }) as const;
      return [...[...first].map(link("modulepreload")), ...sheets.map(link("stylesheet"))];
    },
  },
});

/**
 * What a page runs at its start, with the libraries of the screens that it opens by itself, and the rest of those screens.
 * The page's own module stands alone: it waits for the screens, which mustn't wait for it.
 */
async function needsOf(page: string) {
  const entry = resolve(page);
  const start = new Set<string>();
  const first = new Set<string>();
  const sort: Rolldown.Plugin = {
    name: "needs-of-a-page",
    generateBundle(_, bundle) {
      const opened = this.getModuleInfo(entry)?.dynamicallyImportedIds ?? [];
      const chunks = Object.values(bundle).filter((chunk) => chunk.type === "chunk");
      const taken = new Set<Rolldown.OutputChunk>();
      const take = (chunk: Rolldown.OutputChunk, own: Set<string>) => {
        if (taken.has(chunk)) return;
        taken.add(chunk);
        for (const id of chunk.moduleIds) if (id !== entry && !start.has(id)) (id.includes("node_modules") ? start : own).add(id);
        for (const other of chunks) if (chunk.imports.includes(other.fileName)) take(other, own);
      };
      for (const chunk of chunks) if (chunk.isEntry) take(chunk, start);
      for (const chunk of chunks) if (opened.includes(chunk.facadeModuleId ?? "")) take(chunk, first);
    },
  };
  await build({
    configFile: false,
    logLevel: "silent",
    resolve: { tsconfigPaths: true },
    plugins: [elementStyles(), sort],
    build: { write: false, minify: false, rolldownOptions: { input: page, external: /framework\/registry$/ } },
  });
  return { start, first };
}

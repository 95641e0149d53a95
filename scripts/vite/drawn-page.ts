import { execFile } from "node:child_process";
import { mkdir, mkdtemp, rm } from "node:fs/promises";
import { join } from "node:path";
import { promisify } from "node:util";
import { build, type Plugin } from "vite";
import { elementStyles, lightStyles } from "./element-styles.ts";
import { placeholder } from "./pages.ts";
import { stableIds } from "./stable-ids.ts";
import { themeStyles } from "./theme-styles.ts";
import { translations } from "./translations.ts";

/**
 * Runs the page in the DOM that the tests use. The page already has some content, so that the app takes it over instead of drawing a new
 * one.
 */
const entry = (attributes: string) => `
  import { builtinEnvironments } from "vitest/runtime";
  await builtinEnvironments["happy-dom"].setup(globalThis, {});
  document.write(${JSON.stringify(`<html lang="en" ${attributes}><div id="page">…</div></html>`)});
  await import("/src/framework/pages/public.tsx");`;

/** Writes the page as HTML, where React would otherwise take over the existing content. */
const writer = `
  import { renderToString } from "react-dom/server";
  export const createRoot = () => {};
  export const hydrateRoot = (_, page) => process.stdout.write(renderToString(page), () => process.exit());`;

async function draw(attributes: string): Promise<string> {
  const modules: Record<string, string> = { "virtual:entry": entry(attributes), "react-dom/client": writer };
  const own: Plugin = {
    name: "own",
    enforce: "pre",
    resolveId: (id) => (id in modules ? `\0${id}` : undefined),
    load: (id) => modules[id.slice(1)],
    // Code that loads later isn't included, except for the market's texts.
    resolveDynamicImport: (id, importer) =>
      /virtual:entry|src\/resources/.test(`${importer}`) ? undefined : { id: `${id}`, external: true },
  };
  await mkdir("node_modules/.cache", { recursive: true });
  const outDir = await mkdtemp("node_modules/.cache/drawn-");
  try {
    await build({
      configFile: false,
      logLevel: "error",
      resolve: { tsconfigPaths: true },
      plugins: [own, elementStyles(), lightStyles(), themeStyles(), stableIds(), translations()],
      define: { __BUILD__: "''", __webpack_nonce__: "''" },
      ssr: { noExternal: true, external: ["vitest"] },
      build: {
        ssr: true,
        outDir,
        copyPublicDir: false,
        rolldownOptions: { input: "virtual:entry", output: { entryFileNames: "entry.js" } },
      },
    });
    return (await promisify(execFile)(process.execPath, [join(outDir, "entry.js")])).stdout;
  } finally {
    await rm(outDir, { recursive: true });
  }
}

/**
 * Adds the sign-in page to the built HTML as the app itself draws it, so that users can see it and fill it in before the app runs.
 * `drawn.ts` decides who sees it, and then starts the app.
 */
export const drawnPage = (attributes: string): Plugin => {
  let drawn: Promise<string>;
  return {
    name: "drawn-page",
    apply: "build",
    buildStart() {
      drawn = draw(attributes);
      drawn.catch(() => {}); // the error is reported when the result is needed
      this.emitFile({ type: "chunk", id: "src/framework/pages/drawn.ts" });
    },
    transformIndexHtml: {
      order: "post",
      async handler(html, { bundle = {}, filename }) {
        if (!filename.endsWith("/index.html")) return;
        const first = Object.values(bundle).find((file) => file.type === "chunk" && file.facadeModuleId?.endsWith("/pages/drawn.ts"));
        const page = (await drawn)
          .replace(' autofocus=""', "")
          .replace('aria-label=""', `aria-label="${/<title>(.*)</.exec(html)![1]}"`) // the app has drawn it without the page's title
          .replaceAll('nonce=""', `nonce="${placeholder}"`)
          .replaceAll(' style="', ' data-style="');
        return html
          .replace(/<script type="module"( crossorigin) src="([^"]+)"><\/script>/, (_, how, app) => {
            return `<script type="module" blocking="render"${how} src="/${first!.fileName}"></script>\n    <link rel="modulepreload" id="app"${how} href="${app}">`;
          })
          .replace('<div id="page"></div>', (place) => `${place}\n    <template ${attributes}>${page}</template>`);
      },
    },
  };
};

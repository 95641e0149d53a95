import { readFileSync } from "node:fs";
import { createServer } from "vite";
import { eachNode, filesIn, syntaxOf } from "./sources.mjs";

/** @typedef {{ [key: string]: string | Texts }} Texts */
/** @typedef {{ file: string; name: string; texts: Texts }} Bundle */

/** Files that only contain texts. Other files would load half of the app, so only their bundles are read. */
const holdsTexts = /(texts|resources\/nls\/.+)\.ts$/;

/**
 * All texts of the app in English, including those that only a market has. The bank's details are replaced by the placeholders that
 * translations use, e.g. `{bank}`.
 */
export async function englishBundles() {
  /** @type {Bundle[]} */
  const found = [];
  Object.assign(globalThis, { found });
  const server = await createServer({
    configFile: false,
    appType: "custom",
    logLevel: "error",
    resolve: { tsconfigPaths: true },
    server: { middlewareMode: true, ws: false, watch: null },
    optimizeDeps: { noDiscovery: true },
    plugins: [
      {
        name: "found",
        enforce: "pre",
        load(id) {
          if (id.endsWith("/src/resources/bundle.ts"))
            return "export const bundle = (file, name, texts) => (found.push({ file, name, texts }), texts);";
          const [, file = ""] = /\/src\/(.+\.tsx?)$/.exec(id) ?? [];
          const code = file && readFileSync(id, "utf8");
          if (!code?.includes('bundle("')) return;
          const own = holdsTexts.test(file) ? code : `import { bundle } from "@/resources/bundle";\n${bundlesIn(code, file).join(";\n")}`;
          return own.replaceAll('bundle("', `bundle("${file}", "`);
        },
      },
    ],
  });
  const { bank } = await server.ssrLoadModule("/src/resources/bank.ts");
  const places = {
    name: "{bank}",
    copyright: bank.copyright.replace(bank.name, "{bank}"),
    ...Object.fromEntries(["helpDesk", "supportDesk", "signatory", "internetBanking", "desktopBanking"].map((key) => [key, `{${key}}`])),
  };
  for (const [key, value] of Object.entries(places)) Object.defineProperty(bank, key, { value });
  const made = filesIn("src").filter(
    (file) => /(?<!\.(test|gallery|d))\.tsx?$/.test(file) && readFileSync(file, "utf8").includes('bundle("'),
  );
  await Promise.all(made.map((file) => server.ssrLoadModule(`/${file}`)));
  const ofMarkets = filesIn("src/lzn").filter((file) => /\/texts\/.+\.ts$/.test(file));
  const markets = await Promise.all(ofMarkets.map((file) => server.ssrLoadModule(`/${file}`)));
  await server.close();
  for (const { name, texts } of found) for (const { default: own } of markets) fill(texts, own[name]);
  return found;
}

/** Fills the product's empty texts with those of a market. @param {Texts} texts @param {Texts | undefined} market */
function fill(texts, market) {
  for (const [key, own] of Object.entries(market ?? {})) {
    const text = texts[key];
    if (typeof text === "object") fill(text, /** @type {Texts} */ (own));
    else if (text === "") texts[key] = own;
  }
}

/** The code of a file's calls of `bundle`. @param {string} code @param {string} file */
function bundlesIn(code, file) {
  /** @type {string[]} */
  const calls = [];
  eachNode(syntaxOf(code, file), ({ type, callee, start, end }) => {
    if (type === "CallExpression" && callee.name === "bundle") calls.push(code.slice(start, end));
  });
  return calls;
}

import { createHash, randomBytes } from "node:crypto";
import { readFile, writeFile } from "node:fs/promises";
import { join } from "node:path";
import { brotliCompressSync, constants } from "node:zlib";
import { loadEnv, type Plugin } from "vite";
import { bank } from "../../src/resources/bank.ts";

/** The text in built pages that the server replaces with a new value in every response. */
export const placeholder = "PAGE_NONCE";

/**
 * Addresses of other servers and programs that pages may use, e.g. for maps, for analytics, or for a hardware key on the user's computer.
 */
const {
  VITE_MAP_TILES = "",
  VITE_MAP_SEARCH = "",
  VITE_MAP_DISTANCES = "",
  VITE_SOCIAL_HOSTS = "",
  VITE_SIGNING_PROGRAM = "",
  VITE_FRAMED_PORTALS = "",
  VITE_ANALYTICS_URL = "",
  VITE_POLICY_REPORTS = "",
} = loadEnv("production", process.cwd());
/** The origin of an address. Several servers are written as a wildcard: `https://{s}.maps.example` becomes `https://*.maps.example`. */
const originOf = (address: string) => /^https?:\/\/[^/]+/.exec(address)?.[0].replace(/[^/.]*\{s\}[^/.]*/, "*") ?? "";

const policy = (nonce: string, scripts = "'self'") =>
  Object.entries({
    "default-src": "'self'",
    "script-src": `${scripts} 'inline-speculation-rules' ${VITE_SOCIAL_HOSTS} ${originOf(VITE_ANALYTICS_URL)}`,
    "style-src": `'self' 'nonce-${nonce}'`,
    "connect-src": `'self' ${originOf(VITE_MAP_SEARCH)} ${originOf(VITE_MAP_DISTANCES)} ${VITE_SOCIAL_HOSTS} ${originOf(VITE_SIGNING_PROGRAM)} ${originOf(VITE_ANALYTICS_URL)}`,
    "img-src": `'self' data: blob: ${originOf(VITE_MAP_TILES)} ${originOf(VITE_ANALYTICS_URL)}`,
    "media-src": "'self' data: blob:",
    "frame-src": `'self' blob: ${VITE_SOCIAL_HOSTS} ${VITE_FRAMED_PORTALS}`,
    "form-action": "'self' https:", // forms lead to portals and payment pages
    "object-src": "'none'",
    "base-uri": "'none'",
    "frame-ancestors": "'self'",
    // A semicolon or a comma in an address would begin another directive, or another policy.
    ...(VITE_POLICY_REPORTS && { "report-uri": VITE_POLICY_REPORTS.replace(/[\s;,]|[^!-~]/gu, encodeURIComponent) }),
  })
    .map((directive) => directive.join(" "))
    .join("; ");

/** The headers of all files. Only pages also have the security policy, which is larger than many scripts. */
const ofFiles = {
  "X-Content-Type-Options": "nosniff",
  "Referrer-Policy": "same-origin",
  // Keeps the page that has opened the bank's window from leading it elsewhere later. Social networks respond from windows that the app has
  // opened, so these must stay connected.
  "Cross-Origin-Opener-Policy": VITE_SOCIAL_HOSTS ? "same-origin-allow-popups" : "same-origin",
};

const headers = (nonce: string, scripts?: string) => ({ "Content-Security-Policy": policy(nonce, scripts), ...ofFiles });

/** A page's attributes for the bank layer and the market that `npm start` was given. */
export const layers = (bankLayer: string | undefined, market: string | undefined): string =>
  [bankLayer === "off" && 'data-bank-layer="off"', market && `data-market="${market}"`].filter(Boolean).join(" ");

/** Serves the pages with their policy, and with their layers. */
export function pages(settings: { layers: string; sandbox: boolean }): Plugin {
  const attributes = [settings.layers];
  const settled = (html: string) =>
    // The page's own attributes stay.
    html.replace(
      /<html( lang="\w+"(?: data-texts="[^"]*")?)[^>]*>/,
      (_, own) => `<${[`html${own}`, ...attributes].filter(Boolean).join(" ")}>`,
    );

  let nonce = placeholder;

  return {
    name: "pages",
    config(_, { command, isPreview }) {
      if (command === "build") return {};
      if (settings.sandbox) attributes.push("data-sandbox"); // it also replaces external pages
      if (isPreview) return { preview: { headers: ofFiles } };
      nonce = newNonce();
      // The development server puts a script of its own into the page.
      return { html: { cspNonce: nonce }, server: { headers: headers(nonce, `'self' 'nonce-${nonce}'`) } };
    },
    /**
     * The styles that libraries add need the page's nonce. Scripts are the bank's own files and have none: with a nonce, the browser would
     * compile scripts for the signed-in page again that it has already compiled for the sign-in page.
     */
    transformIndexHtml: (html) => ({
      html: settled(html).replace("%BANK%", bank.name),
      tags: [{ tag: "meta", attrs: { property: "style-nonce", nonce }, injectTo: "head" }],
    }),

    configurePreviewServer({ middlewares, config }) {
      middlewares.use(async (request, response, next) => {
        // Only the app's own pictures are cached, never the bank's responses.
        if (request.url!.startsWith("/images/")) response.setHeader("Cache-Control", "max-age=600");
        const name = /^\/(?:(\w+)\.html)?(?:\?|$)/.exec(request.url!);
        const page = name && (await readFile(join(config.build.outDir, `${name[1] ?? "index"}.html`), "utf8").catch(() => undefined));
        if (!page) return next();
        const nonce = newNonce();
        const isCompressed = /\bbr\b/.test(String(request.headers["accept-encoding"]));
        const encoding = isCompressed && { "Content-Encoding": "br" };
        const answer = settled(page).replaceAll(placeholder, nonce);
        response.setHeaders(
          new Map(Object.entries({ "Content-Type": "text/html", "Cache-Control": "no-store", ...encoding, ...headers(nonce) })),
        );
        response.end(isCompressed ? brotliCompressSync(answer, { params: { [constants.BROTLI_PARAM_QUALITY]: 10 } }) : answer);
      });
    },

    /** Adds checksums, so that the browser refuses scripts and style sheets that were changed after the build. */
    async writeBundle({ dir }, bundle) {
      const digestOf = async (file: string) =>
        createHash("sha384")
          .update(await readFile(join(dir!, file)))
          .digest("base64");
      for (const page of Object.keys(bundle).filter((file) => file.endsWith(".html"))) {
        let html = await readFile(join(dir!, page), "utf8");
        for (const [link, file] of html.matchAll(/(?:src|href)="\/(assets\/[^"]+\.(?:js|css))"/g))
          html = html.replace(link, `${link} integrity="sha384-${await digestOf(file!)}"`);
        await writeFile(join(dir!, page), html);
      }
    },
  };
}

const newNonce = () => randomBytes(16).toString("base64");

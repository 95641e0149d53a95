import { readdirSync, readFileSync } from "node:fs";
import { createServer } from "vite";

/** Screens of the bank's staff only, who work in English. */
const staff = new Set(
  `access-point access-point-group admin-approvals api-builder api-test application-message audit authentication beneficiary-maintenance
  biller-maintenance brimdigital clari5 configurations customer-level-limit customer-preference dashboard-template digiSignadmin
  dummy-merchant-page entitlements financial-limit-package financial-limits forex-deal-settings location-maintenance mailers merchant
  network-suggestion oauth origination-maintenance password-policy pin-mailer relationship-mapping relationship-matrix
  role-transaction-mapping segments spend-analysis system-configuration system-rules tasks theme-config transaction-aspects
  transaction-group user-alias-map user-login-configuration user-print-information user-profile-maintenance user-security-question
  user-segments-product usergroup-subject-map`.split(/\s+/),
);

const holdsTexts = /(texts|resources\/nls\/.+)\.ts$/;
const isMeant = (/** @type {string} */ file) =>
  holdsTexts.test(file) && !file.includes("translations/") && !staff.has(/(?:^|\/)components\/([^/]+)/.exec(file)?.[1] ?? "");

/** Codes stay as they are, words in capitals don't. */
const isSaid = /[a-z]{2}|[A-Z]{2} [A-Z]{2}|\b(BLOCK|EURO|NA|NO|NOTE|OK|PRINT|RESET|YES)\b/;

/** @typedef {{ [key: string]: string | Texts }} Texts */

/** Names what each language still says in English. Texts without a word, such as "{name}", need no translation. */
const files = readdirSync("src", { recursive: true }).map((entry) => String(entry).replaceAll("\\", "/"));
/** @type {[name: string, texts: Texts][]} */
const said = [];
Object.assign(globalThis, { said });
const server = await createServer({
  configFile: false,
  appType: "custom",
  logLevel: "error",
  resolve: { tsconfigPaths: true },
  server: { middlewareMode: true, ws: false, watch: null },
  optimizeDeps: { noDiscovery: true },
  plugins: [
    {
      name: "said",
      enforce: "pre",
      load: (id) =>
        id.endsWith("/src/resources/bundle.ts") ? "export const bundle = (name, texts) => (said.push([name, texts]), texts);" : undefined,
    },
  ],
});
await Promise.all(files.filter(isMeant).map((file) => server.ssrLoadModule(`/src/${file}`)));
await server.close();

let lacking = 0;
for (const language of readdirSync("src/resources/translations")) {
  /** @type {Record<string, Texts>} */
  const translations = {};
  for (const file of files.filter((one) => one.startsWith(`resources/translations/${language}/`) && one.endsWith(".json")))
    Object.assign(translations, JSON.parse(readFileSync(`src/${file}`, "utf8")));
  for (const [name, texts] of said)
    for (const place of untranslated(texts, translations[name])) {
      if (++lacking <= 20) console.error(`${language} lacks ${name}.${place}`);
    }
}
if (lacking > 20) console.error(`… and ${lacking - 20} more`);
process.exit(lacking ? 1 : 0);

/**
 * @param {Texts} texts
 * @param {string | Texts | undefined} other
 * @returns {string[]}
 */
function untranslated(texts, other) {
  return Object.entries(texts).flatMap(([key, text]) => {
    const translated = typeof other === "object" ? other[key] : undefined;
    if (typeof text === "object" && text) return untranslated(text, translated).map((place) => `${key}.${place}`);
    const words = typeof text === "string" ? text.replace(/\{\w+\}|<[^>]*>|https?:\S+/g, "") : "";
    return isSaid.test(words) && translated === undefined ? [key] : [];
  });
}

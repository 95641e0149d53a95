import { existsSync, readdirSync, readFileSync } from "node:fs";
import { englishBundles } from "./english.mjs";
import { compare, folder, isForStaff, keep, textsIn, tidy } from "./translated.mjs";

// `node scripts/translate.mjs fr > fr.json` writes the texts that have no French translation yet, in English and by bundle, as translators'
// tools read them. `node scripts/translate.mjs fr fr.json` imports the translated file. A new language has to be complete, because an app
// that is only partly translated is worse than an English one. Without a language, translations that no text needs any more are removed
// from all languages.
const [language = "", file] = process.argv.slice(2);
const bundles = await englishBundles();
if (!language) {
  for (const each of readdirSync(folder)) tidy(each, bundles);
  process.exit();
}

const forCustomers = Object.fromEntries(bundles.filter((one) => !isForStaff(one)).map(({ name, texts }) => [name, texts]));
const texts = textsIn(language);
const lacking = (/** @type {typeof texts} */ held) => compare(language, forCustomers, held).gaps;

if (file) {
  const translated = JSON.parse(readFileSync(file, "utf8"));
  const left = existsSync(`${folder}/${language}`) ? 0 : lacking(translated).length;
  if (left) throw new Error(`${left} texts are missing.`);
  keep(language, translated, bundles);
} else {
  /** @type {import("./english.mjs").Texts} */
  const all = {};
  for (const { way, text } of lacking(texts)) {
    let group = all;
    for (const key of way.slice(0, -1)) group = /** @type {typeof all} */ ((group[key] ??= {}));
    group[way.at(-1) ?? ""] = text;
  }
  console.log(JSON.stringify(all, null, 2));
}

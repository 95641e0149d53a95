/*
 * Compares each language's folder with the English bundles. Faults make the exit code 1, while
 * gaps are only logged.
 */
import { readdirSync } from "node:fs";
import { englishBundles } from "./english.mjs";
import { compare, folder, isForStaff, textsIn } from "./translated.mjs";

/** Reports faults in translations, and how many of the customers' texts each language still lacks. */
const bundles = await englishBundles();
const english = Object.fromEntries(bundles.map(({ name, texts }) => [name, texts]));
const forStaff = new Set(bundles.filter(isForStaff).map(({ name }) => name));

for (const language of readdirSync(folder)) {
  const { gaps, faults } = compare(language, english, textsIn(language));
  // A gap's way starts with its bundle's name. Staff bundles are left out here, but their faults
  // still count.
  const lacking = gaps.filter(({ way: [name = ""] }) => !forStaff.has(name)).length;
  if (lacking) console.log(`${language} has no words yet for ${lacking} texts, which read English: node scripts/translate.mjs ${language}`);
  for (const fault of faults.slice(0, 20)) console.error(`${language} ${fault}`);
  // Of 23 faults, 20 are printed, then "… and 3 more".
  if (faults.length > 20) console.error(`… and ${faults.length - 20} more`);
  if (faults.length) process.exitCode = 1;
}

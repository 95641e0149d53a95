import { readFileSync } from "node:fs";
import { filesIn, importedFile } from "./sources.mjs";

/**
 * Matches the functions and constants of a formatted file that begin at the start of a line. These are the file's own, not those within a
 * function.
 */
const binding = /^(export )?(?:async )?(?:function|const) (\w+)(.*)/gm;
const isFunction = /^(?:[<(]|(?::.*)? = (?:async )?(?:[<(]|\w+ =>|observer\())/;
/** Matches an element whose code loads later. It's the same element as in its own file. */
const loads = / = (?:lazyComponent|lazyPopup)[<(]/;
const isCommon = (/** @type {string} */ file) => /^src\/(base-models\/(?!platform\/)|framework\/|records\/)/.test(file);

/** Reports functions of the shared folders whose name also exists in another file: an editor might import either of them. */
/** @type {Map<string, { file: string, common: boolean }[]>} */
const found = new Map();
for (const file of filesIn("src").filter((file) => /(?<!\.(test|gallery))\.tsx?$/.test(file)))
  for (const [, exported, name = "", rest = ""] of readFileSync(file, "utf8").matchAll(binding)) {
    if (loads.test(rest)) continue;
    const places = found.get(name) ?? [];
    if (places.at(-1)?.file !== file) places.push({ file, common: !!exported && isCommon(file) && isFunction.test(rest) });
    found.set(name, places);
  }
for (const [name, places] of found)
  if (places.length > 1 && places.some(({ common }) => common)) {
    console.error(`${name} has more than one meaning: ${places.map(({ file }) => file).join(", ")}`);
    process.exitCode = 1;
  }

/** Reports bundles of texts with several names. A file may also import one bundle, usually its own, as `nls`. */
/** @type {Map<string, string>} */
const names = new Map();
const files = new Set(filesIn("src"));
for (const file of files)
  if (/\.tsx?$/.test(file))
    for (const [, name = "", path = ""] of readFileSync(file, "utf8").matchAll(/^import \{[^}]*\bnls as (\w+)[^}]*\} from "(.+)"/gm)) {
      const bundle = importedFile(file, path, files) ?? path;
      const usual = names.get(bundle) ?? name;
      names.set(bundle, usual);
      if (name === usual) continue;
      console.error(`${file} imports ${bundle} as ${name}, but others as ${usual}`);
      process.exitCode = 1;
    }

import { readFileSync } from "node:fs";
import { filesIn } from "./sources.mjs";

/** What can be written alone at the beginning of a line of a formatted file: the file's own functions and values. */
const binding = /^(export )?(?:async )?(?:function|const) (\w+)(.*)/gm;
const isFunction = /^(?:[<(]|(?::.*)? = (?:async )?(?:[<(]|\w+ =>|observer\())/;
/** The element itself, whose code loads later. */
const loads = / = (?:later|onPress)[<(]/;
const isCommon = (/** @type {string} */ file) => /^src\/(base-models\/(?!platform\/)|framework\/|records\/)/.test(file);

/** Names what the floors below the screens export under a name that another file's function has, too: an editor would import either. */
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

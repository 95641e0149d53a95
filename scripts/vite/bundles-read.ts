import { readFileSync } from "node:fs";
import { dirname } from "node:path/posix";
import { screenFiles } from "../screens.mjs";
import { filesIn, importedFile } from "../sources.mjs";

const publicPage = "src/framework/pages/public.tsx";
const signedInPage = "src/framework/pages/secure.tsx";
/** True for the common elements. They load together with other scripts, so their texts have to be there before. */
const isElement = (file: string) => file.startsWith("src/framework/elements/api/") && !/\.(?:screen|flow)\.tsx$/.test(file);

/**
 * The bundles of texts that each part of the app may read, based on what its files import: `common` is for the sign-in page, `signed-in`
 * for what the signed-in page and the common elements need in addition, and each family has what its screens need beyond both.
 */
export function bundlesRead(): Map<string, Set<string>> {
  const sources = new Set(filesIn("src").filter((file) => /(?<!\.(?:test|gallery|d))\.tsx?$/.test(file)));
  const read = new Map([...sources].map((file) => [file, readIn(file, sources)]));

  const from = (starts: string[], ...known: Set<string>[]) => {
    const seen = new Set(starts);
    for (const file of seen) for (const other of read.get(file)!.files) seen.add(other); // files that are added here are visited, too
    const bundles = [...seen].flatMap((file) => read.get(file)!.bundles);
    return new Set(bundles.filter((name) => !known.some((others) => others.has(name))));
  };

  const common = from([publicPage]);
  const signedIn = from([signedInPage, ...[...sources].filter(isElement)], common);
  const families = new Map<string, string[]>();
  for (const file of screenFiles()) families.set(familyOf(file), [...(families.get(familyOf(file)) ?? []), `src/${file}`]);
  const own = [...families].map(([family, screens]) => [family, from(screens, common, signedIn)] as const);
  return new Map([["common", common], ["signed-in", signedIn], ...own]);
}

/** The family of a screen, as the registry names it: the path above the component's own folder. It can contain a slash. */
function familyOf(file: string): string {
  const folders = dirname(file.replace(/^(?:framework\/elements|(?:.+?\/)?components)\//, "")).split("/");
  return (folders.length > 1 ? folders.slice(0, -1) : folders).join("/");
}

/** The bundles that a file makes, and the files that it imports or may load later. */
function readIn(file: string, sources: ReadonlySet<string>) {
  const code = readFileSync(file, "utf8");
  const named = (pattern: RegExp) => [...code.matchAll(pattern)].map(([, name]) => name!);
  const imported = named(/^(?:import|export) (?!type )(?:[^"';]*? from )?"([^"]+)"/gm);
  const loaded = file === publicPage ? [] : named(/import\("([^"]+)"\)/g); // it loads parts of the next page in advance
  const found = [...imported, ...loaded].flatMap((name) => importedFile(file, name, sources) ?? []);
  const searched = named(/import\.meta\.glob(?:<.*?>)?\("\/([^"]+)"/g).map(
    (pattern) => new RegExp(`^${pattern.replaceAll(".", "\\.").replace(/\*\*\/|\*/g, (stars) => (stars === "*" ? "[^/]*" : "(?:.*/)?"))}$`),
  );
  return {
    bundles: named(/\bbundle\("([^"]+)"/g),
    files: [...found, ...[...sources].filter((one) => searched.some((pattern) => pattern.test(one)))],
  };
}

import { readdirSync } from "node:fs";
import { dirname, join } from "node:path/posix";
import { parseAst } from "rolldown/parseAst";

/** @typedef {{ [key: string]: any; type: string; start: number; end: number }} Node */

/** The paths of all files below a folder. @param {string} folder */
export const filesIn = (folder) =>
  readdirSync(folder, { recursive: true }).map((entry) => `${folder}/${String(entry).replaceAll("\\", "/")}`);

/**
 * Finds the file that another one imports by a name. Undefined if it isn't one of `files`.
 * @param {string} from
 * @param {string} name
 * @param {ReadonlySet<string>} files
 */
export function importedFile(from, name, files) {
  const path = name.startsWith(".") ? join(dirname(from), name) : name.replace("@/", "src/").replace("@sandbox/", "sandbox/");
  return ["", ".ts", ".tsx", "/index.ts"].map((ending) => path + ending).find((file) => files.has(file));
}

/** @param {string} code @param {string} file @returns {Node} */
export const syntaxOf = (code, file) =>
  /** @type {Node} */ (/** @type {unknown} */ (parseAst(code, { lang: file.endsWith("x") ? "tsx" : "ts" })));

/** @param {Node} node @param {(node: Node, parents: readonly Node[]) => void} visit @param {Node[]} parents */
export function eachNode(node, visit, parents = []) {
  visit(node, parents);
  parents.push(node);
  for (const value of Object.values(node))
    for (const one of Array.isArray(value) ? value : [value]) if (typeof one?.type === "string") eachNode(one, visit, parents);
  parents.pop();
}

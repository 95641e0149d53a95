import { readFileSync } from "node:fs";
import { eachNode, filesIn, importedFile, syntaxOf } from "./sources.mjs";

/** @import { Node } from "./sources.mjs" */

// Reports texts that no code reads. If a group of texts is passed on, spread or accessed by a code, all of its texts count as read.
const files = new Set(["src", "sandbox"].flatMap(filesIn).filter((file) => /(?<!\.d|\.test)\.tsx?$/.test(file)));

/** @type {Map<string, readonly string[][]>} by file and exported name, the way to each of its texts */
const texts = new Map();
/** @type {Map<string, readonly string[][]>} the ways that are read */
const read = new Map();
/** @type {{ file: string; body: Node; imports: Map<string, string> }[]} */
const sources = [];

for (const file of files) {
  const source = readFileSync(file, "utf8");
  const body = syntaxOf(source, file);
  const imports = new Map();
  eachNode(body, (node) => {
    if (node.type === "ImportDeclaration" || (node.type === "ExportNamedDeclaration" && node.source)) {
      const from = importedFile(file, node.source.value, files);
      for (const { local, imported, exported } of from ? node.specifiers : [])
        if (node.source && exported) imports.set(`export ${exported.name}`, `${from} ${local.name}`);
        else if (imported) imports.set(local.name, `${from} ${imported.name}`);
    }
    const record = node.type === "VariableDeclarator" && bundled(node.init);
    if (record && node.id.type === "Identifier") {
      const own = leaves(record);
      texts.set(`${file} ${node.id.name}`, own);
      imports.set(node.id.name, `${file} ${node.id.name}`);
    }
  });
  sources.push({ file, body, imports });
}

const byFile = new Map(sources.map((one) => [one.file, one]));
/** @param {string} place @returns {string} */
const origin = (place) => {
  const [file = "", name = ""] = place.split(" ");
  const further = texts.has(place) ? undefined : (byFile.get(file)?.imports.get(`export ${name}`) ?? byFile.get(file)?.imports.get(name));
  return further && further !== place ? origin(further) : place;
};

for (const { body, imports } of sources) {
  /** @type {Map<string, [string, readonly string[]]>} names in this file that stand for a bundle, or for a part of one */
  const bundles = new Map();
  for (const [name, place] of imports) if (texts.has(origin(place))) bundles.set(name, [origin(place), []]);
  if (!bundles.size) continue;
  for (let before = 0; before < bundles.size; ) {
    before = bundles.size;
    eachNode(body, (node, parents) => {
      if (node.type !== "Identifier" || !bundles.has(node.name)) return;
      const meant = bundles.get(node.name);
      if (!meant) return;
      let at = parents.length - 1;
      let child = node;
      const way = [...meant[1]];
      for (; at >= 0; at--) {
        const parent = parents[at];
        if (!parent) break;
        if (parent.type === "MemberExpression" && parent.object === child && (!parent.computed || parent.property.type === "Literal"))
          way.push(String(parent.computed ? parent.property.value : parent.property.name));
        else if (!["ChainExpression", "TSNonNullExpression", "ParenthesizedExpression"].includes(parent.type)) break;
        child = parent;
      }
      const parent = parents[at];
      if (!parent || isNoRead(parent, child) || (parent.type === "Property" && parents[at - 1]?.type === "ObjectPattern")) return;
      const taken =
        parent.type === "VariableDeclarator" &&
        parent.init === child &&
        parents[at - 2]?.type !== "ExportNamedDeclaration" &&
        aliases(parent.id, way);
      if (!taken) return void note(meant[0], way);
      for (const [name, part] of taken) if (!bundles.has(name)) bundles.set(name, [meant[0], part]);
    });
  }
}

/** @param {string} place @param {string[]} way */
function note(place, way) {
  read.set(place, [...(read.get(place) ?? []), way]);
}

/** The new names that a declaration gives to parts of a text record, unless it takes "the rest". @param {Node} id @param {string[]} way @returns {[string, string[]][] | undefined} */
function aliases(id, way) {
  if (id.type === "Identifier") return [[id.name, way]];
  if (id.type !== "ObjectPattern") return undefined;
  const parts = id.properties.map((/** @type {Node} */ one) =>
    one.type === "Property" && !one.computed
      ? aliases(one.value.type === "AssignmentPattern" ? one.value.left : one.value, [...way, one.key.name ?? one.key.value])
      : undefined,
  );
  return parts.includes(undefined) ? undefined : parts.flat();
}

/** @param {Node} parent @param {Node} child */
function isNoRead(parent, child) {
  if (/^(Import|Export)|^TSTypeQuery|^TSQualifiedName/.test(parent.type)) return true;
  if (parent.type === "VariableDeclarator") return parent.id === child;
  if (parent.type === "AssignmentPattern") return parent.left === child;
  if (parent.type === "MemberExpression") return parent.property === child && !parent.computed;
  return parent.type === "Property" && parent.key === child && !parent.shorthand && !parent.computed;
}

/** @param {Node | null} node @returns {Node | undefined} */
function bundled(node) {
  return node?.type === "CallExpression" && node.callee.name === "bundle" && node.arguments[1]?.type === "ObjectExpression"
    ? node.arguments[1]
    : undefined;
}

/** @param {Node} record @param {readonly string[]} [way] @returns {string[][]} */
function leaves(record, way = []) {
  return record.properties.flatMap((/** @type {Node} */ one) => {
    if (one.type !== "Property" || one.computed) return [];
    const here = [...way, String(one.key.name ?? one.key.value)];
    return one.value.type === "ObjectExpression" ? leaves(one.value, here) : [here];
  });
}

const unread = [...texts].flatMap(([place, own]) => {
  const ways = read.get(place) ?? [];
  const isRead = (/** @type {readonly string[]} */ way) => ways.some((one) => way.every((key, at) => at >= one.length || one[at] === key));
  return own.filter((way) => !isRead(way)).map((way) => `${place.split(" ")[0]} has a text that nobody reads: ${way.join(".")}`);
});
for (const line of unread.slice(0, 20)) console.error(line);
if (unread.length > 20) console.error(`… and ${unread.length - 20} more`);
process.exit(unread.length ? 1 : 0);

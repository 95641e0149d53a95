import { readFileSync } from "node:fs";
import { eachNode, filesIn, syntaxOf } from "./sources.mjs";

/** @import { Node } from "./sources.mjs" */

// Reports data that two files read: the same member of the response from one address. Otherwise, each file would soon have its own type for
// the record, and changes to one would be missing in the other.
const reads = /^fetch(Only)?(List|Record)$/;
/** @type {Map<string, Set<string>>} */
const found = new Map();

for (const file of filesIn("src").filter((file) => /(?<!\.d|\.test)\.tsx?$/.test(file))) {
  const source = readFileSync(file, "utf8");
  if (!/\bfetch(Only)?(List|Record)\b/.test(source)) continue;
  /** @type {Map<string, Node>} */
  const values = new Map();
  /** @type {Node[]} */
  const calls = [];
  eachNode(syntaxOf(source, file), (node) => {
    if (node.type === "VariableDeclarator" && node.init) values.set(node.id.name, node.init);
    if (node.type === "CallExpression" && reads.test(node.callee.name)) calls.push(node);
  });
  for (const { callee, arguments: given } of calls) {
    const name = callee.name.includes("Only") ? "" : given.shift()?.value;
    const address = addressOf(given[0], values)
      ?.replace(/\?.*/, "")
      .replace(/\{\w+\}/g, "{}");
    if (name === undefined || !address) continue; // what is read depends on the function's callers
    const read = name ? `"${name}" of ${address}` : address;
    found.set(read, (found.get(read) ?? new Set()).add(file));
  }
}

for (const [read, places] of found)
  if (places.size > 1) {
    console.error(`${read} is read in ${[...places].join(" and ")}: let one function do it, which takes what differs.`);
    process.exitCode = 1;
  }

/**
 * The address of a request, if it follows from the request's own file.
 * @param {Node | undefined} node
 * @param {Map<string, Node>} values
 * @returns {string | undefined}
 */
function addressOf(node, values) {
  switch (node?.type) {
    case "Literal":
      return node.value;
    case "Identifier":
      return addressOf(values.get(node.name), values);
    case "TSAsExpression":
      return addressOf(node.expression, values);
    case "ObjectExpression":
      return node.properties
        .map((/** @type {Node} */ { key, value, argument }) => addressOf(key?.name === "url" ? value : argument, values))
        .findLast(Boolean);
    case "TemplateLiteral": {
      const parts = node.expressions.map((/** @type {Node} */ one) => addressOf(one, values));
      if (parts.includes(undefined)) return undefined;
      return node.quasis.map((/** @type {Node} */ { value }, /** @type {number} */ at) => value.cooked + (parts[at] ?? "")).join("");
    }
  }
  return undefined;
}

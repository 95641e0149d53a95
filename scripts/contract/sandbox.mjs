import { rmSync } from "node:fs";
import { pathToFileURL } from "node:url";
import { build } from "vite";
import { anyOf } from "./schemas.mjs";

/** @import { Resource } from "../../sandbox/server/resource.ts" */
/** @import { Shape } from "../../sandbox/server/shape.ts" */
/** @import { Schema } from "./schemas.mjs" */

/**
 * Loads the sandbox bank. Returns its resources, and a function that reads an address as the first sample user who can.
 * @returns {Promise<{ resources: readonly Resource[]; listsAt(path: string): Promise<object | undefined> }>}
 */
export async function sandbox() {
  const outDir = `node_modules/.cache/sandbox-${process.pid}`; // several checks may run at once
  process.on("exit", () => rmSync(outDir, { recursive: true, force: true }));
  await build({
    configFile: false,
    logLevel: "error",
    publicDir: false,
    resolve: { tsconfigPaths: true },
    build: { ssr: "sandbox/bank.ts", outDir, minify: false, rolldownOptions: { external: [/^virtual:/] } },
  });
  const { createBank, loadAreas } = await import(pathToFileURL(`${outDir}/bank.js`).href);
  const bank = createBank();
  return {
    resources: (await loadAreas()).resources,
    async listsAt(path) {
      for (const user of ["retail", "maker", "adminmaker"]) {
        const ask = bank.browser(user);
        const tokens = await ask("/pern/v1/session/nonce", { method: "POST" });
        const [nonce] = JSON.parse(tokens.headers.get("x-nonce")).nonce;
        const answer = await ask(`/pern${path}`, { headers: { "x-nonce": nonce } });
        if (answer.ok) return answer.json();
      }
      return undefined;
    },
  };
}

/** @type {Record<string, Schema>} */
const kinds = {
  text: { type: "string" },
  number: { type: "number" },
  flag: { type: "boolean" },
  date: { type: "string" },
  secret: { $ref: "Encrypted" },
  bareSecret: { $ref: "EncryptedBare" },
  id: { type: "object", properties: { value: { type: "string" }, displayValue: { type: "string" } }, required: ["value"] },
  amount: { type: "object", properties: { amount: { type: "number" }, currency: { type: "string" } }, required: ["amount", "currency"] },
  record: { type: "object" },
  any: {},
};

/** The schema of what a write accepts. @param {Shape} shape @returns {Schema} */
export function schemaOfShape(shape) {
  if (typeof shape === "string") return kinds[shape] ?? {};
  if (!("read" in shape) || typeof shape.read !== "function") return recordOf(/** @type {Record<string, Shape>} */ (shape));
  const { codes, entry, fields, either } =
    /** @type {{ codes?: string[]; entry?: Shape; fields?: Record<string, Shape>; either?: Shape[] }} */ (shape);
  if (codes) return { enum: codes };
  if (entry) return { type: "array", items: schemaOfShape(entry) };
  if (either) return anyOf(either.map(schemaOfShape));
  return fields ? recordOf(fields) : { type: "object" };
}

/** The schema of a record. Optional members can also be null. @param {Record<string, Shape>} fields */
function recordOf(fields) {
  const required = Object.keys(fields).filter((name) => !name.endsWith("?"));
  const properties = Object.entries(fields).map(([name, shape]) => {
    const schema = schemaOfShape(shape);
    return name.endsWith("?") && shape !== "any"
      ? [name.slice(0, -1), anyOf([schema, { type: "null" }])]
      : [name.replace(/\?$/, ""), schema];
  });
  return { type: "object", properties: Object.fromEntries(properties), ...(required.length && { required }) };
}

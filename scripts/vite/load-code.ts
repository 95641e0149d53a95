import { resolve } from "node:path";
import type { Plugin, Rolldown } from "vite";

const own = resolve("src/framework/load-code.ts");

/**
 * Replaces the helper that the build tool adds to each import of code that loads later. The replacement has to export the same functions.
 */
export const loadCode = (): Plugin => {
  let checked: Promise<void> | undefined;
  const check = async (context: Rolldown.PluginContext, id: string) => {
    const [theirs, ours] = await Promise.all([id, own].map((one) => context.load({ id: one })));
    const missing = theirs!.exports.filter((name) => !ours!.exports.includes(name));
    if (missing.length) context.error(`This version of the build tool also calls ${missing.join(", ")}: ${own} needs the same.`);
  };
  return {
    name: "load-code",
    apply: "build",
    enforce: "pre",
    async resolveId(id) {
      if (!id.includes("vite/preload-helper")) return undefined;
      checked ??= check(this, id);
      await checked;
      return own;
    },
    buildEnd(failed) {
      if (!failed && !checked) this.error(`This version of the build tool has another name for what ${own} stands in for.`);
    },
  };
};

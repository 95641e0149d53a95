import { createHash } from "node:crypto";
import { readdirSync } from "node:fs";
import { mkdir, writeFile } from "node:fs/promises";
import { dirname, join, resolve } from "node:path";
import type { Plugin } from "vite";
import { filesOf, folder, textsIn } from "../translated.mjs";
import { bundlesRead } from "./bundles-read.ts";
import { compress } from "./compressed.ts";

const list = "virtual:translations";

/**
 * Tells pages which languages there are, and gives each part of the app its texts in a language. The texts that every page reads come with
 * the language. In the built app, the others are plain data files: as scripts, they would take longer to build than all screens.
 */
export const translations = (): Plugin => {
  let isBuild = false;
  let read: ReturnType<typeof bundlesRead> | undefined;
  const written = new Map<string, string>();

  /** The texts in a language that each part of the app may read, by part. */
  const partsOf = (language: string) => {
    read ??= bundlesRead();
    const texts = textsIn(language);
    const parts = [...read].map(([part, names]): [string, string] => {
      const own = [...names].filter((name) => name in texts).map((name) => [name, texts[name]]);
      return [part, own.length ? JSON.stringify(Object.fromEntries(own)) : ""];
    });
    return new Map(parts.filter(([, own]) => own));
  };

  return {
    name: "translations",
    configResolved: ({ command }) => {
      isBuild = command === "build";
    },
    watchChange: () => {
      read = undefined;
    },
    resolveId: (id) => (id.startsWith(list) ? `\0${id}` : undefined),
    load(id) {
      if (!id.startsWith(`\0${list}`)) return;
      const [, language, ...family] = id.split("/");
      if (!language) {
        const loads = readdirSync(folder).map((name) => `${JSON.stringify(name)}: () => import("${list}/${name}")`);
        return `export default {${loads}};`;
      }
      const texts = partsOf(language);
      for (const file of filesOf(language)) this.addWatchFile(resolve(file));
      if (family.length) return `export default JSON.parse(${JSON.stringify(texts.get(family.join("/")))});`;

      const { common, ...others } = Object.fromEntries(texts);
      const start = `const common = JSON.parse(${JSON.stringify(common)});\n`;
      if (!isBuild) {
        const loads = Object.keys(others).map((name) => `${JSON.stringify(name)}: () => import("${list}/${language}/${name}")`);
        return `${start}const others = {${loads}};
          export const textsOf = (part) => part === "common" ? common : others[part]?.().then((module) => module.default);`;
      }
      const digest = createHash("sha256").update(JSON.stringify(others)).digest("base64url").slice(0, 7);
      const address = `assets/${language}-${digest}`; // it changes with its contents, as a script's does
      for (const [name, own] of Object.entries(others)) written.set(`${address}/${name}.json`, own);
      return `${start}const others = ${JSON.stringify(Object.keys(others).join(" "))}.split(" ");
        const read = async (part) => (await fetch(\`/${address}/\${part}.json\`)).json();
        export const textsOf = (part) => part === "common" ? common : others.includes(part) ? read(part) : undefined;`;
    },
    async writeBundle({ dir }) {
      const write = async ([file, texts]: [string, string]) => {
        const path = join(dir!, file);
        await mkdir(dirname(path), { recursive: true });
        await Promise.all([writeFile(path, texts), compress(path, texts, 6)]); // the best compression would take a second per megabyte
      };
      await Promise.all([...written].map(write));
    },
  };
};

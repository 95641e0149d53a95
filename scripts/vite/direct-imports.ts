import type { Plugin } from "vite";

/** Matches a file that only re-exports what another one exports. */
const handsOn = /^export\{([^}]+)\}from"\.\/([^"]+)";\s*$/;

/**
 * Lets imports load the right file directly. If a module that loads later was combined with others, the build creates a file for it that
 * only says where the module is. That would take another request before a part of the page appears.
 */
export const directImports = () =>
  ({
    name: "direct-imports",
    apply: "build",
    enforce: "post",
    generateBundle(_, bundle) {
      const places = new Map<string, string>();
      const chunks = Object.values(bundle).filter((file) => file.type === "chunk");
      for (const { code, fileName, isEntry } of chunks) {
        const [, names, file] = (!isEntry && handsOn.exec(code)) || [];
        if (!names) continue;
        const members = names.split(",").map((name) => {
          const [inside, outside = inside] = name.split(" as ");
          return `${outside}:m.${inside}`;
        });
        places.set(fileName.split("/").pop()!, `import(\`./${file}\`).then(m=>({${members}}))`);
      }
      for (const chunk of chunks) chunk.code = chunk.code.replace(/import\(`\.\/([^`]+)`\)/g, (whole, file) => places.get(file) ?? whole);
      // The file is still needed if anything else refers to it, e.g. an `import` at the beginning of a module.
      for (const { fileName } of chunks) {
        const file = fileName.split("/").pop()!;
        if (places.has(file) && !chunks.some(({ code }) => code.includes(file))) delete bundle[fileName];
      }
    },
  }) satisfies Plugin;

import type { Plugin } from "vite";

/** A file that only hands on what another one exports. */
const handsOn = /^export\{([^}]+)\}from"\.\/([^"]+)";\s*$/;

/**
 * What loads later and was put together with other modules has a file of its own that only names where it is: a request more before a part of
 * the page is there. Here the others look in the right place themselves.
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
      // What names it in another way, such as an `import` at the head of a module, still needs it.
      for (const { fileName } of chunks) {
        const file = fileName.split("/").pop()!;
        if (places.has(file) && !chunks.some(({ code }) => code.includes(file))) delete bundle[fileName];
      }
    },
  }) satisfies Plugin;

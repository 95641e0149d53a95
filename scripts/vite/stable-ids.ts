import type { Plugin } from "vite";

/**
 * The library names an element anew right after its first showing, for the sake of pages that a server has drawn. Ours are drawn here only: a
 * name that stays spares each field, accordion and menu a second drawing.
 */
export const stableIds = () =>
  ({
    name: "stable-ids",
    transform: {
      filter: { id: /@mantine\/hooks\/esm\/use-id\/use-id\.mjs$/ },
      handler: () => ({
        code: `import { useId as useOwnId } from "react";
export function useId(given) {
  const own = useOwnId();
  return typeof given === "string" ? given : "mantine-" + own;
}`,
        map: null,
      }),
    },
  }) satisfies Plugin;

import type { Plugin } from "vite";

/**
 * The library gives each element a new name right after it's first shown, because of pages that a server has rendered. This app doesn't
 * need that. With a stable name, fields, accordions and menus aren't rendered twice.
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

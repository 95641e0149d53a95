import type { Plugin } from "vite";

/** Puts the worker of the offline cache beside the pages, which it may only then serve, and tells one build's from another's. */
export const offlineCache = () =>
  ({
    name: "offline-cache",
    config: () => ({
      define: { __BUILD__: JSON.stringify(Date.now().toString(36)) },
      worker: { rolldownOptions: { output: { entryFileNames: "[name]-[hash].js" } } },
    }),
  }) satisfies Plugin;

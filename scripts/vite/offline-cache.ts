import type { Plugin } from "vite";

/** Puts the worker of the offline cache beside the pages. Only there can it serve them. */
export const offlineCache = () =>
  ({
    name: "offline-cache",
    config: () => ({ worker: { rolldownOptions: { output: { entryFileNames: "[name]-[hash].js" } } } }),
  }) satisfies Plugin;

import { defineConfig, type Plugin } from "vitest/config";
import { screens } from "./scripts/vite/screens.ts";
import { translations } from "./scripts/vite/translations.ts";

/** Modules are kept from run to run, but for those that depend on which files there are. */
const keptModules: Plugin = {
  name: "kept-modules",
  configureVitest: ({ experimental_defineCacheKeyGenerator: define }) =>
    define(({ id, sourceCode }) => (/virtual:/.test(id) || sourceCode.includes("import.meta.glob") ? false : undefined)),
};

export default defineConfig({
  plugins: [screens(), translations(), keptModules],
  resolve: { tsconfigPaths: true },
  test: {
    environment: "happy-dom",
    isolate: false,
    setupFiles: ["./src/test/fresh.ts", "./src/test/setup.ts"],
    sequence: { setupFiles: "list" },
    include: ["src/**/*.test.{ts,tsx}", "sandbox/**/*.test.ts"],
    css: false,
    server: { deps: { inline: [/@capacitor\//] } }, // a plug-in is registered once, and would keep the first file's modules
    experimental: { fsModuleCache: true },
    testTimeout: 120_000,
    // As with the journeys: what holds the second time is listed as retried, and no busy server holds up a change.
    retry: 1,
    // A failed call that a screen leaves alone: the service layer has told the user.
    onUnhandledError: ({ name }) => name !== "FailedCall",
  },
});

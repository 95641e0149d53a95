import type { Plugin } from "vite";

/** Identifies each build by its time. The code reads it from `__BUILD__`, people from the file `buildnum` beside the pages. */
export function buildNumber() {
  const build = new Date().toISOString().replace(/\D/g, "").slice(0, 14);
  return {
    name: "build-number",
    config: () => ({ define: { __BUILD__: JSON.stringify(build) } }),
    configureServer: ({ middlewares }) => void middlewares.use("/buildnum", (_, response) => response.end(build)),
    generateBundle() {
      this.emitFile({ type: "asset", fileName: "buildnum", source: build });
    },
  } satisfies Plugin;
}

import type { Plugin } from "vite";

/** Tells one build from another by its time: the code as `__BUILD__`, people by the file "buildnum" beside the pages. */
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

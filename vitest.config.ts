import { defineConfig } from "vitest/config";

export default defineConfig({
  resolve: { tsconfigPaths: true },
  test: {
    environment: "happy-dom",
    isolate: false,
    setupFiles: ["./src/test/fresh.ts", "./src/test/setup.ts"],
    sequence: { setupFiles: "list" },
    include: ["src/**/*.test.{ts,tsx}", "sandbox/**/*.test.ts"],
    css: false,
    testTimeout: 60_000,
    // A failed call that a screen leaves alone: the service layer has told the user.
    onUnhandledError: ({ name }) => name !== "FailedCall",
  },
});

import { defineConfig } from "vitest/config";
import { screens } from "./scripts/vite/screens.ts";

export default defineConfig({
  plugins: [screens()],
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

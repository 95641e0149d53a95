import { readdirSync } from "node:fs";
import react from "@vitejs/plugin-react";
import { defineConfig } from "vite";
import sandbox from "./sandbox/vite-plugin.ts";
import { buildNumber } from "./scripts/vite/build-number.ts";
import { chunks } from "./scripts/vite/chunks.ts";
import { compressed } from "./scripts/vite/compressed.ts";
import { directImports } from "./scripts/vite/direct-imports.ts";
import { drawnPage } from "./scripts/vite/drawn-page.ts";
import { elementStyles, lightStyles } from "./scripts/vite/element-styles.ts";
import { loadCode } from "./scripts/vite/load-code.ts";
import { nextPage } from "./scripts/vite/next-page.ts";
import { offlineCache } from "./scripts/vite/offline-cache.ts";
import { oldestBrowsers } from "./scripts/vite/oldest-browsers.ts";
import { layers, pages } from "./scripts/vite/pages.ts";
import { screens } from "./scripts/vite/screens.ts";
import { stableIds } from "./scripts/vite/stable-ids.ts";
import { themeStyles } from "./scripts/vite/theme-styles.ts";
import { translations } from "./scripts/vite/translations.ts";

const { BANK_LAYER, BANK_URL, GALLERY, MARKET, PORT } = process.env;
/** A bank's own server takes the sandbox's place. */
const proxy = BANK_URL ? { "^/(pern|pern-auth|logout)\\b": { target: BANK_URL, changeOrigin: true } } : undefined;
/** The gallery of elements is for developers and the journeys. */
const isPage = (file: string) => file.endsWith(".html") && (file !== "gallery.html" || !!GALLERY);

export default defineConfig({
  appType: "mpa",
  plugins: [
    react(),
    screens(),
    translations(),
    elementStyles(),
    lightStyles(),
    themeStyles(),
    stableIds(),
    chunks(
      ["src/framework/pages/public.tsx", "src/framework/pages/secure.tsx"],
      [
        ["src/framework/elements/core/dashboard/widgets.tsx", "src/framework/elements/core/banner/banner.tsx"],
        "src/framework/elements/core/shell/parts.ts",
        // what a customer's home shows first
        [
          "src/extensions/components/widgets/accounts/financial-summary/financial-summary.screen.tsx",
          "src/components/widgets/accounts/recent-account-transactions/recent-account-transactions.screen.tsx",
          "src/components/widgets/bill-payments/my-bills/my-bills.screen.tsx",
          "src/components/widgets/dashboard/quick-links/quick-links.screen.tsx",
          "src/components/widgets/calculators/tools/tools.screen.tsx",
        ],
      ],
    ),
    loadCode(),
    directImports(),
    nextPage(),
    offlineCache(),
    buildNumber(),
    drawnPage(layers(BANK_LAYER, MARKET)),
    pages({ layers: layers(BANK_LAYER, MARKET), sandbox: !proxy }),
    compressed(),
    !proxy && sandbox(),
  ],
  resolve: { tsconfigPaths: true },
  server: { port: Number(PORT ?? 5173), strictPort: !!PORT, proxy },
  // No other page on this computer reads the bank's answers.
  preview: { port: Number(PORT ?? 4173), strictPort: !!PORT, proxy, cors: false },
  // Screens are found by their place, which the search for libraries doesn't follow.
  optimizeDeps: { entries: ["*.html", "src/**/*.tsx", "!src/**/*.test.tsx"], rolldownOptions: { plugins: [elementStyles(), stableIds()] } },
  // The library's scroll lock writes a style element, which needs the page's nonce.
  define: { __webpack_nonce__: 'document.querySelector("meta[property=style-nonce]")?.nonce' },
  build: {
    target: oldestBrowsers,
    chunkSizeWarningLimit: 700, // the accessibility checker has that much; nobody loads it unasked
    rolldownOptions: {
      input: readdirSync(".").filter(isPage),
      checks: { ineffectiveDynamicImport: false }, // the registry names those screens too that a page brings with it
    },
  },
});

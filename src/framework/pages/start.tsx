import { MantineProvider } from "@mantine/core";
import { configure } from "mobx";
import type { ReactNode } from "react";
import { createRoot } from "react-dom/client";
import { standardBrand, themeOf } from "@/framework/theme";
import "@/framework/workers/service-worker";
import "./page.css";

configure({ enforceActions: "never" });

/** Shows a page in the app's look. */
export function start(page: ReactNode): void {
  createRoot(document.getElementById("page")!).render(
    <MantineProvider
      theme={themeOf(standardBrand)}
      getStyleNonce={() => document.querySelector<HTMLMetaElement>("meta[property=csp-nonce]")?.nonce ?? ""}
    >
      {page}
    </MantineProvider>,
  );
}

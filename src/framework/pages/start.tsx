import { DirectionProvider, MantineProvider } from "@mantine/core";
import { configure } from "mobx";
import type { ReactNode } from "react";
import { createRoot } from "react-dom/client";
import { forgetPageBefore } from "@/base-models/page";
import { getInstance } from "@/base-models/platform";
import { UntilSignedOut } from "@/framework/elements/core/signed-out/signed-out";
import { styleVariables, theme } from "@/framework/theme";
import { endLeftAlone } from "@/framework/view-model/left-alone";
import "@/framework/workers/service-worker";
import { nonce } from "./nonce";
import "./page.css";

configure({ enforceActions: "never" });

// A browser may bring a page back from its memory, with the password that was typed there or what a user saw who has signed out.
addEventListener("pageshow", ({ persisted }) => persisted && location.reload());

/** Shows a page in the app's look, once the platform is ready: a phone may have no server yet. */
export async function startPage(page: ReactNode): Promise<void> {
  forgetPageBefore();
  await getInstance();
  endLeftAlone();
  createRoot(document.getElementById("page")!).render(
    <MantineProvider theme={theme} cssVariablesResolver={styleVariables} getStyleNonce={nonce}>
      <DirectionProvider>
        <UntilSignedOut>{page}</UntilSignedOut>
      </DirectionProvider>
    </MantineProvider>,
  );
}

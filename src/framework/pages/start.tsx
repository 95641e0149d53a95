import { DirectionProvider, MantineProvider } from "@mantine/core";
import { configure, when } from "mobx";
import type { ReactNode } from "react";
import { createRoot, hydrateRoot } from "react-dom/client";
import { forgetPageBefore } from "@/base-models/page";
import { getInstance } from "@/base-models/platform";
import { UntilSignedOut } from "@/framework/elements/core/signed-out/signed-out";
import { styleVariables } from "@/framework/look";
import { watchInactivity } from "@/framework/session/inactivity";
import { theme } from "@/framework/theme";
import "@/framework/workers/service-worker";
import "./copied";
import { nonce } from "./nonce";
import "./page.css";

configure({ enforceActions: "never" });

// A browser may keep a page and show it again, with a typed password or the data of a user who has signed out. So it's kept empty, and
// reloaded when it's shown again. The app may still run in it until then, and doesn't ask whether to leave.
addEventListener("pagehide", ({ persisted }) => {
  if (!persisted) return;
  document.body.replaceWith(document.createElement("body"));
  document.body.inert = true;
});
addEventListener("pageshow", ({ persisted }) => persisted && location.reload());

/**
 * Shows a page once the platform is ready, as a phone may have no server yet. If the build has already rendered the page, that stays, with
 * everything that was typed. The app takes it over once `isComplete` returns true.
 */
export async function startPage(page: ReactNode, isComplete = () => true): Promise<void> {
  forgetPageBefore();
  await getInstance();
  watchInactivity();
  const place = document.getElementById("page");
  if (!place) return; // the user left before the app had loaded
  const whole = (
    <MantineProvider theme={theme} cssVariablesResolver={styleVariables} getStyleNonce={nonce}>
      <DirectionProvider>
        <UntilSignedOut>{page}</UntilSignedOut>
      </DirectionProvider>
    </MantineProvider>
  );
  if (!place.firstChild) return createRoot(place).render(whole);
  await when(isComplete);
  hydrateRoot(place, whole);
  place.querySelector<HTMLElement>("[data-pressed]")?.click();
}

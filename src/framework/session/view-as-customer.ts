import { configuration } from "@/base-models/constants/constants";
import { switchPage } from "@/base-models/page";
import { baseService, stopCalls } from "@/base-models/service-base";
import { tellWindows } from "@/base-models/session/tell-windows";
import { chooseEntity } from "@/framework/elements/core/dashboard/chosen-entity";
import { forgetHelpDesk, type HelpDesk, helpDesk, helpDeskKey, lookEndedKey } from "./help-desk";

export async function lookAs(userName: string, staff: string): Promise<void> {
  const answer: { helpDeskSessionKey: string } = await baseService.add({ url: "helpDeskSession", body: { userName } });
  sessionStorage.setItem(helpDeskKey, JSON.stringify({ ...answer, staff, entity: configuration.currentEntity } satisfies HelpDesk));
  chooseEntity("");
  tellWindows(lookEndedKey);
  switchPage({}, true);
}

/** Back to the screens of the one who has signed in. */
export async function stopLooking(): Promise<void> {
  const { helpDeskSessionKey, entity } = helpDesk()!;
  await baseService.update({
    url: "helpDeskSession",
    headers: { "X-Helpdesk-Key": "", "X-Target-Unit": entity }, // staff end it, not the customer
    body: { helpDeskSessionKey },
  });
  tellWindows(lookEndedKey);
  seeOwnScreens();
}

export function seeOwnScreens(): void {
  forgetHelpDesk(helpDesk()?.entity);
  stopCalls(); // nor does the browser ask whether to stay: what was entered there couldn't be sent, and the look has ended
  switchPage({}, true);
}

import { configuration } from "@/base-models/constants/constants";
import { switchPage } from "@/base-models/page";
import { baseService, stopCalls } from "@/base-models/service-base";
import { tellWindows } from "@/base-models/session/tell-windows";
import { chooseEntity } from "@/framework/elements/core/dashboard/chosen-entity";
import { forgetHelpDesk, type HelpDesk, helpDesk, helpDeskKey, lookEndedKey } from "./help-desk";

/** Opens a customer's screens for an employee of the help desk. `staff` is the employee's user name. */
export async function lookAs(userName: string, staff: string): Promise<void> {
  const answer: { helpDeskSessionKey: string } = await baseService.add({ url: "helpDeskSession", body: { userName } });
  sessionStorage.setItem(helpDeskKey, JSON.stringify({ ...answer, staff, entity: configuration.currentEntity } satisfies HelpDesk));
  chooseEntity("");
  tellWindows(lookEndedKey);
  switchPage({}, true);
}

/** Ends the view of a customer's screens at the bank, and returns to the employee's own. */
export async function stopLooking(): Promise<void> {
  const { helpDeskSessionKey, entity } = helpDesk()!;
  await baseService.update({
    url: "helpDeskSession",
    headers: { "X-Helpdesk-Key": "", "X-Target-Unit": entity }, // the employee sends this, not the customer
    body: { helpDeskSessionKey },
  });
  tellWindows(lookEndedKey);
  seeOwnScreens();
}

/** Returns to the employee's own screens. The view must have ended at the bank. */
export function seeOwnScreens(): void {
  forgetHelpDesk(helpDesk()?.entity);
  stopCalls(); // also keeps the browser from asking whether to stay: entries on these screens can't be sent any more
  switchPage({}, true);
}

import { configuration } from "@/base-models/constants/constants";
import { switchPage } from "@/base-models/page";
import { baseService, stopCalls } from "@/base-models/service-base";
import { chooseEntity } from "@/framework/elements/core/dashboard/chosen-entity";

/** Staff of the help desk see a customer's screens in this window, until they end it, see another's in any window, or sign in anew. */
interface HelpDesk {
  helpDeskSessionKey: string;
  /** The member of staff, who is the one that has signed in. */
  staff: string;
  /** The business unit that he works in. The customer has units of his own. */
  entity: string;
}

const key = "help-desk";

export const helpDesk = (): HelpDesk | undefined => JSON.parse(sessionStorage.getItem(key) ?? "null") ?? undefined;

/** The unit that was chosen on the customer's screens goes with them. */
export function forgetHelpDesk(entity = ""): void {
  if (!helpDesk()) return;
  sessionStorage.removeItem(key);
  chooseEntity(entity);
}

/** The browser tells its other windows that what they see of a customer has ended. */
export const lookEndedKey = "look-ended";

function endOtherLooks() {
  localStorage.setItem(lookEndedKey, "1");
  localStorage.removeItem(lookEndedKey);
}

export async function lookAs(userName: string, staff: string): Promise<void> {
  const answer: { helpDeskSessionKey: string } = await baseService.add({ url: "helpDeskSession", body: { userName } });
  sessionStorage.setItem(key, JSON.stringify({ ...answer, staff, entity: configuration.currentEntity } satisfies HelpDesk));
  chooseEntity("");
  endOtherLooks();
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
  endOtherLooks();
  seeOwnScreens();
}

export function seeOwnScreens(): void {
  forgetHelpDesk(helpDesk()?.entity);
  stopCalls(); // nor does the browser ask whether to stay: what was entered there couldn't be sent, and the look has ended
  switchPage({}, true);
}

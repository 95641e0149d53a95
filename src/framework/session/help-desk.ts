import { chooseEntity } from "@/framework/elements/core/dashboard/chosen-entity";

/** Staff of the help desk see a customer's screens in this window, until they end it, see another's in any window, or sign in anew. */
export interface HelpDesk {
  helpDeskSessionKey: string;
  /** The member of staff, who is the one that has signed in. */
  staff: string;
  /** The business unit that he works in. The customer has units of his own. */
  entity: string;
}

export const helpDeskKey = "help-desk";

export const helpDesk = (): HelpDesk | undefined => JSON.parse(sessionStorage.getItem(helpDeskKey) ?? "null") ?? undefined;

/** The unit that was chosen on the customer's screens goes with them. */
export function forgetHelpDesk(entity = ""): void {
  if (!helpDesk()) return;
  sessionStorage.removeItem(helpDeskKey);
  chooseEntity(entity);
}

/** The browser tells its other windows that what they see of a customer has ended. */
export const lookEndedKey = "look-ended";

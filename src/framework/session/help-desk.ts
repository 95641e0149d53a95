import { chooseEntity } from "@/framework/elements/core/dashboard/chosen-entity";

/**
 * The help desk's view of a customer's screens, in one window. It ends when the employee ends it, views another customer in any window, or
 * signs in again.
 */
export interface HelpDesk {
  helpDeskSessionKey: string;
  /** User name of the employee, who is the one that is signed in. */
  staff: string;
  /** The employee's business unit. The customer has their own. */
  entity: string;
}

export const helpDeskKey = "help-desk";

/** Returns the view that is open in this window, if there is one. */
export const helpDesk = (): HelpDesk | undefined => JSON.parse(sessionStorage.getItem(helpDeskKey) ?? "null") ?? undefined;

/** Removes the view from this window. `entity` replaces the business unit that was chosen on the customer's screens. */
export function forgetHelpDesk(entity = ""): void {
  if (!helpDesk()) return;
  sessionStorage.removeItem(helpDeskKey);
  chooseEntity(entity);
}

/** Key of the message that ends the views in other windows. */
export const lookEndedKey = "look-ended";

import { switchPage } from "@/base-models/page";
import { baseService } from "@/base-models/service-base";

/** Staff of the help desk see a customer's screens in this window, until they end it or sign in anew. */
interface HelpDesk {
  helpDeskSessionKey: string;
  /** The member of staff, who is the one that has signed in. */
  staff: string;
}

const key = "help-desk";

export const helpDesk = (): HelpDesk | undefined => JSON.parse(sessionStorage.getItem(key) ?? "null") ?? undefined;
export const forgetHelpDesk = (): void => sessionStorage.removeItem(key);

export async function lookAs(userName: string, staff: string): Promise<void> {
  const answer: { helpDeskSessionKey: string } = await baseService.add({ url: "helpDeskSession", body: { userName } });
  sessionStorage.setItem(key, JSON.stringify({ ...answer, staff } satisfies HelpDesk));
  switchPage({}, true);
}

/** Back to the screens of the one who has signed in. */
export async function stopLooking(): Promise<void> {
  const { helpDeskSessionKey } = helpDesk()!;
  // Staff end it, not the customer.
  await baseService.update({ url: "helpDeskSession", headers: { "X-Helpdesk-Key": "" }, body: { helpDeskSessionKey } });
  forgetHelpDesk();
  switchPage({}, true);
}

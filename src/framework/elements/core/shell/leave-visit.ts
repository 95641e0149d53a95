import { askUser } from "@/base-models/questions";
import { endVisit } from "@/framework/session/sign-out";
import { nls } from "@/resources/nls/header";

/** Asks whether to give up the entries on the present page. Resolves with true if the user agrees. */
export const confirmDiscard = (): Promise<boolean> => askUser(nls.leaveVisit.title, nls.leaveVisit.text);

/** Ends a visit, after asking. Otherwise, Back would show the next person what the visitor has started, such as an application. */
export async function leaveVisit(home = "login"): Promise<void> {
  if (await confirmDiscard()) await endVisit({ module: home });
}

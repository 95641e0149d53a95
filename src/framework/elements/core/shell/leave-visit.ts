import { askUser } from "@/base-models/questions";
import { endVisit } from "@/framework/session/sign-out";
import { nls } from "@/resources/nls/header";

/** Whether the user gives up what he has entered on the present page. */
export const confirmDiscard = (): Promise<boolean> => askUser(nls.leaveVisit.title, nls.leaveVisit.text);

/** A visitor leaves nothing open of what he has begun, such as an application: the browser's way back would show it to whoever comes next. */
export async function leaveVisit(home = "login"): Promise<void> {
  if (await confirmDiscard()) await endVisit({ module: home });
}

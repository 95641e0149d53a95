import { askUser } from "@/framework/base-models/questions";
import type { Request } from "@/framework/base-models/request";
import { nls } from "@/resources/nls/service-base";
import { state } from "./state";

/** What a write does, whatever record it is about: a payment that is made anew has another number. None where it can be repeated. */
export const deedOf = ({ type = "GET", apiType, version, url, repeatable }: Request, deeds = [`${type} ${url}`]): string =>
  repeatable || type === "GET" || type === "DELETE" ? "" : [apiType, version, ...deeds].join(" ");

/** Where the last answer was lost, the same may have been done already. Then only the user can say whether it is to be done again. */
export async function mayBeSent(deed: string): Promise<boolean> {
  if (!state.unsure.has(deed)) return true;
  const again = await askUser(nls.sendAgain, nls.mayBeDone);
  if (again) state.unsure.delete(deed);
  return again;
}

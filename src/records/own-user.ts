import type { Request } from "@/base-models/request";
import { fetchRecord } from "@/base-models/service-base";
import type { UserProfile } from "@/records/users";

/** The signed-in user, as he is by now. By itself, as the pages before the sign-in ask for him, too. */
export const fetchOwnUser = (how?: Pick<Request, "showMessage" | "throttle">): Promise<UserProfile> =>
  fetchRecord("userProfile", { url: "me", ...how });

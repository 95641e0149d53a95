import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";

interface ForgottenUserId {
  emailId: string;
  dateOfBirth: string;
}

/** Has the bank send a forgotten user ID to the customer. The response doesn't contain it. */
export const sendUserId = (details: ForgottenUserId): Promise<Answer> =>
  baseService.add({ url: "credentials/forgotUserId", repeatable: true, body: details });

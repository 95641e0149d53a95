import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";

interface ForgottenUserId {
  emailId: string;
  dateOfBirth: string;
}

/** The user ID goes to the address and phone that the bank knows. */
export const sendUserId = (details: ForgottenUserId): Promise<Answer> =>
  baseService.add({ url: "credentials/forgotUserId", repeatable: true, body: details });

import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";

interface ForgottenPassword {
  userId: string;
  dateOfBirth: string;
}

/** What the bank has begun. A code that it sends to the user's phone goes with the registration. */
export interface Recovery {
  registrationId: string;
}

export const updatePasswordRequest = (details: ForgottenPassword): Promise<Answer<Recovery>> =>
  baseService.add({ url: "credentials/forgotCredentials", repeatable: true, body: details });

import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";

interface ForgottenPassword {
  userId: string;
  dateOfBirth: string;
}

/** The reset of a forgotten password. The user confirms it with a code that the bank sends to their phone. */
export interface Recovery {
  registrationId: string;
}

export const updatePasswordRequest = (details: ForgottenPassword): Promise<Answer<Recovery>> =>
  baseService.add({ url: "credentials/forgotCredentials", repeatable: true, body: details });

/*
 * Sends the encrypted password that completes the recovery by account number.
 */
import type { Encrypted } from "@/base-models/plugins/encrypt";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { nls } from "@/resources/nls/change-password";

interface NewLoginPassword {
  password: Encrypted;
  registrationId: string;
}

/**
 * The registration ID goes out twice, in the address and in the body, because `credentials` is
 * sent whole.
 */
export const createLogIn = (credentials: NewLoginPassword): Promise<Answer> =>
  baseService.add(
    {
      url: "CZRegistration/{registrationId}/resetCredentials",
      version: "cz/v1",
      body: credentials,
      unknownText: nls.changePassword.messages.mayBeChanged,
    },
    { registrationId: credentials.registrationId },
  );

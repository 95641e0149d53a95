/*
 * Completes a registration by posting the encrypted passwords, and returns the new user name. The
 * registration's ID fills the placeholder in the address and is also part of the body.
 */
import type { EncryptedBare } from "@/base-models/plugins/encrypt";
import { baseService } from "@/base-models/service-base";
import { nls } from "@/resources/nls/service-base";

interface NewCredentials {
  /** Empty if the user doesn't want one. */
  txnPassword: EncryptedBare | "";
  password: EncryptedBare;
  registrationId: string;
}

export const createLogIn = (credentials: NewCredentials): Promise<{ username: string }> =>
  baseService.add(
    {
      url: "CZRegistration/{registrationId}/credentials",
      version: "cz/v1",
      body: credentials,
      unknownText: nls.mayBeRegistered,
    },
    { registrationId: credentials.registrationId },
  );

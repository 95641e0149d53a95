/*
 * Sends the chosen username and the encrypted password to the bank, as the credentials of a
 * registration that has already been started.
 */
import type { Encrypted } from "@/base-models/plugins/encrypt";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { nls } from "@/resources/nls/service-base";

interface NewLogin {
  username: string;
  password: Encrypted;
  /**
   * Sent in the body and also used to fill the placeholder in the URL.
   */
  registrationId: string;
}

export const createLogIn = (login: NewLogin): Promise<Answer> =>
  baseService.add(
    { url: "registration/{registrationId}/credentials", body: login, unknownText: nls.mayBeRegistered },
    { registrationId: login.registrationId },
  );

/*
 * Sends the new password, in encrypted form, to the bank together with the registration of the
 * reset.
 */
import type { Encrypted } from "@/base-models/plugins/encrypt";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { nls } from "@/resources/nls/change-password";

interface NewCredentials {
  userId: string;
  newPassword: Encrypted;
  registrationId: string;
}

/**
 * The call isn't marked as repeatable, and if its outcome is unknown, the user is told that the
 * password may have been changed.
 */
export const changePassword = (credentials: NewCredentials): Promise<Answer> =>
  baseService.update({
    url: "credentials/changeCredentials",
    body: credentials,
    repeatable: false,
    unknownText: nls.changePassword.messages.mayBeChanged,
  });

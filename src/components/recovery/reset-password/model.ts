import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { nls } from "@/resources/nls/change-password";

export interface NewCredentials {
  userId: string;
  newPassword: string;
  registrationId: string;
}

export const changePassword = (credentials: NewCredentials): Promise<Answer> =>
  baseService.update({
    url: "credentials/changeCredentials",
    data: JSON.stringify(credentials),
    repeatable: false,
    inDoubt: nls.changePassword.messages.mayBeChanged,
  });

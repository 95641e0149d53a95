import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";

export interface NewCredentials {
  userId: string;
  newPassword: string;
  registrationId: string;
}

export const changePassword = (credentials: NewCredentials): Promise<Answer> =>
  baseService.update({ url: "credentials/changeCredentials", data: JSON.stringify(credentials) });

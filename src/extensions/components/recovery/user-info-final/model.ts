import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";

export interface NewLoginPassword {
  password: string;
  registrationId: string;
}

export const createLogIn = (credentials: NewLoginPassword): Promise<Answer> =>
  baseService.add(
    { url: "CZRegistration/{registrationId}/resetCredentials", version: "cz/v1", data: JSON.stringify(credentials) },
    { registrationId: credentials.registrationId },
  );

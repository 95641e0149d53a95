import type { ServerMessage } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";

export interface NewLoginPassword {
  password: string;
  registrationId: string;
}

/** A refusal may come as an answer, too. */
export interface ResetAnswer {
  status?: { result?: string; message?: ServerMessage };
}

export const createLogIn = (credentials: NewLoginPassword): Promise<ResetAnswer> =>
  baseService.add(
    { url: "CZRegistration/{registrationId}/resetCredentials", version: "cz/v1", data: JSON.stringify(credentials) },
    { registrationId: credentials.registrationId },
  );

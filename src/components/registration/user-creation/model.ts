import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { nls } from "@/resources/nls/service-base";

interface NewLogin {
  username: string;
  password: string;
  registrationId: string;
}

export const createLogIn = (login: NewLogin): Promise<Answer> =>
  baseService.add(
    { url: "registration/{registrationId}/credentials", data: JSON.stringify(login), inDoubt: nls.mayBeRegistered },
    { registrationId: login.registrationId },
  );

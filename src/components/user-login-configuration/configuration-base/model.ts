import { baseService } from "@/base-models/service-base";

/** A step of the first login, in the order that the bank's administrators have chosen. */
export interface LoginStep {
  loginConfigId: string;
  /** It can't be skipped. */
  mandatory: boolean;
}

/** The steps that the user still has before them: the one list in the answer, whatever the bank calls it. */
export const listUserLoginFlow = async (): Promise<LoginStep[]> =>
  Object.values<unknown>(await baseService.fetch<object>({ url: "me/loginFlow" })).find(Array.isArray) ?? [];

export const createLoginConfig = (loginConfigId: string): Promise<object> =>
  baseService.add({ url: "me/loginFlow", repeatable: true, body: { loginConfigId } });

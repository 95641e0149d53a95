import { baseService, fetchList } from "@/framework/base-models/service-base";

/** A step of the first login, in the order that the bank's administrators have chosen. */
export interface LoginStep {
  loginConfigId: string;
  /** It can't be skipped. */
  mandatory: boolean;
}

/** The steps that the user still has before them. */
export const listUserLoginFlow = (): Promise<LoginStep[]> => fetchList("userLoginFlow", { url: "me/loginFlow" });

export const createLoginConfig = (loginConfigId: string): Promise<object> =>
  baseService.add({ url: "me/loginFlow", repeatable: true, data: JSON.stringify({ loginConfigId }) });

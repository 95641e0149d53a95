import { baseService, fetchOnlyList } from "@/base-models/service-base";

/** A step of the first login, in the order that the bank's administrators have chosen. */
export interface LoginStep {
  loginConfigId: string;
  /** The step can't be skipped. */
  mandatory: boolean;
}

/** The steps that the user still has before them. */
export const listUserLoginFlow = (): Promise<LoginStep[]> => fetchOnlyList({ url: "me/loginFlow" });

export const createLoginConfig = (loginConfigId: string): Promise<object> =>
  baseService.add({ url: "me/loginFlow", repeatable: true, body: { loginConfigId } });

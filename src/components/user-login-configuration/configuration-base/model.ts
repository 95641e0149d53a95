import { baseService, fetchOnlyList } from "@/base-models/service-base";

type LoginStepId = "CHANGE_PASSWORD" | "SETUP_SECURITY_QUESTIONS" | "ACCEPT_TERMS_CONDS" | (string & {});

/** A step of the first login, in the order that the bank's administrators have chosen. */
export interface LoginStep {
  /** A step of any other kind isn't shown and counts as done, whether it may be skipped or not. */
  loginConfigId: LoginStepId;
  /** True if the step can't be skipped. */
  mandatory: boolean;
}

/** The steps that the user still has before them. */
export const listUserLoginFlow = (): Promise<LoginStep[]> => fetchOnlyList({ url: "me/loginFlow" });

/** Marks a step as done. */
export const completeStep = (loginConfigId: LoginStepId): Promise<object> =>
  baseService.add({ url: "me/loginFlow", repeatable: true, body: { loginConfigId } });

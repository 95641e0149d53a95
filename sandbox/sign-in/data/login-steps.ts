import { stored } from "../../server/state";

/** What new users go through, in this order. */
export const loginSteps = stored(() => [
  { loginConfigId: "CHANGE_PASSWORD", mandatory: true },
  { loginConfigId: "SETUP_SECURITY_QUESTIONS", mandatory: false },
  { loginConfigId: "ACCEPT_TERMS_CONDS", mandatory: true },
]);

export type LoginStep = (typeof loginSteps)[number];

/** What the bank has decided for the users of an enterprise role, where it isn't the usual. */
export const systemRules = stored(
  () => new Map<string, { steps: LoginStep[]; limitPackages: { entity: string; limitPackage: string }[] }>(),
);

export const stepsOf = (role: string): LoginStep[] => systemRules.get(role)?.steps ?? loginSteps;

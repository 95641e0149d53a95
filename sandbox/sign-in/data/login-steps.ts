import { stored } from "../../server/state";

/** The steps of a new user's first login, in this order. */
export const loginSteps = stored(() => [
  { loginConfigId: "CHANGE_PASSWORD", mandatory: true },
  { loginConfigId: "SETUP_SECURITY_QUESTIONS", mandatory: false },
  { loginConfigId: "ACCEPT_TERMS_CONDS", mandatory: true },
]);

export type LoginStep = (typeof loginSteps)[number];

/** Settings by type of user, if they differ from the usual ones. */
export const systemRules = stored(
  () => new Map<string, { steps: LoginStep[]; limitPackages: { entity: string; limitPackage: string }[] }>(),
);

export const stepsOf = (role: string): LoginStep[] => systemRules.get(role)?.steps ?? loginSteps;

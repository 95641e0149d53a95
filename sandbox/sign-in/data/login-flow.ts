import { enterpriseRoleOf } from "../../data/roles";
import type { User } from "../../data/users";
import { hasChosenPassword } from "../../security/data/password-policies";
import { stored } from "../../server/state";
import { type LoginStep as Step, stepsOf } from "./login-steps";

export const stepsFor = (user: User) => stepsOf(enterpriseRoleOf[user.segment]);

const passed = stored(() => new Map<User, Set<string>>());

/** Steps that can also be completed elsewhere, e.g. in an application for a product. */
const isDone: Record<string, (user: User) => boolean> = {
  CHANGE_PASSWORD: hasChosenPassword,
  SETUP_SECURITY_QUESTIONS: ({ questions }) => questions.length > 0,
};

const isLeft =
  (user: User) =>
  ({ loginConfigId }: Step): boolean =>
    !passed.get(user)?.has(loginConfigId) && !isDone[loginConfigId]?.(user);
export const stepsLeft = (user: User) => (user.firstLoginFlowDone ? [] : stepsFor(user).filter(isLeft(user)));

/** Notes the steps that a new user has completed. */
export function passSteps(user: User, ...steps: string[]): void {
  passed.set(user, new Set([...(passed.get(user) ?? []), ...steps]));
  user.firstLoginFlowDone = stepsLeft(user).length === 0;
}

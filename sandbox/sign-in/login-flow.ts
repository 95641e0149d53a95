import { enterpriseRoleOf } from "../data/roles";
import type { User } from "../data/users";
import { newUserOf } from "../origination/data/prospects";
import { hasChosenPassword } from "../security/data/password-policies";
import { one } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, post } from "../server/resource";
import { stored } from "../server/state";
import { type LoginStep as Step, stepsOf } from "./data/login-steps";

const all = (user: User) => stepsOf(enterpriseRoleOf[user.segment]);

const passed = stored(() => new Map<User, Set<string>>());

/** Steps that can be done elsewhere, such as with an application for a product. */
const isDone: Record<string, (user: User) => boolean> = {
  CHANGE_PASSWORD: hasChosenPassword,
  SETUP_SECURITY_QUESTIONS: ({ questions }) => questions.length > 0,
};

const isLeft =
  (user: User) =>
  ({ loginConfigId }: Step): boolean =>
    !passed.get(user)?.has(loginConfigId) && !isDone[loginConfigId]?.(user);
const left = (user: User) => (user.firstLoginFlowDone ? [] : all(user).filter(isLeft(user)));

export default [
  get("me/loginFlow", ({ user }) => ({ userLoginFlow: left(user) })),
  // Also by who has just registered with an application, and hasn't signed in yet.
  by(
    "visitor",
    post("me/loginFlow", { loginConfigId: "text" }, ({ visit, headers, body: { loginConfigId } }) => {
      const user = visit.session?.user ?? newUserOf(headers);
      if (!visit.session?.user && !all(user).some((one) => one.loginConfigId === loginConfigId)) return; // the bank does without it
      const step = one(all(user), loginConfigId, "loginConfigId");
      const before = all(user)
        .slice(0, all(user).indexOf(step))
        .filter(({ mandatory }) => mandatory);
      if (loginConfigId === "CHANGE_PASSWORD") before.push(step); // it is done by the change itself
      if (left(user).some((one) => before.includes(one))) refuse("PERN_LGN_0001", "Take the steps before this one first.");
      passed.set(user, (passed.get(user) ?? new Set()).add(loginConfigId));
      user.firstLoginFlowDone = left(user).length === 0;
    }),
  ),
];

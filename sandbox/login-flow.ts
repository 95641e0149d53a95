/*
 * Keeps track of the steps a user takes at the first login. What is left is worked out from the
 * steps passed and the password's own state, until firstLoginFlowDone ends the flow for good.
 */
import { loginSteps } from "./data/login-steps";
import { hasChosenPassword } from "./data/password-policies";
import type { User } from "./data/users";
import { one } from "./server/records";
import { refuse } from "./server/refusal";
import { get, post } from "./server/resource";
import { stored } from "./server/state";

type Step = (typeof loginSteps)[number];

const passed = stored(() => new Map<User, Set<string>>());

const isLeft =
  (user: User) =>
  ({ loginConfigId }: Step): boolean =>
    loginConfigId === "CHANGE_PASSWORD" ? !hasChosenPassword(user) : !passed.get(user)?.has(loginConfigId);
const left = (user: User) => (user.firstLoginFlowDone ? [] : loginSteps.filter(isLeft(user)));

export default [
  get("me/loginFlow", ({ user }) => ({ userLoginFlow: left(user) })),
  post("me/loginFlow", { loginConfigId: "text" }, ({ user, body: { loginConfigId } }) => {
    const step = one(loginSteps, loginConfigId, "loginConfigId");
    // Only mandatory steps block later ones; an optional one can be taken afterwards, but the flow
    // stays open until it is.
    const before = loginSteps.slice(0, loginSteps.indexOf(step)).filter(({ mandatory }) => mandatory);
    if (loginConfigId === "CHANGE_PASSWORD") before.push(step); // it is done by the change itself
    if (left(user).some((one) => before.includes(one))) refuse("PERN_LGN_0001", "Take the steps before this one first.");
    // Recording comes first, since left reads it on the next line.
    passed.set(user, (passed.get(user) ?? new Set()).add(loginConfigId));
    user.firstLoginFlowDone = left(user).length === 0;
  }),
];

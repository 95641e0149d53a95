import { loginSteps } from "./data/login-steps";
import type { User } from "./data/users";
import { one } from "./server/records";
import { get, post } from "./server/resource";
import { stored } from "./server/state";

const passed = stored(() => new Map<User, Set<string>>());
const left = (user: User) =>
  user.firstLoginFlowDone ? [] : loginSteps.filter(({ loginConfigId }) => !passed.get(user)?.has(loginConfigId));

export default [
  get("me/loginFlow", ({ user }) => ({ userLoginFlow: left(user) })),
  post("me/loginFlow", { loginConfigId: "text" }, ({ user, body }) => {
    const { loginConfigId } = one(loginSteps, body.loginConfigId, "loginConfigId");
    passed.set(user, (passed.get(user) ?? new Set()).add(loginConfigId));
    user.firstLoginFlowDone = left(user).length === 0;
  }),
];

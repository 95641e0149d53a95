import type { User } from "./data/users";
import { refuse } from "./server/refusal";
import { get, post } from "./server/resource";
import { stored } from "./server/state";

/** What new users go through, in this order. */
const flow = [
  { loginConfigId: "CHANGE_PASSWORD", mandatory: true },
  { loginConfigId: "SETUP_SECURITY_QUESTIONS", mandatory: false },
  { loginConfigId: "ACCEPT_TERMS_CONDS", mandatory: true },
];

const passed = stored(() => new Map<User, Set<string>>());
const left = (user: User) => (user.firstLoginFlowDone ? [] : flow.filter(({ loginConfigId }) => !passed.get(user)?.has(loginConfigId)));

export default [
  get("me/loginFlow", ({ user }) => ({ userLoginFlow: left(user) })),
  post("me/loginFlow", { loginConfigId: "text" }, ({ user, body }) => {
    if (!flow.some(({ loginConfigId }) => loginConfigId === body.loginConfigId))
      refuse("PERN_LGF_0001", "There is no such step of the first login.");
    passed.set(user, (passed.get(user) ?? new Set()).add(body.loginConfigId));
    user.firstLoginFlowDone = left(user).length === 0;
  }),
];

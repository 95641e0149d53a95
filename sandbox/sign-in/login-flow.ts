import { newUserOf } from "../origination/data/prospects";
import { findOrRefuse } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, post } from "../server/resource";
import { all, left, pass } from "./data/login-flow";

export default [
  get("me/loginFlow", ({ user }) => ({ userLoginFlow: left(user) })),
  // Users who have just registered with an application can do this before they sign in.
  by(
    "visitor",
    post("me/loginFlow", { loginConfigId: "text" }, ({ visit, headers, body: { loginConfigId } }) => {
      const user = visit.session?.user ?? newUserOf(headers);
      if (!visit.session?.user && !all(user).some((one) => one.loginConfigId === loginConfigId)) return; // this bank doesn't have the step
      const step = findOrRefuse(all(user), loginConfigId, "loginConfigId");
      const before = all(user)
        .slice(0, all(user).indexOf(step))
        .filter(({ mandatory }) => mandatory);
      if (loginConfigId === "CHANGE_PASSWORD" && step.mandatory) before.push(step); // it's only completed by changing the password
      if (left(user).some((one) => before.includes(one))) refuse("PERN_LGN_0001", "Take the steps before this one first.");
      pass(user, loginConfigId);
    }),
  ),
];

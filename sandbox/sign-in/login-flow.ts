import { newUserOf } from "../origination/data/prospects";
import { findOrRefuse } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, post } from "../server/resource";
import { passSteps, stepsFor, stepsLeft } from "./data/login-flow";

export default [
  get("me/loginFlow", ({ user }) => ({ userLoginFlow: stepsLeft(user) })),
  // Users who have just registered with an application can do this before they sign in.
  by(
    "visitor",
    post("me/loginFlow", { loginConfigId: "text" }, ({ visit, headers, body: { loginConfigId } }) => {
      const user = visit.session?.user ?? newUserOf(headers);
      if (!visit.session?.user && !stepsFor(user).some((one) => one.loginConfigId === loginConfigId)) return; // this bank doesn't have the step
      const step = findOrRefuse(stepsFor(user), loginConfigId, "loginConfigId");
      const before = stepsFor(user)
        .slice(0, stepsFor(user).indexOf(step))
        .filter(({ mandatory }) => mandatory);
      if (loginConfigId === "CHANGE_PASSWORD" && step.mandatory) before.push(step); // it's only completed by changing the password
      if (stepsLeft(user).some((one) => before.includes(one))) refuse("PERN_LGN_0001", "Please complete the earlier steps first.");
      passSteps(user, loginConfigId);
    }),
  ),
];

/*
 * Tells the policies for two kinds of passcode and checks new passcodes against the same policies,
 * so that the rules shown and the rules applied can't differ.
 */
import { brokenRules, type PasswordPolicy } from "@/framework/elements/api/password-rules";
import { passwordPolicies } from "./data/password-policies";
import { refuse } from "./server/refusal";
import { get, put } from "./server/resource";

const { loginPasscode, transactionPasscode } = passwordPolicies;

/**
 * Returns normally only if no rule is broken; a single broken one is refused.
 */
function check(passcode: string, policy: PasswordPolicy): void {
  if (brokenRules(passcode, policy).length) refuse("PERN_PIN_0001", `The passcode must have ${policy.pwdMaxLength} digits.`);
}

export default [
  get("cz/v1/passwordPolicy?CORPAPP_MPIN", { passwordPolicyDTO: loginPasscode }),
  get("cz/v1/passwordPolicy?CORPAPP_TPIN", { passwordPolicyDTO: transactionPasscode }),
  put("cz/v1/MobileAppRegistration/resetmpin", { mpin: "secret" }, ({ body }) => check(body.mpin, loginPasscode)),
  put("cz/v1/MobileAppRegistration/resettpin", { tpin: "secret" }, ({ user, body }) => {
    // Has to come before the assignment: a refusal ends the request here, and the user keeps the
    // former passcode.
    check(body.tpin, transactionPasscode);
    user.tpin = body.tpin;
  }),
];

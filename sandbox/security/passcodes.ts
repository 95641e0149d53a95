import { brokenPasswordRules, type PasswordPolicy } from "@/records/password-policies";
import { now } from "../server/clock";
import { refuse } from "../server/refusal";
import { get, put } from "../server/resource";
import { passcode, passwordPolicies } from "./data/password-policies";

const { loginPasscode, transactionPasscode } = passwordPolicies;

function check(entered: string, policy: PasswordPolicy): void {
  if (brokenPasswordRules(entered, policy).length) refuse("PERN_PIN_0001", `The passcode must have ${policy.pwdMaxLength} digits.`);
}

export default [
  get("cz/v1/passwordPolicy?CORPAPP_MPIN", { passwordPolicyDTO: loginPasscode }),
  get("cz/v1/passwordPolicy?CORPAPP_TPIN", { passwordPolicyDTO: transactionPasscode }),
  put("cz/v1/MobileAppRegistration/resetmpin", { mpin: "secret" }, ({ body }) => check(body.mpin, loginPasscode)),
  put("cz/v1/MobileAppRegistration/resettpin", { tpin: "secret" }, ({ user, body }) => {
    check(body.tpin, transactionPasscode);
    Object.assign(user, { tpin: body.tpin, tpinSince: now().toISOString() });
  }),
  /** The MPIN of the older mobile banking. */
  put("cz/v1/mobileBanking/mpin", { mpin: "secret" }, ({ body }) => check(body.mpin, passcode(4))),
];

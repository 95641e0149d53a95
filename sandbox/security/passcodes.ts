/*
 * Serves the rules for two passcodes and accepts new values for these and for the older service's
 * PIN. The three resets use the same check and the same `proved` option. Only the transaction
 * passcode is then kept, on the user; the other two values are just checked.
 */
import { brokenPasswordRules, type PasswordPolicy } from "@/records/password-policies";
import { refuse, say } from "../server/refusal";
import { get, own, put, task } from "../server/resource";
import { passcode, passwordPolicies, proved } from "./data/password-policies";

/**
 * The routes that show the rules and those that apply them use these same objects, so they can't
 * disagree.
 */
const { loginPasscode, transactionPasscode } = passwordPolicies;

/**
 * One broken rule is enough to refuse. The message gives the length whichever rule it was, so it
 * suits policies with a fixed number of digits.
 */
function check(entered: string, policy: PasswordPolicy): void {
  if (brokenPasswordRules(entered, policy).length) refuse("PERN_PIN_0001", say`The passcode must have ${policy.pwdMaxLength} digits.`);
}

export default own([
  get("cz/v1/passwordPolicy?CORPAPP_MPIN", { passwordPolicyDTO: loginPasscode }),
  get("cz/v1/passwordPolicy?CORPAPP_TPIN", { passwordPolicyDTO: transactionPasscode }),
  task(
    "UM_N_RLP",
    "Reset Login Passcode",
    put("cz/v1/MobileAppRegistration/resetmpin", { mpin: "bareSecret" }, ({ body }) => check(body.mpin, loginPasscode)),
    proved,
  ),
  task(
    "UM_N_RTP",
    "Reset Transaction Passcode",
    put("cz/v1/MobileAppRegistration/resettpin", { tpin: "bareSecret" }, ({ user, body }) => {
      // The check comes first so that a refused passcode leaves the present one in force.
      check(body.tpin, transactionPasscode);
      user.passcode = body.tpin;
    }),
    proved,
  ),
  /** The PIN of the older mobile banking service. */
  task(
    "UM_N_MPN",
    "Reset MPIN",
    put("cz/v1/mobileBanking/mpin", { mpin: "secret" }, ({ body }) => check(body.mpin, passcode(4))),
    proved,
  ),
]);

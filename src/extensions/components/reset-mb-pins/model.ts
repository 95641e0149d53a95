import type { EncryptedBare } from "@/base-models/plugins/encrypt";
import type { Answer } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";
import type { PasswordPolicy } from "@/records/password-policies";

const version = "cz/v1";

/** The passcodes of the phone app: "mpin" signs in, "tpin" confirms transactions. */
export type Passcode = "mpin" | "tpin";

/** The name of each passcode's rules. It's added to the address without a value, e.g. `passwordPolicy?CORPAPP_MPIN`. */
const policies = { mpin: "CORPAPP_MPIN", tpin: "CORPAPP_TPIN" } as const;

export const fetchPasswordPolicy = (passcode: Passcode): Promise<PasswordPolicy> =>
  fetchRecord("passwordPolicyDTO", { url: `passwordPolicy?${policies[passcode]}`, version });

export const changePassword = (passcode: Passcode, secret: EncryptedBare): Promise<Answer> =>
  baseService.update({ url: `MobileAppRegistration/reset${passcode}`, version, body: { [passcode]: secret } });

import { keepContact, recordOf } from "../data/user-records";
import { type User, users } from "../data/users";
import { now } from "../server/clock";
import { checkCode, sendCode } from "../server/factor";
import { refuse } from "../server/refusal";
import { get, own, post, task } from "../server/resource";
import { stored } from "../server/state";
import { checkEditable } from "../users/data/profile-configuration";

const addressOf = (user: User) => recordOf(user).emailId;

/** Users who haven't confirmed their e-mail address yet. */
const unverified = stored(() => new Set(users.filter(({ userName }) => userName === "newcomer")));

/** The address that each user has proved to be theirs and not yet submitted. */
const proved = stored(() => new Map<User, string>());
const updated = stored(() => new Map<User, number>());

const waiting = 15 * 24 * 3_600_000;
const referenceOf = (user: User, emailId: string) => `${user.userName} ${emailId}`;

function take(user: User, emailId: string): void {
  if (proved.get(user) !== emailId) refuse("PERN_EML_0001", "Please confirm this email ID with the OTP we sent to it.");
  proved.delete(user);
  unverified.delete(user);
}

export default own([
  get("cz/v1/updateemail/emailupdverdetails", ({ user }) => ({ verificationFlag: unverified.has(user) ? "N" : "Y" })),
  post("cz/v1/updateemail/sendemailotp", { emailId: "text" }, ({ user, body: { emailId } }) => {
    if (emailId !== addressOf(user)) {
      checkEditable("EMAIL");
      if (now().getTime() - (updated.get(user) ?? 0) < waiting) refuse("PERN_EML_0002", "Email ID is already updated within last 15 days");
    }
    sendCode(emailId, "Email id", referenceOf(user, emailId));
  }),
  post("cz/v1/updateemail/validateemailotp", { emailId: "text", otp: "text" }, ({ user, body: { emailId, otp } }) => {
    checkCode(referenceOf(user, emailId), otp);
    proved.set(user, emailId);
  }),
  post("cz/v1/updateemail/verifyemail", { emailId: "text" }, ({ user, body }) => take(user, body.emailId)),
  // This also needs a code that is sent to the user as usual. The one that went to the new address doesn't prove who entered that address.
  task(
    "UM_N_UPD",
    "Update Profile",
    post("cz/v1/updateemail/updateemail", { emailId: "text" }, ({ user, body: { emailId } }) => {
      checkEditable("EMAIL");
      take(user, emailId);
      keepContact(user, { emailId });
      updated.set(user, now().getTime());
    }),
    { challenge: "OTP", approval: false },
  ),
]);

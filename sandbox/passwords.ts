/*
 * Tells visitors and signed-in users the policy for login passwords, and replaces a user's
 * password once they have given the current one.
 */
import { passwordPolicies, renewPassword } from "./data/password-policies";
import { plain, readingSecrets } from "./server/encryption";
import { refuse } from "./server/refusal";
import { by, get, put } from "./server/resource";

const { login } = passwordPolicies;

export default [
  by("visitor", get("passwordPolicy", { passwordPolicyDTO: login })),
  get("me/passwordPolicy", { passwordPolicyDTO: login }),
  /** The screen of the first login sends both as typed. */
  put("me/credentials", { oldPassword: "text", changedPassword: "text" }, ({ user, body }) => {
    // Reads both before either is used, so nothing has changed yet if one can't be read.
    const [old, changed] = readingSecrets(() => [plain(body.oldPassword), plain(body.changedPassword)]);
    if (old !== user.password) refuse("PERN_PWD_0004", "The current password is not right.");
    renewPassword(user, changed!);
  }),
];

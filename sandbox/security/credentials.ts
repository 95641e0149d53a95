import { renewKeys } from "../server/encryption";
import { checkPassword } from "../server/login";
import { forgetPhones } from "../server/phone-token";
import { by, own, post } from "../server/resource";

export default [
  /** Checks the password again on a phone that is signed in, to make sure that it's still in the hands of its user. */
  own(
    post("me/credentials/verification", { password: "secret" }, ({ user, body }) =>
      checkPassword(user, body.password, "PERN_AUTH_0001", "Invalid Password"),
    ),
  ),
  by(["ADMIN"], [post("securityKeys/keyPair", renewKeys), post("securityKeys/jwt", () => forgetPhones())]),
];

import { renewKeys } from "./server/encryption";
import { forgetPhones } from "./server/phone-token";
import { refuse } from "./server/refusal";
import { by, post } from "./server/resource";

export default [
  /** Makes sure that it is still its user who holds a signed-in phone. */
  post("me/credentials/verification", { password: "secret" }, ({ user, body }) => {
    if (body.password !== user.password) refuse("PERN_AUTH_0001", "Invalid Password");
  }),
  by(["ADMIN"], [post("securityKeys/keyPair", renewKeys), post("securityKeys/jwt", () => forgetPhones())]),
];

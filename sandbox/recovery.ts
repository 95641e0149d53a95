/*
 * Helps visitors who forgot their password or user ID. A new password takes two requests: the
 * first matches the user and date of birth, sends a code and returns a registration ID, and the
 * second uses that ID once the registration is confirmed.
 */
import { renewPassword } from "./data/password-policies";
import { confirmed, register, sendRegistrationCode } from "./data/registrations";
import { users } from "./data/users";
import { plain, readingSecrets } from "./server/encryption";
import { refuse } from "./server/refusal";
import { by, post, put } from "./server/resource";

/**
 * The same refusal for a wrong user ID and a wrong date of birth, so that the answer doesn't tell
 * which one failed.
 */
const unknown = () => refuse("PERN_REC_0001", "These details don't match our records.");

export default by("visitor", [
  post("credentials/forgotCredentials", { userId: "text", dateOfBirth: "date" }, ({ body }) => {
    const user = users.find(({ userName }) => userName === body.userId.trim().toLowerCase()) ?? unknown();
    if (user.party.personalDetails.birthDate !== body.dateOfBirth) unknown();
    const registration = register(user.party, { user });
    sendRegistrationCode(registration);
    return { registrationId: registration.registrationId };
  }),
  put("credentials/changeCredentials", { userId: "text", newPassword: "text", registrationId: "text" }, ({ body }) => {
    const { user } = confirmed(body.registrationId);
    // A registration without a user yields undefined here, which equals no text, so it is refused
    // too. That is why `user!` is sound below.
    if (user?.userName !== body.userId.trim().toLowerCase()) unknown();
    renewPassword(
      user!,
      readingSecrets(() => plain(body.newPassword)),
    );
  }),
  /** The user ID goes out by mail. */
  post("credentials/forgotUserId", { emailId: "text", dateOfBirth: "date" }, ({ body }) => {
    // Both details have to belong to the same user.
    const known = users.some(
      ({ party: { personalDetails } }) =>
        personalDetails.email === body.emailId.trim().toLowerCase() && personalDetails.birthDate === body.dateOfBirth,
    );
    if (!known) unknown();
  }),
]);

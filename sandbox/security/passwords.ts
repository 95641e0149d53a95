/*
 * Tells visitors and users which password rules apply to them, changes a user's own password, and
 * lets administrators maintain the policies behind those rules. New and changed policies go
 * through `checked`, which compares them with the shared `loginPolicies` array before anything is
 * written. Updates also depend on a version number that the screen reads with the policy and sends
 * back.
 */
import { type LoginPolicy, loginPolicies, rulesOf } from "../data/login-policies";
import { enterpriseRoles } from "../data/roles";
import { now } from "../server/clock";
import { digits } from "../server/digits";
import { plain, readingSecrets } from "../server/encryption";
import { checkPassword } from "../server/login";
import { discard, findOrRefuse, where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, own, post, put, remove, task } from "../server/resource";
import { recordOf } from "../server/shape";
import { renewPassword } from "./data/password-policies";

/**
 * `checked` reads these four members without a fallback, unlike the counts of character kinds,
 * which may be absent.
 */
const policy = recordOf<LoginPolicy>("pwdPolicyName", "enterpriseRoles", "pwdMinLength", "pwdMaxLength");

/** Refuses a policy if its name is taken, if one of its user types already has another policy, or if no password could follow it. */
function checked(sent: LoginPolicy): LoginPolicy {
  // Leaves out the policy itself, or an update that keeps its name and user types would clash with
  // its own stored record.
  const others = loginPolicies.filter(({ policyId }) => policyId !== sent.policyId);
  if (others.some(({ pwdPolicyName }) => pwdPolicyName === sent.pwdPolicyName))
    refuse("PERN_PWD_0010", "A policy with this name already exists.");
  // A user type may belong to one policy at most, so a single shared type is enough to refuse.
  const taken = sent.enterpriseRoles.find((role) => others.some((other) => other.enterpriseRoles.includes(role)));
  if (taken)
    refuse(
      "PERN_PWD_0011",
      say`${enterpriseRoles.find(({ enterpriseRoleId }) => enterpriseRoleId === taken)?.enterpriseRoleName} already has a policy.`,
    );
  // Absent counts are taken as 0. With 3 capitals, 3 small letters, 2 digits and 1 special
  // character the least length is 9, so a maximum of 8 is refused. A least length above the
  // minimum is fine, since longer passwords can still meet it.
  const least = (sent.nbrUpperAlpha ?? 0) + (sent.nbrLowerAlpha ?? 0) + (sent.nbrNumeric ?? 0) + (sent.nbrSpecial ?? 0);
  if (sent.pwdMinLength > sent.pwdMaxLength || least > sent.pwdMaxLength) refuse("PERN_PWD_0012", "No password could meet this policy.");
  return sent;
}

export default own([
  by(
    "visitor",
    get("passwordPolicy", ({ visit }) => ({ passwordPolicyDTO: rulesOf(visit.session?.user) })),
  ),
  get("me/passwordPolicy", ({ user }) => ({ passwordPolicyDTO: rulesOf(user) })),
  /** The screen of the first login sends both passwords unencrypted. */
  put("me/credentials", { oldPassword: "text", changedPassword: "text" }, ({ user, body }) => {
    const [old, changed] = readingSecrets(() => [plain(body.oldPassword, "bare"), plain(body.changedPassword, "bare")]);
    // Comes before the renewal, so a wrong current password leaves the old one in place.
    checkPassword(user, old, "PERN_PWD_0004", "The current password is incorrect.");
    renewPassword(user, changed!);
  }),
  by(
    ["ADMIN"],
    [
      get("passwordPolicies", ({ query }) => ({
        passwordPolicyDTOs: where(loginPolicies, query, "pwdPolicyName~", "pwdPolicyDesc~", {
          // Renamed to `roles` because `enterpriseRoles` is also the imported list.
          enterpriseRole: ({ enterpriseRoles: roles }, wanted) => roles.includes(wanted),
        }),
      })),
      get("passwordPolicy/{policyId}", ({ policyId }) => {
        // The time of the last change is held back, but the version stays in, because an update
        // has to send it.
        const { changed: _, ...passwordPolicyDTO } = findOrRefuse(loginPolicies, policyId, "policyId");
        return { passwordPolicyDTO };
      }),
      task("UM_M_PWP", "Password Policy", [
        post(
          "passwordPolicy",
          policy,
          ({ body }) => void loginPolicies.push({ ...checked({ ...body, policyId: "" }), policyId: digits(4), version: 1 }),
        ),
        put("passwordPolicy/{policyId}", policy, ({ policyId, body }) => {
          const policy = findOrRefuse(loginPolicies, policyId, "policyId");
          // Two administrators may open version 3. The first one's change makes it 4, so the
          // second, still sending 3, is refused instead of overwriting that change.
          if (body.version !== policy.version) refuse("PERN_PWD_0013", "Someone else has changed this policy. Please open it again.");
          // `checked` runs before the assignment starts. The version and time come last, so they
          // win over values in the body.
          Object.assign(policy, checked({ ...body, policyId }), { version: policy.version + 1, changed: now().toISOString() });
        }),
        remove("passwordPolicy/{policyId}", ({ policyId }) => {
          // Tested before the search, so at least one policy remains whichever ID is sent.
          if (loginPolicies.length === 1) refuse("PERN_PWD_0014", "The last policy can't be deleted.");
          discard(loginPolicies, policyId, "policyId");
        }),
      ]),
    ],
  ),
]);

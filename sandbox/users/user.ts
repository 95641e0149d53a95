import { raise } from "../data/alerts";
import { isOutdated, warningDays } from "../data/password-ages";
import { keepContact } from "../data/user-records";
import type { User } from "../data/users";
import { changeDelivery, deliveryOf, deliveryTask } from "../security/data/otp-modes";
import { reachedBy } from "../server/gate";
import { refuse } from "../server/refusal";
import { get, own, put, task } from "../server/resource";
import { sessionsOf, shortId } from "../server/session";
import { oneOf } from "../server/shape";
import { componentsOf } from "../settings/data/components";
import { modules } from "../settings/data/dashboards";
import { dashboardOf, homesFor, ownDashboards } from "../settings/data/templates";
import { checkEditable } from "./data/profile-configuration";

/** How each detail that users can change is stored. A phone number may be sent with a separate area code. */
const changes: Record<string, (user: User, value: unknown) => void> = {
  ADDRESS(user, value) {
    if (user.segment !== "RETAIL") refuse("PERN_PRF_0002", "To change your company's address, please contact its branch.", 403);
    const { postalCode, ...lines } = value as { postalCode: string; city: string };
    const kept = user.party.addresses.find(({ type }) => type === "PST")!.postalAddress;
    // The request doesn't contain a state. The current one is only kept if the city is the same.
    Object.assign(kept, { state: lines.city === kept.city ? kept.state : undefined }, lines, { zipCode: postalCode });
    raise(user, "PI_ADDRESS", {});
  },
  PHONENO(user, value) {
    keepContact(user, { mobileNumber: typeof value === "string" ? value : (value as { number: string }).number });
  },
  EMAIL(user, value) {
    keepContact(user, { emailId: String(value) });
  },
};

/** The user's dashboards, the current one first. It's named after the module of the user's role, even if the user has designed it. */
function homesInForce(user: User, unit: string | null) {
  const own = ownDashboards.get(user);
  const dashboardDTOs = homesFor(user).map((home, index) => {
    const { dashboardId } = (!index && own) || dashboardOf(user, home, unit);
    return { dashboardId, dashboardClass: "MODULE", dashboardClassValue: home };
  });
  return { resolutionLevel: own ? "CUSTOM" : "MODULE", dashboardDTOs };
}

/** Empty for staff, who aren't customers. */
const partyIdOf = ({ segment, party }: User) => (segment === "ADMIN" ? { value: "", displayValue: "" } : party.id);

/**
 * The new delivery mode for one-time codes, if these preferences change it. Undefined if it's the current mode or the one that was already
 * chosen.
 */
function otherMode(user: User, { otpDeliveryMode: mode }: Record<string, unknown>): string | undefined {
  const { currentMode, pending } = deliveryOf(user);
  return typeof mode === "string" && mode !== currentMode && mode !== pending?.mode ? mode : undefined;
}

export default [
  get("me", ({ user, headers }) => ({
    userProfile: {
      userName: user.userName,
      firstName: user.firstName,
      lastName: user.lastName,
      partyId: partyIdOf(user),
      roles: user.roles,
      accessibleEntities: reachedBy(user, headers).map(({ businessUnitCode }) => businessUnitCode),
      accessibleEntityDTOs: reachedBy(user, headers).map(({ businessUnitCode, businessUnitName }) => ({
        entityId: businessUnitCode,
        entityName: businessUnitName,
        partyName: user.party.personalDetails.fullName,
        userPartyRelationship: { partyId: partyIdOf(user) },
      })),
      pwdExpiryWarningDays: isOutdated(user) ? -1 : warningDays(user, user.passwordSince),
      txnPwdExpiryWarningDays: user.segment === "ADMIN" ? 0 : warningDays(user, user.tpinSince), // staff make no transactions
      lastLoginTime: user.lastLoginTime,
    },
    segment: user.segment,
    firstLoginFlowDone: user.firstLoginFlowDone,
    dashboardResponse: homesInForce(user, headers.get("X-Target-Unit")),
    authorizedUIComponents: componentsOf(user),
    authorizedModules: user.segment.endsWith("ADMIN") ? [] : modules(),
  })),
  get("me/party", ({ user: { party } }) => {
    const { mobileNumber: number, ...personalDetails } = party.personalDetails;
    const { email } = personalDetails;
    // Screens find these by their position in the list.
    const contacts = [{ contactType: "EMAIL", email }, { contactType: "PHONE" }, { contactType: "MOBILE", phone: { number } }];
    const { id, identifications, addresses } = party;
    return { party: { id, personalDetails, identifications, addresses, contacts } };
  }),
  get("me/sessions", ({ user }) => ({
    userSessionDTOList: sessionsOf(user).map((session) => ({
      sessionId: shortId(session),
      creationDate: session.opened,
      lastUpdatedDate: session.lastUsed,
      channel: session.channel,
      ipAddress: "127.0.0.1",
    })),
  })),
  /** Changes one detail at a time, named by `attr_name`. */
  task(
    "UM_N_UPD",
    "Update Profile",
    put("me/party", { attr_name: oneOf("ADDRESS", "PHONENO", "EMAIL"), attr_value: "any" }, ({ user, body }) => {
      checkEditable(body.attr_name);
      changes[body.attr_name]!(user, body.attr_value);
    }),
    { challenge: "OTP", approval: false },
  ),
  get("me/preferences", ({ user }) => ({ ...user.preferences, status: { result: "SUCCESSFUL" } })),
  own({
    ...put("me/preferences", "record", ({ user, body }) => {
      if ("status" in body) refuse("PERN_COM_0400", "The preferences have no status.");
      const mode = otherMode(user, body);
      if (mode) changeDelivery(user, mode);
      user.preferences = { ...body, otpDeliveryMode: deliveryOf(user).currentMode };
    }),
    confirms: ({ user, body }: { user: User; body: Record<string, unknown> }) => (otherMode(user, body) ? deliveryTask : undefined),
  }),
];

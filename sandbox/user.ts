/*
 * Gives the signed-in user their own profile, party, sessions and preferences, and lets them save
 * the preferences. Everything about the person comes from the `user` that the request carries, so
 * no route takes a user id.
 */
import { components } from "./data/components";
import { get, put } from "./server/resource";
import { sessions } from "./server/session";

/**
 * The list of sessions keeps those whose `user` is the same object, not an equal copy. Only the
 * first eight characters of a session's id are shown. The creation date is the user's last login,
 * so it is the same for all their sessions, while the last update comes from each session's own
 * last call.
 */
export default [
  get("me", ({ user }) => ({
    userProfile: {
      userName: user.userName,
      firstName: user.firstName,
      lastName: user.lastName,
      emailId: { value: user.party.personalDetails.email, displayValue: user.party.personalDetails.email },
      phoneNumber: { value: user.party.personalDetails.mobileNumber, displayValue: user.party.personalDetails.mobileNumber },
      partyId: user.party.id,
      roles: user.roles,
      accessibleEntities: ["QUMA_BU"],
      accessibleEntityDTOs: [
        {
          entityId: "QUMA_BU",
          entityName: "Brimora Bank",
          partyName: user.party.personalDetails.fullName,
          userPartyRelationship: { partyId: user.party.id },
        },
      ],
      pwdExpiryWarningDays: 0,
      lastLoginTime: user.lastLoginTime,
      lastLoggedInDateTime: user.lastLoginTime,
    },
    segment: user.segment,
    firstLoginFlowDone: user.firstLoginFlowDone,
    dashboardResponse: { resolutionLevel: "MODULE", dashboardDTOs: [] },
    authorizedUIComponents: components(user.segment),
  })),
  get("me/party", ({ user }) => ({ party: user.party })),
  get("me/sessions", ({ user }) => ({
    userSessionDTOList: [...sessions.values()]
      .filter((session) => session.user === user)
      .map(({ id, lastCall }) => ({
        sessionId: id.slice(0, 8),
        creationDate: user.lastLoginTime,
        lastUpdatedDate: new Date(lastCall).toISOString(),
        channel: "WEBBROW",
        ipAddress: "127.0.0.1",
      })),
  })),
  get("me/preferences", ({ user }) => user.preferences),
  put("me/preferences", "record", ({ user, body }) => {
    // Replaces the preferences as a whole, so a member that the request leaves out is lost.
    user.preferences = body;
  }),
  get("payments/currentDate", () => ({ currentDate: { valueDate: new Date().toISOString() } })),
];

import type { Identifier } from "@/base-models/values";
import { findOrRefuse, pick } from "../server/records";
import { refuse, say } from "../server/refusal";
import { type Session, sessions } from "../server/session";
import { listOf, oneOf, orEmptyText, type Shaped } from "../server/shape";
import { stored } from "../server/state";
import { grantOf } from "./account-access";
import { configuration } from "./configuration";
import { entities, entitiesOf } from "./entities";
import { type Party, parties } from "./parties";
import { preferencesOf } from "./party-preferences";
import { dutiesIn } from "./role-policies";
import { type ApplicationRole, applicationRoles, companyAdministrator, enterpriseRoleOf, enterpriseRoles } from "./roles";
import { everyUser, fullNameOf, type User, userNumber, users } from "./users";

/** The fields that administrators send for a user. */
export const userFields = {
  username: "text",
  userType: oneOf("administrator", "corporateuser", "retailuser"),
  userGroups: listOf("text"),
  "title?": "text",
  firstName: "text",
  "middleName?": "text",
  "lastName?": "text",
  dateOfBirth: "date",
  emailId: "text",
  mobileNumber: "text",
  "phoneNumber?": "text",
  "employeeType?": "text",
  "organization?": "text",
  "manager?": "text",
  "employeeNumber?": "text",
  "address?": {
    "line1?": "text",
    "line2?": "text",
    "line3?": "text",
    "line4?": "text",
    "city?": "text",
    "state?": "text",
    "country?": "text",
    "zipCode?": "text",
  },
  "partyId?": { "value?": "text", "displayValue?": "text" },
  "partyName?": "text",
  homeEntity: "text",
  accessibleEntity: listOf("text"),
  accessibleEntities: listOf("record"),
  "userPartyRelationshipDTOs?": listOf({ determinantValue: "text", partyId: "id", userId: "text", relationshipType: oneOf("O", "I") }),
  "limitPackages?": listOf({
    targetUnit: "text",
    entityLimitPackageMappingDTO: listOf({
      limitPackage: { accessPointGroupType: oneOf("GROUP", "SINGLE"), accessPointValue: "text", key: { id: "text" } },
    }),
  }),
  userAccessPointRelationshipList: listOf({ accessPointId: "text", "userId?": "text", status: "flag", determinantValue: "text" }),
  applicationRoles: listOf("text"),
  "segmentCode?": "text",
} as const;

const { dateOfBirth, emailId, mobileNumber, ...common } = userFields;

/** The same fields for a change. Users who were created by another system may lack some of them. */
export const changedFields = {
  ...common,
  "dateOfBirth?": orEmptyText(dateOfBirth),
  "emailId?": emailId,
  "mobileNumber?": mobileNumber,
} as const;

export type SentUser = Shaped<typeof changedFields>;

interface Kept extends Partial<Omit<SentUser, "userType">> {
  version: number;
  lockReason?: string;
  lockType?: "AUTOMATIC" | "MANUAL";
  deleteReason?: string;
}

const kept = stored(() => new Map<User, Kept>());
export const keptOf = (user: User): Kept => {
  if (!kept.has(user)) kept.set(user, { version: 1 });
  return kept.get(user)!;
};

/**
 * The business units in which a user works, the home unit first: those that staff have chosen, otherwise the usual ones for this type of
 * user.
 */
export function businessUnitsOf(user: User): typeof entities {
  const { accessibleEntity: given, homeEntity: home } = keptOf(user);
  if (!given) return entitiesOf(user.segment);
  const units = entities.filter(({ businessUnitCode }) => given.includes(businessUnitCode));
  return units.toSorted((a, b) => Number(b.businessUnitCode === home) - Number(a.businessUnitCode === home));
}

const dutyRoles = { maker: "Maker", approver: "Checker", viewer: "Viewer" };

function rolesOf({ segment, duty = "maker", roles }: User): string[] {
  if (segment === "RETAIL") return ["Customer"];
  if (segment === "CORPADMIN") return [companyAdministrator, dutyRoles[duty]];
  if (segment === "ADMIN") return [`Admin ${dutyRoles[duty]}`];
  return duty === "viewer" && roles.includes("ALL_TRANSACTIONS") ? [dutyRoles.approver, dutyRoles.viewer] : [dutyRoles[duty]];
}

/** A user's e-mail address and mobile number. Private customers have those of their party, other users have their own at work. */
function contactsOf(user: User) {
  const { segment, party } = user;
  const { email, mobileNumber } = party.personalDetails;
  if (segment === "RETAIL") return { emailId: email, mobileNumber };
  const place = everyUser().filter((other) => other.party === party && userNumber(other) < userNumber(user)).length;
  return {
    emailId: `${fullNameOf(user).replaceAll(" ", ".")}@${email.split("@")[1]}`.toLowerCase(),
    mobileNumber: `${mobileNumber.slice(0, -2)}${String(place + 11)}`,
  };
}

/** A user's record as administrators see it. Values that haven't been entered are derived from what is known about the user. */
export function recordOf(user: User) {
  const { party, segment } = user;
  const { birthDate } = party.personalDetails;
  const units = businessUnitsOf(user);
  const [home] = units;
  const enterpriseRoleId = enterpriseRoleOf[segment];
  const staff = segment === "ADMIN";
  const relationship = {
    determinantValue: home!.businessUnitCode,
    partyId: party.id,
    userId: user.userName,
    relationshipType: segment === "RETAIL" ? ("I" as const) : ("O" as const),
  };
  const { lockReason, lockType, deleteReason, ...details } = keptOf(user);
  return {
    dateOfBirth: birthDate ?? "1980-01-01",
    ...contactsOf(user),
    address: party.addresses[0]!.postalAddress,
    partyName: party.personalDetails.fullName,
    homeEntity: home!.businessUnitCode,
    accessibleEntity: units.map(({ businessUnitCode }) => businessUnitCode),
    accessibleEntities: units.map(({ businessUnitCode, businessUnitName }) => ({
      entityId: businessUnitCode,
      entityName: businessUnitName,
      partyName: party.personalDetails.fullName,
      userPartyRelationship: staff ? null : relationship, // the same in all units, because customers start with one
    })),
    userPartyRelationshipDTOs: staff ? undefined : [relationship],
    userAccessPointRelationshipList: units.flatMap(({ businessUnitCode: determinantValue }) =>
      ["APINTERNET", "APMOBAPP"].map((accessPointId) => ({ accessPointId, userId: null, status: true, determinantValue })),
    ),
    applicationRoles: rolesOf(user),
    userGroups: [enterpriseRoleId],
    ...details,
    username: user.userName,
    firstName: user.firstName,
    lastName: user.lastName,
    partyId: party.id as Identifier,
    userType: enterpriseRoles.find((role) => role.enterpriseRoleId === enterpriseRoleId)!,
    lockStatus: user.locked ? "LOCK" : "UNLOCK",
    lockReason: user.locked ? (lockReason ?? "Too many wrong attempts") : undefined,
    lockType: user.locked ? (lockType ?? "AUTOMATIC") : undefined,
    deleteStatus: !!user.revoked,
    deleteReason,
    customer: !staff,
    enrolledfor2fa: !!user.factor,
    accountAccessSetupDone: segment === "RETAIL" || !!grantOf(party.id.value, party.id.value, user),
  };
}

/** A user's record as it's returned to administrators. The party is listed with the user's business units. */
export function toldOf(user: User) {
  const { partyId: _, partyName, customer, enrolledfor2fa, accountAccessSetupDone, userType, ...record } = recordOf(user);
  return { ...record, userType: { enterpriseRoleId: userType.enterpriseRoleId } };
}

/** A user in the list of a party's users, which shows who has access to the party's accounts. */
export const listedOf = (user: User) =>
  pick(recordOf(user), "username", "firstName", "lastName", "partyId", "customer", "enrolledfor2fa", "accountAccessSetupDone");

/** The users that an administrator can open: all users for the bank's staff, the company's own for its administrator. */
export const usersFor = ({ segment, party }: User): User[] =>
  segment === "ADMIN" ? users : users.filter((one) => one.party === party && one.segment !== "ADMIN");

export const userOf = (administrator: User, userId: string): User => findOrRefuse(usersFor(administrator), userId, "userName");

/** Roles of staff who can also create administrators of the bank. */
const mayMakeStaff = ["DIT_ADMINISTRATOR", "AuthAdmin", "RO_CO_IMB_ADMIN_USER"];
/** Roles of staff who can only give customers the limit packages meant for branches. */
const ofBranch = ["BRANCH_ADMIN_MAKER", "BRANCH_ADMIN_CHECKER", "CO_IMB_ADMIN_USER"];
const administratorRoles = [...mayMakeStaff, ...ofBranch];

/**
 * Returns a filter for the roles that an administrator can give to users. A company's administrator can only give those that the company's
 * preferences allow.
 */
export const mayGive =
  ({ segment, party }: User) =>
  ({ applicationRoleName }: Pick<ApplicationRole, "applicationRoleName">): boolean => {
    const { allowedRoles = [] } = (segment === "CORPADMIN" && preferencesOf(party.id.value)) || {};
    return !allowedRoles.length || allowedRoles.includes(applicationRoleName);
  };

const packagesIn = ({ limitPackages = [] }: Pick<SentUser, "limitPackages">) =>
  limitPackages.flatMap(({ entityLimitPackageMappingDTO }) => entityLimitPackageMappingDTO.map(({ limitPackage }) => limitPackage.key.id));

/**
 * Refuses a user whom this administrator can't create, or whom the bank couldn't serve. Roles and limit packages that the user already has
 * can stay. Returns the user's party.
 */
export function checkUser(
  administrator: User,
  sent: SentUser,
  before: Partial<Pick<SentUser, "limitPackages" | "applicationRoles">> = {},
): Party {
  const { userType, applicationRoles: names, userPartyRelationshipDTOs: [relationship] = [] } = sent;
  if (administrator.segment === "CORPADMIN" && userType !== "corporateuser")
    refuse("PERN_UM_0007", "You can only manage corporate users.", 403);
  if (userType === "administrator" && !administrator.roles.some((role) => mayMakeStaff.includes(role)))
    refuse("PERN_UM_0008", "You can't manage bank administrators.", 403);
  if (administrator.roles.some((role) => ofBranch.includes(role))) {
    const names = ["BRANCH_LIMIT_PACKAGES", "BRANCH_GLOBAL_LIMIT_PACKAGES"];
    const open = names.flatMap((name) => configuration.dayoneconfig?.[`${name}_${userType}`]?.split("~") ?? []);
    const closed = packagesIn(sent).find((id) => !open.includes(id) && !packagesIn(before).includes(id));
    if (closed) refuse("PERN_UM_0015", say`Branches can't assign the limit package "${closed}".`, 403);
  }
  const roleNames = applicationRoles
    .filter((role) => role.enterpriseRole === userType)
    .filter((role) => mayGive(administrator)(role) || before.applicationRoles?.includes(role.applicationRoleName))
    .map((role) => role.applicationRoleName);
  const unknown = names.find((name) => !roleNames.includes(name));
  if (unknown) refuse("PERN_UM_0003", say`A user of this type can't have the role "${unknown}".`);
  if (!names.length && !(userType === "retailuser" && sent.segmentCode))
    refuse("PERN_UM_0004", "Please select at least one role or segment.");
  if (!sent.userAccessPointRelationshipList.some(({ status }) => status)) refuse("PERN_UM_0005", "A user needs a touch point.");
  if (!sent.accessibleEntity.includes(sent.homeEntity)) refuse("PERN_UM_0009", "The home entity must be one of the accessible ones.");
  if (userType === "administrator") return parties.bank;
  const party = Object.values(parties).find(({ id }) => id.value === relationship?.partyId.value);
  if (!party || (administrator.segment === "CORPADMIN" && party !== administrator.party)) refuse("PERN_UM_0006", "No such Party ID exists");
  if (names.includes(companyAdministrator) && !preferencesOf(party.id.value)?.corporateAdministrator)
    refuse("PERN_UM_0013", "The party has no Corporate Administrator Facility.");
  return party;
}

/**
 * Gives a user the duty that belongs to their roles. Users who can make transactions need approval for them, whatever else they can do. A
 * viewer can also be an approver.
 */
export function follow(user: User, names: readonly string[]): void {
  const duties = user.segment === "RETAIL" ? [] : dutiesIn(enterpriseRoleOf[user.segment], names);
  const duty = (["maker", "viewer", "approver"] as const).find((one) => duties.includes(one));
  const viewsOnly = duty === "viewer" && !duties.includes("approver");
  const special = user.roles.filter((role) => administratorRoles.includes(role)); // not in the form that staff fill in
  Object.assign(user, { duty, roles: [user.segment, ...(viewsOnly ? [] : ["ALL_TRANSACTIONS"]), ...special] });
}

/** Saves what an administrator has entered for a user. */
export function keepUser(user: User, sent: SentUser): void {
  const { userType, firstName, lastName = "", applicationRoles: names, ...details } = sent;
  const company = names.includes(companyAdministrator) ? ("CORPADMIN" as const) : ("CORP" as const);
  const segment = { administrator: "ADMIN" as const, corporateuser: company, retailuser: "RETAIL" as const }[userType];
  if (segment !== user.segment) user.roles = [];
  Object.assign(user, { firstName, lastName, segment });
  follow(user, names);
  if (segment === "ADMIN") {
    /** The form for new staff doesn't ask for the party: it's always the bank. */
    details.partyName ||= user.party.personalDetails.fullName;
    details.accessibleEntities = details.accessibleEntities.map((place) =>
      place.entityId === details.homeEntity ? { ...place, partyName: place.partyName || details.partyName } : place,
    );
  }
  const { lockReason, lockType, deleteReason, version } = keptOf(user);
  // Replaces the whole record, so that emptied fields are gone.
  kept.set(user, { lockReason, lockType, deleteReason, ...details, applicationRoles: names, version: version + 1 });
}

/**
 * Saves a user's own e-mail address or mobile number. For private customers, this also changes the party's record. A company's record can't
 * be changed by its users.
 */
export function keepContact(user: User, own: { emailId: string } | { mobileNumber: string }): void {
  Object.assign(keptOf(user), own);
  if (user.segment === "RETAIL")
    Object.assign(user.party.personalDetails, "emailId" in own ? { email: own.emailId } : { mobileNumber: own.mobileNumber });
}

export function endSessions(user: User): void {
  for (const session of sessions.values() as Iterable<Session>) if (session.user === user) session.ended ??= "barred";
}

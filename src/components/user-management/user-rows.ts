/*
 * Turns a user's record into labelled rows, with names in place of codes. The work has two stages:
 * namesOf loads the names asynchronously, then userRows builds the rows from the record and those
 * names without further calls. Both take the format in which users are sent, so a stored user goes
 * through asSent first. Roles, touch points, places and limit packages without a known name appear
 * as their codes, so a missing name doesn't hide an entry.
 */
import { enumeration } from "@/base-models/calls/enumeration";
import { unlessLate } from "@/base-models/calls/unless-late";
import { format } from "@/base-models/formatters";
import { type Option, optionsOf } from "@/framework/elements/api/display/options";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import { fetchLimitPlaces, fetchUnitPackages } from "@/records/limit-packages";
import { fetchParty } from "@/records/parties";
import { fetchUserSegments, type RoleChoice } from "@/records/roles";
import type { SentUser, User } from "@/records/users";
import { nls as common } from "@/resources/nls/user-management-common";
import { fetchAccess } from "./lists";
import { nls } from "./user-management.texts";
import { nls as headers } from "./user-management-headers.texts";

const { fieldname: labels, accessibleEntity: entityTexts } = nls;
const userTypes = optionsOf(common.userTypes);

/** Names for the codes in a user's record. */
export interface UserNames {
  /**
   * Undefined for administrators, for users without a party in their home unit, and when the
   * lookup brings no party.
   */
  party?: string;
  titles: readonly Option[];
  segments: readonly RoleChoice[];
  touchPoints: readonly RoleChoice[];
  places: readonly RoleChoice[];
  /** The limit packages by unit. */
  packages: Awaited<ReturnType<typeof fetchUnitPackages>>;
}

/**
 * The customer number comes from the relationship for the home unit; those for other units are
 * ignored. Undefined if none matches.
 */
const partyOf = ({ userPartyRelationshipDTOs = [], homeEntity }: SentUser) =>
  userPartyRelationshipDTOs.find(({ determinantValue }) => determinantValue === homeEntity)?.partyId.value;

export async function namesOf(user: SentUser): Promise<UserNames> {
  const units = (user.limitPackages ?? []).map(({ targetUnit }) => targetUnit);
  const partyId = partyOf(user);
  // The lookups run side by side, and their results are matched by position, so both lists must
  // keep the same order. A lookup that the record doesn't need is replaced by a plain value, which
  // Promise.all passes through. The empty lists and the empty object given to unlessLate let
  // userRows search them without special cases.
  const [party, titles, segments, touchPoints, places, packages] = await Promise.all([
    partyId && user.userType !== "administrator" ? unlessLate(() => fetchParty(partyId)) : undefined,
    user.title ? unlessLate(() => enumeration("salutation"), []) : [],
    user.segmentCode ? unlessLate(() => fetchUserSegments(user.userType), []) : [],
    unlessLate(fetchAccess, []),
    unlessLate(fetchLimitPlaces, []),
    unlessLate(() => fetchUnitPackages(units), {}),
  ]);
  return {
    party: party?.personalDetails.fullName,
    titles,
    segments,
    touchPoints,
    places,
    packages,
  };
}

/** Returns an existing user in the format in which users are sent. */
export const asSent = (user: User): SentUser => ({ ...user, userType: user.userType.enterpriseRoleId }) as unknown as SentUser;

/**
 * Falls back to the code itself, so "X1" is shown as "X1" if no choice has that value. An absent
 * segment stays an empty text.
 */
const labelOfRole = (choices: readonly RoleChoice[] = [], code: string) => choices.find(({ value }) => value === code)?.label ?? code;

export function userRows(user: SentUser, { party, titles, segments, touchPoints, places, packages }: UserNames): SectionedRows {
  const { homeEntity, userType, accessibleEntities, limitPackages } = user;
  const entityOf = (unit: string) => accessibleEntities?.find(({ entityId }) => entityId === unit);
  // Relationships without a set status are left out, even if they belong to the unit.
  const touchPointsIn = (unit: string) =>
    (user.userAccessPointRelationshipList ?? [])
      .filter(({ status, determinantValue }) => status && determinantValue === unit)
      .map(({ accessPointId }) => labelOfRole(touchPoints, accessPointId));
  const limitsIn = (unit: string) =>
    (limitPackages ?? [])
      .filter(({ targetUnit }) => targetUnit === unit)
      .flatMap(({ entityLimitPackageMappingDTO = [] }) => entityLimitPackageMappingDTO)
      .map(({ limitPackage: { accessPointValue, key } }) => {
        // Either step can miss: the unit may have no packages loaded, or none with this ID. The
        // row then shows the package's ID.
        const limit = packages[unit]?.find((one) => one.key?.id === key.id)?.description ?? key.id;
        return format(labels.entityLimit, { place: labelOfRole(places, accessPointValue), limit });
      });
  // An entity without an ID becomes an empty list, which flatMap drops: IDs A, null and B give A
  // and B.
  const entities = (accessibleEntities ?? []).flatMap(({ entityId }) => entityId ?? []);
  // Includes units that appear only in the limits, so that those limits are shown too. The set
  // removes duplicates and keeps the order: entities A and B with limits in B and C give A, B, C.
  const others = new Set([...entities, ...(limitPackages ?? []).map(({ targetUnit }) => targetUnit)]);
  // The home unit has its rows in the main sections already. With A as home, B and C remain.
  others.delete(homeEntity);
  // For administrators the two party rows are false instead of a row. A unit that isn't among the
  // accessible entities has its code as heading and no party name.
  return [
    { heading: headers.profileinfo },
    { label: labels.userType, value: userType, options: userTypes },
    { label: labels.username, value: user.username },
    { label: labels.title, value: user.title, options: titles },
    { label: labels.fullName, value: [user.firstName, user.middleName, user.lastName].filter(Boolean).join(" ") },
    { label: labels.dob, value: user.dateOfBirth },
    userType !== "administrator" && { label: labels.partyname, value: party },
    userType !== "administrator" && { label: labels.partyid, value: partyOf(user) },
    { label: labels.organization, value: user.organization },
    { label: labels.manager, value: user.manager },
    { label: labels.empno, value: user.employeeNumber },
    { heading: headers.contactDetails },
    { label: labels.emailid, value: user.emailId },
    { label: labels.contactmobile, value: user.mobileNumber },
    { label: labels.contactlandline, value: user.phoneNumber },
    { label: labels.address, value: addressLines(user.address ?? {}) },
    { heading: headers.limitnRoles },
    { label: labels.limit, value: limitsIn(homeEntity) },
    { label: labels.segment, value: labelOfRole(segments, user.segmentCode ?? "") },
    { label: labels.role, value: user.applicationRoles },
    { label: entityTexts.internalAccessPoints, value: touchPointsIn(homeEntity) },
    ...[...others].flatMap((unit) => [
      { heading: entityOf(unit)?.entityName ?? unit },
      { label: labels.partyname, value: entityOf(unit)?.partyName },
      { label: entityTexts.internalAccessPoints, value: touchPointsIn(unit) },
      { label: labels.limit, value: limitsIn(unit) },
    ]),
  ];
}

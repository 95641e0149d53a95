import { observable } from "mobx";
import { type Reading, reading } from "@/base-models/calls/reading";
import { configuration } from "@/base-models/constants/constants";
import type { Identifier } from "@/base-models/values";
import { fetchLimitPlaces } from "@/records/limit-packages";
import type { PostalAddress } from "@/records/locations";
import type { Party } from "@/records/parties";
import { fetchRolesByName, fetchUserSegments } from "@/records/roles";
import type { SentUser, User, UserEntityLimits, UserProfile, UserType } from "@/records/users";
import { entityFields, type LimitChoice, touchPointsIn, type UnitPlace } from "./entity-fields";
import { fetchAccess } from "./lists";

/** A unit other than the home unit, with the user's details there. */
export interface OtherEntity {
  entityId: string;
  party: Party | null;
  touchPoints: string[];
  /** The ID of the chosen limit package by touch point, group of touch points, or "GLOBAL". */
  limits: Record<string, string>;
}

const texts = {
  username: "",
  title: "",
  firstName: "",
  middleName: "",
  lastName: "",
  dateOfBirth: "",
  emailId: "",
  mobileNumber: "",
  phoneNumber: "",
  employeeType: "",
  organization: "",
  manager: "",
  employeeNumber: "",
  segmentCode: "",
};

/** An administrator's entries about a user. */
export interface UserForm extends Record<keyof typeof texts, string> {
  userType: UserType | null;
  party: Party | null;
  /** Set if the party is the administrator's own company, which has to be loaded first. */
  company?: Reading<Party>;
  address: PostalAddress;
  applicationRoles: string[];
  touchPoints: string[];
  limits: Record<string, string>;
  others: OtherEntity[];
  /** The current record of an existing user. */
  known?: User;
  /** The prefix that the user IDs of staff need when the bank checks whether an ID is taken. */
  staffPrefix?: string;
  /** The options for this type of user. */
  roles: Reading<Awaited<ReturnType<typeof fetchRolesByName>>, [UserType]>;
  segments: Reading<Awaited<ReturnType<typeof fetchUserSegments>>, [UserType]>;
  access: Reading<Awaited<ReturnType<typeof fetchAccess>>>;
}

const noAddress: PostalAddress = { line1: "", line2: "", line3: "", line4: "", city: "", state: "", country: "", zipCode: "" };

export const newUserForm = (): UserForm => ({
  ...texts,
  userType: null,
  party: null,
  address: observable({ ...noAddress }),
  applicationRoles: [],
  touchPoints: [],
  limits: observable({}),
  others: [],
  roles: reading(fetchRolesByName),
  segments: reading((userType: UserType) => fetchUserSegments(userType)),
  access: reading(fetchAccess),
});

/**
 * Sets the type of user, loads the options for it, and clears everything that depends on it. A customer, for example, has no employee
 * number.
 */
export function chooseType(form: UserForm, userType: UserType | null): void {
  const employee = { organization: "", manager: "", employeeNumber: "" };
  const chosen = { party: null, title: "", applicationRoles: [], segmentCode: "", limits: observable({}), others: [] };
  Object.assign(form, { userType, ...employee, ...chosen });
  readUserLists(form);
}

export function readUserLists({ userType, roles, segments, access }: UserForm): void {
  if (!userType) return;
  roles.read(userType);
  segments.read(userType);
  access.read();
}

const partyOf = (id: Partial<Identifier> | null | undefined, fullName: string | null | undefined): Party | null =>
  id?.value
    ? {
        id: { value: id.value, displayValue: id.displayValue ?? id.value },
        personalDetails: { firstName: "", lastName: "", fullName: fullName ?? "" },
      }
    : null;

export const limitsIn = (user: User, unit: string): Record<string, string> =>
  Object.fromEntries(
    (user.limitPackages ?? [])
      .filter(({ targetUnit }: UserEntityLimits) => targetUnit === unit)
      .flatMap(({ entityLimitPackageMappingDTO = [] }) => entityLimitPackageMappingDTO)
      .map(({ limitPackage }) => [limitPackage.accessPointValue, limitPackage.key.id]),
  );

const touchPointsOf = (user: User, unit: string): string[] =>
  (user.userAccessPointRelationshipList ?? [])
    .filter(({ status, determinantValue }) => status && determinantValue === unit)
    .map(({ accessPointId }) => accessPointId);

/** Returns the form for an existing user. */
export function formOf(user: User): UserForm {
  const home = user.homeEntity ?? "";
  const form = newUserForm();
  for (const name of Object.keys(texts) as (keyof typeof texts)[]) form[name] = user[name] ?? "";
  return {
    ...form,
    known: user,
    userType: user.userType.enterpriseRoleId,
    party: partyOf(user.partyId, user.partyName),
    address: observable({ ...noAddress, ...user.address }),
    applicationRoles: (user.applicationRoles ?? []).filter((role) => role !== user.userType.enterpriseRoleId),
    touchPoints: touchPointsOf(user, home),
    limits: observable(limitsIn(user, home)),
    others: (user.accessibleEntities ?? [])
      .filter(({ entityId }) => entityId && entityId !== home)
      .map(({ entityId, partyName, userPartyRelationship }) => ({
        entityId: entityId!,
        party: partyOf(userPartyRelationship?.partyId as Identifier, partyName),
        touchPoints: touchPointsOf(user, entityId!),
        limits: limitsIn(user, entityId!),
      })),
  };
}

/** Returns the record that is sent to the bank. */
export async function userRecord(form: UserForm, { accessibleEntities, accessibleEntityDTOs }: UserProfile): Promise<SentUser> {
  const { known } = form;
  const userType = form.userType!;
  const offered = (await fetchAccess()).map(({ value }) => value);
  const groups = (await fetchLimitPlaces()).filter(({ isGroup }) => isGroup).map(({ value }) => value);
  const choices = (limits: Record<string, string>): LimitChoice[] =>
    Object.entries(limits).map(([accessPoint, id]) => ({ accessPoint, isGroup: groups.includes(accessPoint), selectedLimitPackage: id }));
  /** Includes the user's current units, as a company's administrator may not know all of them. */
  const units = [...accessibleEntityDTOs, ...(known?.accessibleEntities ?? [])];
  const place = (entityId: string, party: Party | null, limits: Record<string, string>): UnitPlace => ({
    entityId,
    entityName: units.find((entity) => entity.entityId === entityId)?.entityName ?? null,
    party: party?.id ?? null,
    partyName: party?.personalDetails.fullName ?? null,
    limits: choices(limits),
  });
  /** The bank's staff belong to an office, which has a name but no customer number. */
  const partyName = form.party?.personalDetails.fullName ?? known?.partyName ?? "";
  const home = {
    ...place(known?.homeEntity ?? (configuration.currentEntity || accessibleEntities[0]!), form.party, form.limits),
    partyName: partyName || null,
  };
  const others = form.others.map((other) => place(other.entityId, other.party, other.limits));
  const textOf = (name: keyof typeof texts) => (form[name] === known?.[name] ? form[name] : form[name].trim());
  const entered = Object.fromEntries(Object.keys(texts).map((name) => [name, textOf(name as keyof typeof texts)])) as typeof texts;
  const fields = entityFields(userType, entered.username, home, others, !known);
  /** Limits in units that the record doesn't mention otherwise aren't shown in the form, but must not be lost. */
  const shown = [home, ...others, ...(known?.accessibleEntities ?? [])].map(({ entityId }) => entityId);
  const elsewhere = (known?.limitPackages ?? []).filter(({ targetUnit }) => !shown.includes(targetUnit));
  /** External touch points must not be lost, either. */
  const external = (known?.userAccessPointRelationshipList ?? []).filter(({ accessPointId }) => !offered.includes(accessPointId));
  return {
    ...entered,
    emailId: entered.emailId.toLowerCase(),
    userType,
    userGroups: [userType],
    address: { ...form.address },
    partyName,
    applicationRoles: [...form.applicationRoles],
    userAccessPointRelationshipList: [
      ...external,
      ...touchPointsIn(home.entityId, offered, form.touchPoints),
      ...form.others.flatMap(({ entityId, touchPoints }) => touchPointsIn(entityId, offered, touchPoints)),
    ],
    ...fields,
    ...(elsewhere.length && { limitPackages: [...elsewhere, ...(fields.limitPackages ?? [])] }),
  };
}

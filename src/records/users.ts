import type { CallOptions } from "@/base-models/request";
import { fetchList, fetchRecord } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import type { PostalAddress } from "@/records/locations";

export type { UserSegment } from "@/base-models/constants/constants";

interface AccessibleEntity {
  entityId: string;
  entityName: string;
  partyName?: string;
  userPartyRelationship?: { partyId: Identifier };
}

export interface UserProfile {
  userName: string;
  firstName?: string;
  middleName?: string;
  lastName?: string;
  /** Customers and companies have one, by which much else is asked. The bank's staff have none. */
  partyId: Identifier;
  /** Whoever has "ALL_TRANSACTIONS" among them sees on his home what waits for approval, and so does who has none. */
  roles: ("ALL_TRANSACTIONS" | (string & {}))[];
  accessibleEntities: string[];
  accessibleEntityDTOs: AccessibleEntity[];
  /** In how many days the login password expires. Missing until that is soon, less than 0 when it has to be changed at once. */
  pwdExpiryWarningDays?: number;
  /** In how many days the transaction password expires. A new one may wait until it is needed. */
  txnPwdExpiryWarningDays?: number;
  lastLoginTime?: string;
}

export interface TouchPointAccess {
  accessPointId: string;
  userId: null;
  status: boolean;
  determinantValue: string;
}

export interface UserRelationship {
  determinantValue: string | null;
  partyId: { value: string | null; displayValue?: string | null };
  userId: string | null;
  relationshipType?: "O" | "I";
}

export interface UserEntity {
  entityId: string | null;
  entityName: string | null;
  partyName: string | null;
  userPartyRelationship: UserRelationship | null;
}

export interface UserEntityLimits {
  targetUnit: string;
  entityLimitPackageMappingDTO: {
    limitPackage: { accessPointGroupType: "GROUP" | "SINGLE"; accessPointValue: string; key: { id: string } };
  }[];
}

/** In which of the bank's units a user may act, for whom and up to which amounts. */
export interface UserEntityFields {
  partyId?: Partial<Identifier>;
  homeEntity: string;
  accessibleEntity: string[];
  accessibleEntities: UserEntity[];
  userPartyRelationshipDTOs?: UserRelationship[];
  limitPackages?: UserEntityLimits[] | null;
}

export type UserType = "administrator" | "corporateuser" | "retailuser";

/** What the bank is sent of a user. */
export interface SentUser extends UserEntityFields {
  username: string;
  userType: UserType;
  userGroups: UserType[];
  title: "MR" | "MRS" | "MS" | "MISS" | "DR" | "MASTER" | (string & {});
  firstName: string;
  middleName: string;
  lastName: string;
  dateOfBirth: string;
  emailId: string;
  mobileNumber: string;
  phoneNumber: string;
  employeeType: string;
  organization: string;
  manager: string;
  employeeNumber: string;
  address: PostalAddress;
  partyName: string;
  userAccessPointRelationshipList?: TouchPointAccess[];
  applicationRoles?: string[];
  segmentCode: string;
}

export type PhoneSystem = "ANDROID" | "IOS";

/** A user as the bank knows one. What was never entered is missing. */
export interface User extends Partial<Omit<SentUser, "userType" | "partyId">> {
  username: string;
  firstName: string;
  userType: { enterpriseRoleId: UserType };
  /** In his home unit. The bank's staff have none. */
  partyId?: Identifier;
  version: number;
  lockStatus: "LOCK" | "UNLOCK";
  lockReason?: string;
  lockType?: "AUTOMATIC" | "MANUAL" | (string & {});
  /** The user may no longer bank on the internet. */
  deleteStatus: boolean;
  deleteReason?: string;
  /** The systems of the phones that sign the user in, and of those that get notifications. */
  registeredDeviceListOS?: PhoneSystem[];
  registeredPushTokenListOS?: PhoneSystem[];
}

export interface UserCriteria {
  userType: UserType | "";
  username: string;
  partyId: string;
  firstName: string;
  lastName: string;
  emailId: string;
  mobileNumber: string;
}

type Placed = Partial<Pick<User, "homeEntity" | "userPartyRelationshipDTOs" | "accessibleEntities" | "partyId" | "partyName">>;

/** A user's party, and its name, are those of his place in his home unit. */
export function withHomeParty<Read extends Placed>(user: Read): Read {
  const { homeEntity, userPartyRelationshipDTOs = [], accessibleEntities = [] } = user;
  const { value, displayValue } =
    userPartyRelationshipDTOs.findLast(({ determinantValue }) => determinantValue === homeEntity)?.partyId ?? user.partyId ?? {};
  return {
    ...user,
    partyId: value ? { value, displayValue: displayValue ?? value } : undefined,
    partyName: accessibleEntities.findLast(({ entityId }) => entityId === homeEntity)?.partyName ?? user.partyName,
  };
}

/** By whatever the bank's list of users can be searched for. */
export const findUsers = <Found = User>(
  query: Partial<UserCriteria> & { userGroup?: "Administrator"; isAccessSetupCheckRequired?: boolean },
): Promise<Found[]> => fetchList("userDTOList", { url: "users", query, lists: ["limitPackages.entityLimitPackageMappingDTO"] });

/** The bank is asked for all criteria, also for those that nobody has filled in. */
export async function fetchUsers(criteria: Partial<UserCriteria>): Promise<readonly User[]> {
  const { username = "", firstName = "", lastName = "", mobileNumber = "", emailId = "", userType = "", partyId = "" } = criteria;
  const users = await findUsers({ username, firstName, lastName, mobileNumber, emailId, userType, partyId });
  return users.map(withHomeParty);
}

export const fetchUser = async (userId: string, how?: CallOptions): Promise<User> =>
  withHomeParty(
    await fetchRecord<User, "users/{userId}">(
      "userDTO",
      { url: "users/{userId}", ...how, lists: ["limitPackages.entityLimitPackageMappingDTO"] },
      { userId },
    ),
  );

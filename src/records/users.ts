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
  /** The ID of the customer or company, which many other requests need. The bank's staff have none. */
  partyId: Identifier;
  /** Users with `ALL_TRANSACTIONS`, and those without any roles, see pending approvals on their home page. */
  roles: ("ALL_TRANSACTIONS" | (string & {}))[];
  accessibleEntities: string[];
  accessibleEntityDTOs: AccessibleEntity[];
  /** The number of days until the login password expires. Missing until that is soon, negative if it has to be changed immediately. */
  pwdExpiryWarningDays?: number;
  /** The number of days until the transaction password expires. An expired one needn't be changed until it's needed. */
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

/** The business units that a user can access, with the party and the limits in each of them. */
export interface UserEntityFields {
  partyId?: Partial<Identifier>;
  homeEntity: string;
  accessibleEntity: string[];
  accessibleEntities: UserEntity[];
  userPartyRelationshipDTOs?: UserRelationship[];
  limitPackages?: UserEntityLimits[] | null;
}

export type UserType = "administrator" | "corporateuser" | "retailuser";

/** A user, as sent to the bank. */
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

/** A user, as returned by the bank. Values that were never entered are missing. */
export interface User extends Partial<Omit<SentUser, "userType" | "partyId">> {
  username: string;
  firstName: string;
  userType: { enterpriseRoleId: UserType };
  /** The party in the user's home business unit. The bank's staff have none. */
  partyId?: Identifier;
  version: number;
  lockStatus: "LOCK" | "UNLOCK";
  lockReason?: string;
  lockType?: "AUTOMATIC" | "MANUAL" | (string & {});
  /** True if the user can no longer use internet banking. */
  deleteStatus: boolean;
  deleteReason?: string;
  /**
   * The operating systems of the phones that the user signs in with. `registeredPushTokenListOS` contains those of the phones that get
   * notifications.
   */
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

/** Sets a user's party and its name to those in the home business unit. If the record doesn't contain them, they stay as they are. */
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

/** Searches users by any criteria that the bank's list supports. */
export const findUsers = <Found = User>(
  query: Partial<UserCriteria> & { userGroup?: "Administrator"; isAccessSetupCheckRequired?: boolean },
): Promise<Found[]> => fetchList("userDTOList", { url: "users", query, lists: ["limitPackages.entityLimitPackageMappingDTO"] });

/** Searches users. The bank expects all criteria, even if they are empty. */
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

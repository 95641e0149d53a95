import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { PostalAddress } from "@/framework/elements/api/places/postal-address";
import type { Identifier } from "@/records/values";
import type { EntityFields, TouchPointAccess } from "./entity-fields";

export type UserType = "administrator" | "corporateuser" | "retailuser";

/** What the bank is sent of a user. */
export interface SentUser extends EntityFields {
  username: string;
  userType: UserType;
  userGroups: UserType[];
  title: string;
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
  userAccessPointRelationshipList: TouchPointAccess[];
  applicationRoles: string[];
  segmentCode: string;
}

export type System = "ANDROID" | "IOS";

/** The phones that staff take away from a user, by their systems. */
export interface Withdrawn {
  /** They no longer sign the user in. */
  deviceDeregistrationListOS: System[];
  /** They no longer get the user's notifications. */
  pushTokenDegistrationListOS: System[];
}

/** A user as the bank knows one. What was never entered is missing. */
export interface User extends Partial<Omit<SentUser, "userType" | "partyId">> {
  username: string;
  firstName: string;
  userType: { enterpriseRoleId: UserType; enterpriseRoleName: string };
  partyId: Identifier;
  version: number;
  lockStatus: "LOCK" | "UNLOCK";
  lockReason?: string;
  lockType?: string;
  /** The user may no longer bank on the internet. */
  deleteStatus: boolean;
  deleteReason?: string;
  /** The systems of the phones that sign the user in, and of those that get notifications. */
  registeredDeviceListOS?: System[];
  registeredPushTokenListOS?: System[];
}

export interface Criteria {
  userType: UserType | "";
  username: string;
  partyId: string;
  firstName: string;
  lastName: string;
  emailId: string;
  mobileNumber: string;
}

export async function fetchUsersList(criteria: Criteria): Promise<readonly User[]> {
  const { username, firstName, lastName, mobileNumber, emailId, userType, partyId } = criteria;
  const answer: { userDTOList?: User[] } = await baseService.fetch({
    url: "users",
    query: { username, firstName, lastName, mobileNumber, emailId, userType, partyId },
  });
  return answer.userDTOList ?? [];
}

export async function readUser(userId: string): Promise<User> {
  const answer: { userDTO: User } = await baseService.fetch({ url: "users/{userId}" }, { userId });
  return answer.userDTO;
}

export const checkIfUserExists = async (userId: string): Promise<boolean> => {
  const answer: { exists: boolean } = await baseService.fetch({ url: "users/{userId}/availability" }, { userId });
  return answer.exists;
};

export const createUser = (user: SentUser): Promise<Answer> => baseService.add({ url: "users", data: JSON.stringify(user) });

export const updateUser = (user: SentUser & Withdrawn & { version: number }): Promise<Answer> =>
  baseService.update({ url: "users/{userId}", data: JSON.stringify(user) }, { userId: user.username });

export const deleteUser = (userId: string): Promise<Answer> =>
  baseService.remove({ url: "users", data: JSON.stringify({ userIdList: [userId] }) });

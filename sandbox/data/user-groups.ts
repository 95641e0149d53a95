/*
 * Seeds the user groups, whose members are listed by user name.
 */
import type { UserGroup as AppUserGroup } from "@/records/approval-rules";
import { stored } from "../server/state";

export interface UserGroup extends Omit<AppUserGroup, "partyId" | "version"> {
  id: string;
  partyId?: string;
  version?: number;
}

const group = (id: string, name: string, description: string, type: UserGroup["type"], ...members: string[]): UserGroup => ({
  id,
  name,
  description,
  type,
  unary: false,
  version: 1,
  users: members.map((userId) => ({ userId })),
});

/**
 * `group` takes no party, so DIRECTORS adds its own by spreading the result. The two staff groups
 * leave `partyId` out, which is why the field is optional.
 */
export const userGroups = stored((): UserGroup[] => [
  group("1", "CHECKERS", "Approvers of head office", "ADMIN", "adminapprover"),
  { ...group("2", "DIRECTORS", "Directors", "CUSTOMER", "approver", "director", "auditor"), partyId: "000900" },
  group("3", "SERVICE DESK", "Answers to customers", "ADMIN", "adminmaker"),
]);

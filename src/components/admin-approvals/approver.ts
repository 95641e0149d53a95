import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format, withLabel } from "@/base-models/formatters";
import { newUserChoice, type UserChoice } from "@/framework/elements/api/people/user-choice";
import { fetchPartyUsers, fetchUserGroups, type ListedUser } from "@/framework/elements/api/people/users";
import type { Approver } from "@/records/approval-rules";
import { nls } from "@/resources/nls/user-input";

export const approverOf = ({ buttonSet, selectedUser, selectedUserGroup, additionalDetails }: UserChoice): Approver => {
  const { firstName = null, lastName = null, name = null } = additionalDetails ?? {};
  return buttonSet === "USER"
    ? { unary: true, id: null, name: null, partyId: null, users: [{ userId: selectedUser, firstName, lastName }] }
    : { unary: false, id: selectedUserGroup, name, partyId: null, users: [{ userId: null, firstName: null, lastName: null }] };
};

export function choiceOf({ unary, id = null, name, users: [first] = [] }: Approver): UserChoice {
  if (!unary) return { ...newUserChoice(), buttonSet: "USERGROUP", selectedUserGroup: id, additionalDetails: { name: name ?? undefined } };
  const { userId = null, firstName, lastName } = first ?? {};
  return {
    ...newUserChoice(),
    selectedUser: userId,
    additionalDetails: { firstName: firstName ?? undefined, lastName: lastName ?? undefined },
  };
}

export const approverName = ({ unary, name, users: [first] = [] }: Approver): string =>
  unary
    ? format(nls.userInput.userName, { userName: first?.userId, firstName: first?.firstName ?? "", lastName: first?.lastName ?? "" })
    : withLabel(nls.common.userGroup, name ?? "");

/** The role of a company's administrators. Only administrators see requests by administrators, and they see no others. */
export const administrator = "Company Administrator";

/** False for users who were deactivated or can only view. True if the bank doesn't return a user's roles. */
export const canApprove = ({ applicationRoles = [], deleteStatus }: Pick<ListedUser, "applicationRoles" | "deleteStatus">): boolean =>
  !deleteStatus && applicationRoles.filter((role) => role !== administrator).join() !== "Viewer";

const keyOf = ({ unary, id, users: [first] = [] }: Approver) => (unary ? first?.userId : id);

/**
 * Returns stored approvers with their current names from the bank, because names that the maker's page has sent can't be trusted. Approvers
 * that no longer exist have the name from the bank's stored record.
 */
export async function named(approvers: readonly Approver[], partyId?: string | null, kept: readonly Approver[] = []): Promise<Approver[]> {
  const [users, groups] = await Promise.all([
    unlessFailed(() => fetchPartyUsers(partyId ?? undefined), []),
    unlessFailed(() => fetchUserGroups(partyId ?? ""), []),
  ]);
  return approvers.map((approver) => {
    const known = kept.find((one) => one.unary === approver.unary && keyOf(one) === keyOf(approver));
    if (!approver.unary) return { ...approver, name: groups.find(({ id }) => id === approver.id)?.name ?? known?.name ?? approver.id };
    const userId = approver.users?.[0]?.userId ?? null;
    const { firstName, lastName } = users.find(({ username }) => username === userId) ?? known?.users?.[0] ?? {};
    return { ...approver, users: [{ userId, firstName, lastName }] };
  });
}

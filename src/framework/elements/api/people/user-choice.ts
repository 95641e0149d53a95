import { format } from "@/base-models/formatters";
import { nls } from "@/resources/nls/user-input";
import { fetchActiveUsers, fetchUserGroups, type ListedUser } from "./users";

/** One user or one user group. */
export interface UserChoice {
  buttonSet: "USER" | "USERGROUP";
  selectedUser: string | null;
  selectedUserGroup: string | null;
  /** First and last name of the user, or the name of the group. */
  additionalDetails: { firstName?: string; lastName?: string; name?: string } | null;
}

const nobody = { selectedUser: null, selectedUserGroup: null, additionalDetails: null };

export const newUserChoice = (): UserChoice => ({ buttonSet: "USER", ...nobody });

export const clearUserChoice = (choice: UserChoice): UserChoice => Object.assign(choice, nobody);

interface Candidate {
  value: string;
  label: string;
  details: UserChoice["additionalDetails"];
  /** Missing for a group. */
  user?: ListedUser;
}

interface Kind {
  label: string;
  placeholder: string;
  /** The member of the choice that stores the user or the group. */
  member: "selectedUser" | "selectedUserGroup";
  fetch: (partyId?: string) => Promise<Candidate[]>;
}

const { common, userInput } = nls;

const userLabel = (userName: string, { firstName, lastName }: NonNullable<UserChoice["additionalDetails"]>) =>
  format(userInput.userName, { userName, firstName, lastName });

/** Returns the name of a choice that is no longer offered. Undefined if the name isn't known. */
export const nameOfChoice = ({ selectedUser, additionalDetails: details }: UserChoice): string | undefined =>
  selectedUser && details?.firstName ? userLabel(selectedUser, details) : details?.name;

export const targetKinds: Record<UserChoice["buttonSet"], Kind> = {
  USER: {
    label: common.user,
    placeholder: common.placeholder.selectUser,
    member: "selectedUser",
    fetch: async (partyId) =>
      (await fetchActiveUsers(partyId)).map((user) => {
        const { username, firstName, lastName } = user;
        return { value: username, label: userLabel(username, { firstName, lastName }), details: { firstName, lastName }, user };
      }),
  },
  USERGROUP: {
    label: common.userGroup,
    placeholder: common.placeholder.pleaseSelect,
    member: "selectedUserGroup",
    fetch: async (partyId = "") => (await fetchUserGroups(partyId)).map(({ id, name }) => ({ value: id, label: name, details: { name } })),
  },
};

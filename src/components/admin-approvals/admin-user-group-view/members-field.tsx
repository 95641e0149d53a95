/*
 * Shows the members of a group in a table and lets a form add or remove them. Group members are
 * stored by user ID, so Members looks up their names in a separately fetched user list and loads
 * further details when a row is opened. MembersField wraps that table, and writes each change back
 * to the group it was given, which makes both observers render again.
 */
import { Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { type Reading, reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format } from "@/base-models/formatters";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { Table } from "@/framework/elements/api/display/table";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { fetchActiveUsers, fetchPartyUsers } from "@/framework/elements/api/people/users";
import type { UserGroup } from "@/records/approval-rules";
import { fetchUser, type User } from "@/records/users";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "../admin-user-group/texts";
import { MemberDetails } from "./member-details";

const { userGroup: labels } = nls;

/**
 * Derived from the list in UserGroup, so the two types can't drift apart.
 */
type Member = NonNullable<UserGroup["users"]>[number];

interface Props {
  users: readonly Member[];
  /** The party of the users. Without it, they're the bank's staff. */
  partyId?: string | null;
  nameLabel?: string;
  /**
   * If it's left out, the rows have no actions and the table is read-only.
   */
  onRemove?: (member: Member) => void;
}

/** The members of a group. Details of a member are loaded when they're first opened. */
export const Members = observer(function Members({ users, partyId, nameLabel = labels.UserName, onRemove }: Props) {
  // If the names can't be fetched, an empty list takes their place and the table still shows the
  // user IDs.
  const found = useReading(() => unlessFailed(() => fetchPartyUsers(partyId ?? undefined), []));
  // Gives undefined while the users are loading or if no username matches, which leaves only the
  // ID to identify the member.
  const nameOf = ({ userId }: Member) => {
    const user = found.value?.find(({ username }) => username === userId);
    return user && format(generic.common.name, user);
  };
  // The map has to outlive a render. With a new map each time, MemberDetails would get a new
  // reading without args, and its effect would fetch the user again.
  const [known] = useState(() => new Map<string, Reading<User>>());
  const detailsOf = (userId: string) => {
    // Creates the reading without starting it. MemberDetails calls read once it's shown.
    const user = known.get(userId) ?? reading(() => fetchUser(userId));
    known.set(userId, user);
    return user;
  };
  return (
    <Table<Member>
      label={labels.users}
      rows={users}
      columns={[
        { key: "userId", label: labels.UserID },
        { key: "userName", label: nameLabel, value: nameOf },
      ]}
      oneExpanded
      details={({ userId }) => <MemberDetails user={detailsOf(userId)} />}
      actions={onRemove && ((member) => [{ label: labels.delete, onClick: () => onRemove(member) }])}
    />
  );
});

/** Adds users to a group, each only once, and removes them. */
export const MembersField = observer(({ group }: { group: Pick<UserGroup, "users" | "partyId"> }) => {
  // These are the candidates for adding. The names in the table come from a different call, so a
  // member missing here can still have a name there.
  const found = useReading(() => fetchActiveUsers(group.partyId ?? undefined));
  const [isAdding, setIsAdding] = useState(false);
  return (
    <>
      <Members
        users={group.users ?? []}
        partyId={group.partyId}
        onRemove={(member) => {
          // Assigns a new array instead of changing the old one. Removal goes by user ID: deleting
          // "b" from a, b, c leaves a, c.
          group.users = (group.users ?? []).filter(({ userId }) => userId !== member.userId);
        }}
      />
      {isAdding ? (
        <SelectField<string>
          name="member"
          label={labels.linkUsers}
          options={optionsFrom(found, (all) =>
            all
              .filter(({ username }) => !group.users?.some(({ userId }) => userId === username))
              .map((user) => ({ value: user.username, label: format(generic.common.userName, { ...user, userName: user.username }) })),
          )}
          value=""
          onChange={(userId) => {
            // Only the ID is stored, as Members finds the name itself. Duplicates are prevented
            // earlier, by the options: with a and b active and a already a member, only b is
            // offered.
            if (userId) group.users = [...(group.users ?? []), { userId }];
            // Goes back to the button after any change, even an empty one, so each further user
            // needs another click on it.
            setIsAdding(false);
          }}
        />
      ) : (
        <div>
          <Button variant="default" onClick={() => setIsAdding(true)}>
            {labels.add}
          </Button>
        </div>
      )}
    </>
  );
});

import { observer } from "mobx-react-lite";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { Table } from "@/framework/elements/api/display/table";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { fetchUsers } from "@/framework/elements/api/people/users";
import type { UserGroup } from "@/records/approval-rules";
import { nls } from "../admin-user-group/texts";
import { MemberDetails } from "./member-details";

const { userGroup: labels, info } = nls;

type Member = NonNullable<UserGroup["users"]>[number];

interface Props {
  users: readonly Member[];
  onRemove?: (member: Member) => void;
}

/** The users of a group, with more about each on demand. */
export const Members = ({ users, onRemove }: Props) => (
  <Table<Member>
    label={labels.users}
    rows={users}
    columns={[{ key: "userId", label: labels.UserID }]}
    oneExpanded
    details={({ userId }) => <MemberDetails userId={userId} />}
    actions={onRemove && ((member) => [{ label: labels.delete, onClick: () => onRemove(member) }])}
  />
);

/** Adds users to a group, each once, and takes them out again. */
export const MembersField = observer(({ group }: { group: Pick<UserGroup, "users" | "partyId"> }) => {
  const found = useReading(() => fetchUsers(group.partyId ?? undefined));
  const free = found.value?.filter(({ username }) => !group.users?.some(({ userId }) => userId === username));
  return (
    <>
      <Members
        users={group.users ?? []}
        onRemove={(member) => {
          group.users = (group.users ?? []).filter(({ userId }) => userId !== member.userId);
        }}
      />
      <SelectField<string>
        name="member"
        label={labels.linkUsers}
        required={group.users?.length ? undefined : info.userGroupDataError}
        source={found}
        options={free?.map(({ username, firstName, lastName }) => ({ value: username, label: `${firstName} ${lastName} (${username})` }))}
        value=""
        onChange={(userId) => {
          if (userId) group.users = [...(group.users ?? []), { userId }];
        }}
      />
    </>
  );
});

/*
 * Shows the users of one party in a table and hands the user whose row is opened to the caller.
 * The rows come from a user search that runs through `useReading`. No choice is stored here:
 * `onChoose` is the only way out, so the caller decides what happens with the user.
 */
import { Avatar } from "@mantine/core";
import { format } from "@/base-models/formatters";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { initialsOf } from "@/framework/elements/api/people/portrait";
import type { ListedUser } from "@/framework/elements/api/people/users";
import { findUsers } from "@/records/users";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "./resource-access.texts";

const { fieldname: labels, headings } = nls;

interface Props {
  partyId: string;
  onChoose: (user: ListedUser) => void;
}

const fetchListedUsers = (partyId: string): Promise<readonly ListedUser[]> => findUsers({ username: "", partyId });

/** The users of a party, from whom one is chosen. */
export const UserList = ({ partyId, onChoose }: Props) => (
  <PageSection heading={headings.users}>
    <Table
      label={headings.userList}
      rows={useReading(() => fetchListedUsers(partyId))}
      columns={[
        {
          key: "initials",
          label: labels.initials,
          rowNumber: true,
          // The initials are taken from the formatted name, so they follow the same format as the
          // full name column.
          value: (user) => <Avatar size="sm">{initialsOf(format(generic.common.name, user))}</Avatar>,
        },
        { key: "username", label: labels.userName },
        { key: "fullName", label: labels.fullName, value: (user) => format(generic.common.name, user) },
      ]}
      onOpen={onChoose}
    />
  </PageSection>
);

import { Group } from "@mantine/core";
import { useEffect, useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { withDetails } from "@/base-models/calls/with-details";
import { format } from "@/base-models/formatters";
import { fetchUser } from "@/records/users";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "@/resources/nls/user-list-details";
import { yesOrNo } from "../display/options";
import { Table } from "../display/table";
import { Portrait } from "./portrait";
import { fetchAssociatedUserForParty, type ListedUser } from "./users";

interface Props {
  partyId: string;
  onChoose: (user: ListedUser) => void;
  /** False if it doesn't matter here who has access to accounts. */
  withAccess?: boolean;
  /** Lists names with a capital letter before all others. */
  capitalsFirst?: boolean;
  /** Label of the action that chooses a user, shown in each row. */
  choose?: string;
  /** Heading of a column with e-mail address and mobile number. If the list lacks them, they are read for each user. */
  contact?: string;
}

const fetchReachable = async (...asked: Parameters<typeof fetchAssociatedUserForParty>) =>
  withDetails(await fetchAssociatedUserForParty(...asked), "emailId", ({ username }) => fetchUser(username, { showMessage: false }));

/** The users of a party, from whom an administrator chooses one: first those who have access to accounts. */
export function UserListDetails({ partyId, onChoose, withAccess = true, capitalsFirst, choose, contact }: Props) {
  const [users] = useState(() => reading(contact ? fetchReachable : fetchAssociatedUserForParty));
  useEffect(() => {
    users.clear();
    users.read(partyId, capitalsFirst);
  }, [users, partyId, capitalsFirst]);
  return (
    <Table
      label={nls.header.details}
      rows={users}
      empty={nls.info.recordNotFound}
      columns={[
        { key: "username", label: nls.header.userName },
        {
          key: "fullName",
          label: nls.header.fullName,
          value: (user) => (
            <Group gap="xs" wrap="nowrap">
              <Portrait name={format(generic.common.name, user)} />
              {format(generic.common.name, user)}
            </Group>
          ),
        },
        !!contact && { key: "contact", label: contact, value: ({ emailId, mobileNumber }) => [emailId, mobileNumber] },
        withAccess && {
          key: "accountAccessSetupDone",
          label: nls.header.mapping,
          value: ({ accountAccessSetupDone }) => yesOrNo(accountAccessSetupDone),
        },
      ]}
      onOpen={onChoose}
      actions={choose ? (user) => [{ label: choose, onClick: () => onChoose(user) }] : undefined}
    />
  );
}

import { Button } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { reading } from "@/framework/elements/api/calls/reading";
import { Results } from "@/framework/elements/api/calls/results";
import { Modal } from "@/framework/elements/api/display/modal";
import { Table } from "@/framework/elements/api/display/table";
import { CheckedPart } from "@/framework/elements/api/fields/checked-part";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { fetchUsers, type User } from "@/records/users";
import { nls } from "./texts";

interface Props {
  /** The party whose users are looked for, if it is known. */
  partyId: string;
  onChoose: (username: string) => void;
}

const make = () => ({
  wanted: observable({ firstName: "" }),
  users: reading((firstName: string, partyId: string) =>
    fetchUsers({ userType: "", username: "", partyId, firstName, lastName: "", emailId: "", mobileNumber: "" }),
  ),
});

/** Finds a user's ID by the name. */
export const UserLookup = observer(({ partyId, onChoose }: Props) => {
  const [open, setOpen] = useState(false);
  const [{ wanted, users }] = useState(make);
  return (
    <div>
      <Button variant="subtle" size="compact-md" onClick={() => setOpen(true)}>
        {nls.searchUser}
      </Button>
      {open && (
        <Modal title={nls.searchUser} onClose={() => setOpen(false)}>
          <CheckedPart action={nls.searchUser} onAction={() => users.read(wanted.firstName, partyId)}>
            <TextField label={nls.audit.firstName} required {...field(wanted, "firstName")} />
          </CheckedPart>
          <Results reading={users}>
            <Table<User>
              label={nls.searchUser}
              rows={users}
              onOpen={({ username }) => {
                onChoose(username);
                setOpen(false);
              }}
              columns={[
                { key: "username", label: nls.audit.userID },
                { key: "name", label: nls.header.userName, value: ({ firstName, lastName = "" }) => `${firstName} ${lastName}`.trim() },
              ]}
            />
          </Results>
        </Modal>
      )}
    </div>
  );
});

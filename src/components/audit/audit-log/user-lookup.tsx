/*
 * Offers a button that opens a dialog for finding a user's ID. The dialog starts from the ID typed
 * in the form, searches with its own copy of it and a first name, and lists the users found.
 * Opening a row hands its ID to `onChoose` and closes the dialog; closing it otherwise leaves the
 * form as it was.
 */
import { Button, Stack } from "@mantine/core";
import { observable, toJS } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { Results } from "@/framework/elements/api/calls/results";
import { Modal } from "@/framework/elements/api/display/modal";
import { Table } from "@/framework/elements/api/display/table";
import { CheckedPart } from "@/framework/elements/api/fields/checked-part";
import { dropBlanks } from "@/framework/elements/api/fields/drop-blanks";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { fetchUsers, type User, type UserCriteria } from "@/records/users";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "./texts";

interface Props {
  /** The party whose users are looked for, if it is known. */
  partyId: string;
  /** The part of the ID that was entered. */
  username: string;
  userTypes: readonly string[];
  onChoose: (username: string) => void;
}

const make = (username: string) => ({
  wanted: observable({ username, firstName: "" }),
  users: reading((criteria: Pick<UserCriteria, "username" | "firstName" | "partyId" | "userType">) => fetchUsers(criteria)),
});

/** Finds a user's ID by a part of it. */
export function UserLookup(props: Props) {
  // `Lookup` is mounted only while this is true, so each opening starts with the form's current ID
  // and without earlier results.
  const [open, setOpen] = useState(false);
  return (
    <>
      <Button variant="subtle" size="compact-md" onClick={() => setOpen(true)}>
        {nls.searchUser}
      </Button>
      {open && <Lookup {...props} onClose={() => setOpen(false)} />}
    </>
  );
}

/**
 * Has to be an observer, since it renders from the observables that `make` creates.
 */
const Lookup = observer(({ partyId, username, userTypes, onChoose, onClose }: Props & { onClose: () => void }) => {
  // The initializer runs once per mount, so rendering again doesn't overwrite what was typed in
  // the dialog.
  const [{ wanted, users }] = useState(() => make(username));
  /** The bank searches one type of user or all. If several are chosen, it searches all. */
  const userType = userTypes.length === 1 ? (userTypes[0] as UserCriteria["userType"]) : "";
  const find = () => {
    // Works on `wanted` itself and comes before the copy, so the request and the criteria given to
    // `Results` hold the same values.
    dropBlanks(wanted);
    return users.read({ ...wanted, partyId, userType });
  };
  return (
    <Modal title={nls.searchUser} onClose={onClose}>
      <Stack mb="md">
        <CheckedPart action={nls.searchUser} onAction={find}>
          <TextField label={nls.audit.userID} required {...field(wanted, "username")} />
          <TextField label={nls.audit.firstName} {...field(wanted, "firstName")} />
        </CheckedPart>
      </Stack>
      <Results reading={users} by={() => toJS(wanted)}>
        <Table<User>
          label={nls.searchUser}
          rows={users}
          onOpen={({ username }) => {
            onChoose(username);
            onClose();
          }}
          columns={[
            { key: "username", label: nls.audit.userID },
            { key: "name", label: nls.header.userName, value: (user) => format(generic.common.name, user) },
          ]}
        />
      </Results>
    </Modal>
  );
});

/*
 * Binds the ID to the caller's record but keeps the name to itself, since the name only narrows
 * the search. `PartySearch` checks both fields, runs the search and lists the matches, and the
 * chosen one's ID goes back through `onChange`.
 */
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { fetchParties } from "@/records/parties";
import { nls } from "@/resources/nls/party-name-search";
import { field } from "../fields/field";
import { type BindingProps, fieldValue } from "../fields/field-state";
import { TextField } from "../fields/text-field";
import { isPlaceName } from "../places/place-name";
import { PartySearch } from "./party-search";

const { fieldname, error } = nls;

/**
 * Fields for a party's ID and name: `<PartyNameSearch {...field(vm, "partyId")} />`. They search for the party, and choosing a result fills
 * in the ID.
 */
export const PartyNameSearch = observer((partyId: BindingProps<string>) => {
  const [wanted] = useState(() => observable({ name: "" }));
  // Serves choosing and clearing alike: `fill("")` empties both fields, while a chosen ID replaces
  // the typed one and drops the name.
  const fill = (id: string) => {
    partyId.onChange(id);
    wanted.name = "";
  };
  // `search` runs only once the required ID has passed its check, which is why its value can be
  // taken as present.
  return (
    <PartySearch
      search={() => fetchParties(fieldValue(partyId)!.trim(), wanted.name.trim())}
      onChoose={({ id }) => fill(id.displayValue)}
      onClear={() => fill("")}
    >
      <TextField label={fieldname.partyid} required={error.userIDError} {...partyId} />
      <TextField
        label={fieldname.partyname}
        placeholder={fieldname.partyPlaceholder}
        required={error.emptyInputField}
        rule={(name) => !isPlaceName(name) && error.emptyInputField}
        {...field(wanted, "name")}
      />
    </PartySearch>
  );
});

/*
 * Sets out sample renderings of the components for choosing parties and users, grouped by
 * component and then by caption, in the shape that `Exhibits` demands. The samples bind to
 * observables that are created once, when the module loads. Those bound to the same property
 * therefore show the same value: a party chosen under "Chosen" also appears under "Read only", and
 * "Empty" shares its value with "For a new user".
 */
import { observable, observableRef } from "mobx";
import type { Party } from "@/records/parties";
import { field } from "../fields/field";
import { FormPage } from "../forms/form-page";
import { FormSection } from "../forms/form-section";
import type { Exhibits } from "../gallery/exhibits";
import { MappingTarget } from "./mapping-target";
import { newTarget } from "./mapping-targets";
import { PartyInput } from "./party-input";
import { PartyNameSearch } from "./party-name-search";
import { newUserChoice } from "./user-choice";
import { UserInput } from "./user-input";
import { UserListDetails } from "./user-list-details";

const company: Party = {
  id: { value: "000900", displayValue: "000900" },
  personalDetails: { firstName: "Sample", lastName: "Textiles Ltd", fullName: "Sample Textiles Ltd" },
};
/**
 * Parties are held by reference, so MobX notices when one is replaced but doesn't make its
 * contents observable. Without the casts, `none` would have the type null and couldn't take a
 * chosen party.
 */
const set = observable(
  { none: null as Party | null, party: company as Party | null, partyId: "" },
  { none: observableRef, party: observableRef },
);
const segment = newTarget("SEGMENT");
const level = observable(newUserChoice());

export default {
  MappingTarget: { "For a segment": <MappingTarget target={segment} />, "For a party": <MappingTarget target={newTarget("PARTY")} /> },
  PartyInput: {
    Empty: <PartyInput {...field(set, "none")} />,
    Chosen: <PartyInput {...field(set, "party")} />,
    "Read only": <PartyInput readOnly {...field(set, "party")} />,
    "For a new user": <PartyInput userType="corporateuser" {...field(set, "none")} />,
  },
  PartyNameSearch: { Empty: <PartyNameSearch {...field(set, "partyId")} /> },
  UserInput: {
    "In a form": (
      <FormPage onSubmit={() => {}}>
        <FormSection heading="Approval Levels">
          <UserInput label="Level 1" choice={level} />
        </FormSection>
      </FormPage>
    ),
  },
  UserListDetails: { "Of a company": <UserListDetails partyId="000900" onChoose={() => {}} /> },
} satisfies Exhibits;

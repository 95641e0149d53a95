import { observable, observableRef } from "mobx";
import { Fragment, type ReactNode } from "react";
import { reading } from "@/base-models/calls/reading";
import type { Identifier } from "@/base-models/values";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { PartyInput } from "@/framework/elements/api/people/party-input";
import type { ListedUser } from "@/framework/elements/api/people/users";
import { type ComponentParams, screen } from "@/framework/screen";
import type { Party } from "@/records/parties";
import { findUsers } from "@/records/users";
import { nls } from "./file-identifier.texts";

const userTypes = optionsOf(nls.userTypes);

/**
 * Returns the ID of the party to which the bank's own staff belong. Only the list of users contains it, not the staff's profiles. Empty if
 * it isn't found.
 */
async function fetchStaffParty(username: string): Promise<string> {
  const users = await findUsers<ListedUser & { partyId: Identifier }>({ username, isAccessSetupCheckRequired: true });
  const own = users.find((user) => user.username.toLowerCase() === username.toLowerCase()) ?? users[0];
  return own?.partyId?.value ?? "";
}

/** Creates a page on which the bank's staff choose whose files they maintain: those of administrators, or a company's. */
export const userTypeChoice = (heading: string, show: (partyId: string) => ReactNode) =>
  screen(
    ({ dashboard }: ComponentParams) => ({
      choice: observable({ userType: "" as keyof typeof nls.userTypes | "", party: null as Party | null }, { party: observableRef }),
      own: reading(() => fetchStaffParty(dashboard.userData.userProfile!.userName)),
    }),
    ({ choice: { userType, party }, choice, own }) => (
      <>
        <FormSection heading={nls.userSelection}>
          <RadioField label={nls.chooseUserType} options={userTypes} {...field(choice, "userType")} />
          {userType === "corporateUser" && <PartyInput {...field(choice, "party")} />}
        </FormSection>
        {userType === "administrator" && <Loaded reading={own}>{show}</Loaded>}
        {userType === "corporateUser" && party && <Fragment key={party.id.value}>{show(party.id.value)}</Fragment>}
      </>
    ),
    { heading, reads: "own" },
  );

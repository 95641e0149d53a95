import { observable, observableRef } from "mobx";
import { Fragment, type ReactNode } from "react";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { PartyInput } from "@/framework/elements/api/people/party-input";
import { type ComponentParams, screen } from "@/framework/screen";
import type { Party } from "@/records/parties";
import { nls } from "./file-identifier.texts";

const userTypes = optionsOf(nls.userTypes);

/** The bank's staff say whose files they maintain: those of its administrators, or a company's. */
export const userTypeChoice = (heading: string, show: (partyId: string) => ReactNode) =>
  screen(
    ({ dashboard }: ComponentParams) => ({
      choice: observable({ userType: "" as keyof typeof nls.userTypes | "", party: null as Party | null }, { party: observableRef }),
      own: dashboard.userData.userProfile!.partyId.value,
    }),
    ({ choice, own }) => {
      const partyId = choice.userType === "administrator" ? own : choice.party?.id.value;
      return (
        <>
          <FormSection heading={nls.userSelection}>
            <RadioField label={nls.chooseUserType} options={userTypes} {...field(choice, "userType")} />
            {choice.userType === "corporateUser" && <PartyInput {...field(choice, "party")} />}
          </FormSection>
          {choice.userType && partyId && <Fragment key={partyId}>{show(partyId)}</Fragment>}
        </>
      );
    },
    { heading },
  );

/*
 * Asks whether someone else applies too and, if the settings call for it, identifies that person
 * as an existing customer. The answers are written into the shared wishes object; only the state
 * of the verification dialog is local. For an existing customer, the order is fixed: enter user ID
 * and channels, have a code sent, then confirm it. Only a successful confirmation fills partyId,
 * which swaps the entry fields for a read-only line and satisfies the required check in
 * Confirmation.
 */
import { Input, Stack } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import type { Enumerated } from "@/base-models/calls/enumeration";
import type { Reading } from "@/base-models/calls/reading";
import { bidi } from "@/base-models/formatters";
import type { Answer } from "@/base-models/request";
import type { Identifier } from "@/base-models/values";
import { Component } from "@/framework/component";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { CheckedPart } from "@/framework/elements/api/fields/checked-part";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { useField } from "@/framework/elements/api/fields/use-field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import type { CodeResource } from "@/framework/elements/api/forms/verification";
import { sendCode } from "./model";
import { nls } from "./texts";
import { type AskingWishes, type Customer, isAccount, isAsked, newCustomer, type Wishes } from "./wishes";

interface Props {
  wishes: Wishes;
  about: AskingWishes;
  relations: Reading<readonly Enumerated[]>;
}

/** Asks whether there is a co-applicant. */
export const CoApplicantFields = observer(({ wishes, about, relations }: Props) => {
  // Runs when the number of co-applicants changes. It clears the customer and the relation, so
  // that details of a person who no longer applies don't stay behind in the wishes.
  const another = field(wishes, "noOfCoApplicants", () => {
    Object.assign(wishes.customer, newCustomer());
    wishes.relation = "";
  });
  // The values are numbers of co-applicants, not of holders: a joint account has 1. The yes/no
  // question below uses the same 1 and 0, so both variants fill the same property.
  const holders = [
    { value: 0, label: nls.individual },
    { value: 1, label: nls.joint },
  ];
  // False unless there is a co-applicant and the service question is asked, in which case the
  // field has no help text.
  const consent = isAsked("service", about) && wishes.noOfCoApplicants > 0 && nls.coAppConsent;
  return (
    <>
      {isAccount(about) ? (
        <RadioField label={nls.accountType} help={consent} options={holders} {...another} />
      ) : (
        <YesNo label={nls.coApplicant} help={consent} yes={1} no={0} {...another} />
      )}
      {isAsked("relation", about) && wishes.noOfCoApplicants > 0 && (
        <SelectField label={nls.relation} options={relations} required hideIfEmpty {...field(wishes, "relation")} />
      )}
      {about.settings.customers && wishes.noOfCoApplicants > 0 && <CustomerFields wishes={wishes} about={about} />}
    </>
  );
});

/**
 * Both properties are optional, so confirm checks for both before it accepts the customer.
 */
interface CodeAnswer extends Answer {
  tokenValid?: boolean;
  party?: { id: Identifier };
}

const CustomerFields = observer(({ wishes: { customer }, about }: { wishes: Wishes; about: AskingWishes }) => {
  // Where the code is checked, or null while no verification is open. Setting it opens the dialog,
  // whose message is the "both" text for two channels and the channel's own text for one. At least
  // one channel must therefore be chosen by then.
  const [checkedAt, setCheckedAt] = useState<CodeResource | null>(null);
  const confirm = ({ tokenValid, party }: CodeAnswer) => {
    // An answer without a valid token or without a party leaves partyId as it was. The dialog
    // closes in either case, and the entry fields stay for another attempt.
    if (tokenValid && party) customer.partyId = party.id.value;
    setCheckedAt(null);
  };
  // Changing the first answer resets the customer. The new value of existing comes last in the
  // assignment, as newCustomer would otherwise overwrite it.
  return (
    <>
      <YesNo
        label={nls.isExistingUser}
        {...field(customer, "existing", (existing) => Object.assign(customer, newCustomer(), { existing }))}
      />
      {customer.existing && customer.partyId && (
        <ReadOnly label={nls.userIdOfCoApplicant} value={bidi`${customer.userId} (${nls.verified})`} />
      )}
      {customer.existing && !customer.partyId && (
        <Confirmation customer={customer}>
          <CheckedPart
            action={nls.verify}
            onAction={async () => {
              // The dialog opens only after the code has been requested successfully; if the call
              // fails, checkedAt remains null.
              setCheckedAt(await sendCode(about.submissionId, customer));
            }}
          >
            <TextField label={nls.userIdOfCoApplicant} required={nls.messages.coappId} {...field(customer, "userId")} />
            <CheckboxGroup
              label={nls.modeOfPreference}
              options={[
                { value: "email", label: nls.email },
                { value: "sms", label: nls.sms },
              ]}
              required={nls.messages.modeOfPreference}
              {...field(customer, "channels")}
            />
          </CheckedPart>
        </Confirmation>
      )}
      {checkedAt && (
        <Component
          name="otp-verification"
          family="base-components"
          params={{
            baseUrl: checkedAt,
            message: nls.codeSent[customer.channels.length > 1 ? "both" : customer.channels[0]!],
            callback: confirm,
            // Closes the dialog without touching partyId, so the confirmation is still required.
            cancelCallback: () => setCheckedAt(null),
          }}
        />
      )}
    </>
  );
});

/** Keeps the form from being sent until the co-applicant has confirmed. */
const Confirmation = observer(({ customer, children }: { customer: Customer; children: ReactNode }) => {
  // Registers partyId as a required field although nobody types it in. While it is empty,
  // validation reports verifyCoApp.
  const { control, error } = useField<string>({
    label: nls.verified,
    required: nls.verifyCoApp,
    ...field(customer, "partyId"),
  });
  // No input carries the field's id here, so the surrounding stack takes it.
  return (
    <Stack id={control.id}>
      {children}
      {error && <Input.Error role="alert">{error}</Input.Error>}
    </Stack>
  );
});

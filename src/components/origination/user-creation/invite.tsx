import { observable, runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Applicant } from "@/records/applications";
import { nls as origination } from "@/resources/nls/origination-generic";
import { nls } from "./invite.texts";
import { type Inviting, registerCoApp } from "./model";

interface Props {
  application: Inviting;
  applicant: Applicant;
  /** Called after the link was sent. */
  onSent?: () => unknown;
  /** True if the application is already submitted, and the bank is waiting for this applicant. */
  awaited?: boolean;
}

/** A form that sends another applicant a link to register. */
export const Invite = observer(({ application, applicant, onSent, awaited }: Props) => {
  const [letter] = useState(() => observable({ email: applicant.email }));
  const isPrimary = applicant === application.applicants[0];
  const { invited, partyId } = applicant;
  const name = format(origination.common.name, applicant);
  const [heading, help] = awaited
    ? [format(partyId ? nls.unagreed : nls.awaited, { name }), nls.awaitedHelp]
    : isPrimary
      ? [nls.primaryAppregister, nls.primaryApplinkMsg]
      : [nls.coAppregister, nls.coApplinkMsg];
  const soFar = invited ? nls.sent : awaited && invited === false ? nls.unsent : "";
  /** Returns an error if the address belongs to another applicant, who would then get the invitation. */
  const belongsTo = (email: string) => {
    const owner = application.applicants.find((one) => one !== applicant && one.email?.toLowerCase() === email.toLowerCase());
    return owner && format(nls.messages.anothers, { name: format(origination.common.name, owner) });
  };
  const send = async () => {
    await registerCoApp(letter.email, applicant, application);
    runInAction(() => {
      applicant.invited = true;
    });
    showMessages(null, [nls.messages.coAppMsg], "SUCCESS");
    await onSent?.();
  };
  if (isPrimary && !applicant.email) return null;
  return (
    <FormPage submit={invited ? nls.sendAgain : nls.sendlink} onSubmit={send} onCancel={null}>
      <FormSection heading={heading} help={`${help} ${soFar}`}>
        {isPrimary || partyId ? (
          // The address can't be changed, as another person could then take over this applicant's part.
          <Rows rows={[{ label: nls.email, value: applicant.email }]} />
        ) : (
          <TextField label={nls.email} validator="EMAIL" required={nls.messages.email} rule={belongsTo} {...field(letter, "email")} />
        )}
      </FormSection>
    </FormPage>
  );
});

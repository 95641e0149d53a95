import { Alert } from "@mantine/core";
import { nls as users } from "@/components/user-management/user-management.texts";
import { showMessages } from "@/framework/base-models/messages";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fetchUser } from "@/records/users";
import { fetchAssigned, type KitMapping, mapKit, passwordTypes } from "../kits";
import { nls } from "../pre-print.texts";

const { fieldname: labels, messages } = nls;

interface Entered extends KitMapping {
  /** The number that was found free. */
  free: string;
}

async function checkNumber(entered: Entered): Promise<void> {
  const { passwordRefNumber } = entered;
  const assigned = passwordRefNumber && (await fetchAssigned(passwordRefNumber));
  if (assigned === "N") entered.free = passwordRefNumber;
  else if (passwordRefNumber) {
    entered.passwordRefNumber = "";
    showMessages(null, [assigned === "Y" ? messages.refExists : messages.refNoInvalid]);
  }
}

const titleOf = (code?: string): string | undefined => (users.titles as Record<string, string>)[code ?? ""] ?? code;

/** A user gets a password that lies printed in an envelope. */
export default flow({
  transactionName: nls.pageTitle.map,
  start: (): Entered => ({ userId: "", passwordRefNumber: "", passwordType: "", free: "" }),
  fields: (mapping) => (
    <>
      <Alert>{messages.activeUser}</Alert>
      <FormSection>
        <TextField
          label={labels.userId}
          required={messages.enterUserID}
          autoCapitalize="none"
          spellCheck={false}
          {...field(mapping, "userId")}
        />
        <SelectField label={labels.passwordType} required options={passwordTypes} {...field(mapping, "passwordType")} />
        <TextField label={labels.passrefnum} required inputMode="numeric" {...field(mapping, "passwordRefNumber")} />
        <CallButton variant="default" disabled={!mapping.passwordRefNumber} onClick={() => checkNumber(mapping)}>
          {mapping.free && mapping.free === mapping.passwordRefNumber ? nls.buttons.available : nls.buttons.checkAvailability}
        </CallButton>
      </FormSection>
    </>
  ),
  request: ({ free: _, ...mapping }): KitMapping => ({ ...mapping, userId: mapping.userId.trim() }),
  names: async ({ userId }) => ({ user: await fetchUser(userId) }),
  banner: messages.validity,
  rows: ({ userId, passwordType, passwordRefNumber }, { user }) => [
    { label: labels.userId, value: userId },
    { label: labels.name, value: [titleOf(user?.title), user?.firstName, user?.middleName, user?.lastName].filter(Boolean).join(" ") },
    { label: labels.customerId, value: user?.partyId?.displayValue },
    { label: labels.mail, value: user?.emailId },
    { label: labels.passwordType, value: passwordType, options: passwordTypes },
    { label: labels.passrefnum, value: passwordRefNumber },
  ],
  buttons: { review: nls.buttons.map },
  send: mapKit,
  messages: { AUTO_AUTH: messages.mapped, FINAL_LEVEL_APPROVED: messages.mapped, MID_LEVEL_APPROVED: messages.awaiting },
});

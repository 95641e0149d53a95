/*
 * Lets the user choose who bears the charges and then asks for the one thing that goes with the
 * answer: an account if it is the applicant, a text if it is the other party. The answer and the
 * text are written to the `lc` record, the account to the application around it. As an observer,
 * the section changes as soon as `chargesBorneBy` does.
 */
import { observer } from "mobx-react-lite";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls } from "@/resources/nls/instruction-details";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { swift } from "../../trade-finance/swift";
import type { LetterApplication } from "../application";

const { labels } = nls;

interface Props {
  application: LetterApplication;
  /** The task for which an account is chosen. */
  taskCode: string;
}

/** Asks who pays the charges, and from which account. */
export const Charges = observer(({ application, taskCode }: Props) => {
  const { lc } = application;
  // A `chargesBorneBy` other than "BYAPPLICANT", an unset one included, leads to the text field.
  // `chargingAccountId` is only read, to preselect an account; the choice itself goes to
  // `application.account`.
  return (
    <FormSection heading={labels.charges}>
      <RadioField
        label={labels.chargesBorneBy}
        options={[
          { value: "BYAPPLICANT", label: labels.BYAPPLICANT },
          { value: "BYCOUNTERPARTY", label: labels.BYCOUNTERPARTY },
        ]}
        {...field(lc, "chargesBorneBy", () => {
          // Changing the payer empties the text, since its field may now be hidden and the old
          // words would otherwise stay in the record unseen.
          lc.chargesFromBeneficiary = "";
        })}
      />
      {lc.chargesBorneBy === "BYAPPLICANT" ? (
        <AccountInput
          label={labels.chargesAccount}
          taskCode={taskCode}
          required
          preselected={lc.chargingAccountId ?? undefined}
          {...field(application, "account")}
        />
      ) : (
        <TextField
          label={labels.chargesFromBeneficiary}
          validator={swift.of("X", errors.instructionDetails.invalidBeneCharges)}
          maxLength={210}
          value={() => lc.chargesFromBeneficiary}
          onChange={(charges) => {
            lc.chargesFromBeneficiary = charges;
          }}
        />
      )}
    </FormSection>
  );
});

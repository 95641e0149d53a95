/*
 * Edits a list of drafts, each with an amount, a drawee bank and a tenor in days, and hands the
 * changed list to the caller's `onChange`. Every change numbers the drafts anew from 1. The same
 * check of the tenor against the expiry date serves the list as a whole and the field of a single
 * draft, so that a date changed elsewhere also makes existing drafts invalid.
 */
import { observer } from "mobx-react-lite";
import { dayFromToday, dayOf } from "@/base-models/dates";
import { format } from "@/base-models/formatters";
import { Rows } from "@/framework/elements/api/display/rows";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { type FieldProps, fieldValue } from "@/framework/elements/api/fields/field-state";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { BillingDraft } from "@/records/trade-finance";
import { nls } from "@/resources/nls/lc-details";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { plain, swift } from "./swift";

const { labels } = nls;

/**
 * There is no label to pass, as the list sets its own and hides it.
 */
interface Props extends Omit<FieldProps<BillingDraft[]>, "label"> {
  /**
   * Used for the amounts shown and entered, and copied into each new draft.
   */
  currency: string;
  /** The expiry date of the letter of credit. A draft must not be due after it. */
  expiryDate?: string;
  /** The drawee bank that is filled in for a new draft. */
  draweeBank?: string | null;
}

/** Lists the bills of exchange that are drawn under a letter of credit, and numbers them. */
export const DraftsField = observer(({ currency, draweeBank, expiryDate, onChange, ...props }: Props) => {
  // A draft due on the expiry date itself is still accepted: if that is 10 days from now, a tenor
  // of 10 passes and 11 is late. An empty tenor counts as 0, and without an expiry date no draft
  // is late.
  const isLate = ({ tenor }: BillingDraft) => !!expiryDate && dayFromToday(tenor ?? 0) > dayOf(expiryDate);
  // The rule reports a missing amount, which includes 0, before a late tenor. New rows have the id
  // 0 until `onChange` numbers them by position, so after the first of three drafts is removed,
  // the others become 1 and 2. An empty list starts with index 0 open, any other with -1. The
  // settings after `props` take precedence over the caller's.
  return (
    <RowsField<BillingDraft>
      {...props}
      rule={(drafts) =>
        (drafts.some(({ amount }) => !amount.amount) && errors.lcDetails.invalidAmountErrorMessage) ||
        (drafts.some(isLate) && errors.lcDetails.invalidTenure)
      }
      label={labels.drafts}
      hideLabel
      openIndex={fieldValue(props)?.length ? -1 : 0}
      add={labels.addDraft}
      onChange={(drafts) => onChange(drafts.map((draft, at) => ({ ...draft, id: at + 1 })))}
      newRow={() => ({
        id: 0,
        amount: { amount: null, currency },
        draftName: "",
        draweeBankId: draweeBank ?? "",
        otherInformation: null,
        tenor: 0,
      })}
      summary={({ amount, draweeBankId, tenor, otherInformation }, at) => (
        <Rows
          rows={[
            { label: format(labels.draft, { srNo: at + 1 }), value: amount.amount != null && { amount: amount.amount, currency } },
            { label: labels.draweeBank, value: draweeBankId },
            { label: labels.tenor, value: tenor },
            { label: labels.creditDaysFrom, value: otherInformation },
          ]}
        />
      )}
    >
      {(draft) => (
        <FormSection>
          <AmountInput label={labels.draftAmount} currency={currency} required {...field(draft.amount, "amount")} />
          <TextField
            label={labels.draweeBank}
            required
            validator={plain(errors.lcDetails.invalidBankName)}
            maxLength={35}
            {...field(draft, "draweeBankId")}
          />
          <NumberField
            label={labels.tenor}
            required
            min={0}
            unit={labels.DAYS}
            rule={() => isLate(draft) && errors.lcDetails.invalidTenure}
            {...field(draft, "tenor")}
          />
          <TextField
            label={labels.creditDaysFrom}
            validator={swift.X}
            maxLength={35}
            value={() => draft.otherInformation}
            onChange={(text) => {
              // Cleared text is stored as null, the same value that a new draft starts with.
              draft.otherInformation = text || null;
            }}
          />
        </FormSection>
      )}
    </RowsField>
  );
});

/*
 * Asks a yes-or-no question about import licenses and edits the list of licenses that goes with
 * it. Both answers are written straight into the goods record that is passed in, so nothing has to
 * be saved afterwards. The list goes through a binding of its own, which translates between the
 * record's null and the empty array that the rows need.
 */
import { observer } from "mobx-react-lite";
import { localCurrency } from "@/base-models/money";
import { Rows } from "@/framework/elements/api/display/rows";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { type Binding, field } from "@/framework/elements/api/fields/field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { TradeGoods, TradeLicense } from "@/records/trade-finance";
import { nls } from "@/resources/nls/shipment-details";
import { swift } from "./swift";

const { labels, licenseDetails } = nls;

/**
 * Just the two members that are used here, so that a record needs no others.
 */
type Licensed = Pick<TradeGoods, "underLicense" | "licenseDetailsDTOs">;

interface Props {
  /** An observable record. */
  goods: Licensed;
}

/** Asks whether goods are imported under a license, and for the details of the licenses. */
export const LicenseFields = observer(({ goods }: Props) => {
  // Spread into the rows field below in place of the usual `field` binding, which would pass on a
  // missing list as it is.
  const licenses: Binding<TradeLicense[]> = {
    name: "licenseDetailsDTOs",
    record: goods,
    value: () => goods.licenseDetailsDTOs ?? [],
    onChange(value) {
      // Removing the last license stores null, so the record never gets an empty list from here.
      goods.licenseDetailsDTOs = value.length ? value : null;
    },
  };
  // Within a license, the fields limit each other. The balance can't exceed the amount and is in
  // the same currency, and the issue date and the expiry date bound one another. A date that is
  // still empty becomes undefined and sets no limit. The license number identifies a row, so it
  // can't occur twice.
  return (
    <YesNo
      label={labels.licenseDetail}
      value={() => goods.underLicense ?? false}
      onChange={(underLicense) => {
        // Changes only the answer. Licenses already entered stay in the record after a "no", so
        // code that reads them has to check `underLicense` first, as the summary of the goods
        // does.
        goods.underLicense = underLicense;
      }}
    >
      <RowsField<TradeLicense>
        label={labels.licenseDetail}
        required
        add={labels.addLicense}
        unique={({ licenseNumber }) => licenseNumber}
        newRow={() => ({
          licenseNumber: "",
          type: "",
          currency: localCurrency(),
          amount: null,
          balance: null,
          issueDate: "",
          expiryDate: "",
        })}
        summary={({ licenseNumber, type, currency, amount, balance, issueDate, expiryDate }) => (
          <Rows
            rows={[
              { label: licenseDetails.licenseNumber, value: licenseNumber },
              { label: licenseDetails.type, value: type },
              { label: licenseDetails.amount, value: amount != null && { amount, currency } },
              { label: licenseDetails.balance, value: balance != null && { amount: balance, currency } },
              { label: licenseDetails.issueDate, value: issueDate },
              { label: licenseDetails.expiryDate, value: expiryDate },
            ]}
          />
        )}
        {...licenses}
      >
        {(license) => (
          <FormSection>
            <TextField
              label={licenseDetails.licenseNumber}
              required
              validator={swift.X}
              maxLength={35}
              {...field(license, "licenseNumber")}
            />
            <TextField label={licenseDetails.type} required validator={swift.X} maxLength={35} {...field(license, "type")} />
            <AmountInput
              label={licenseDetails.amount}
              required
              currency={field(license, "currency")}
              url="currency"
              {...field(license, "amount")}
            />
            <AmountInput
              label={licenseDetails.balance}
              min={0}
              max={license.amount}
              currency={license.currency}
              keepAmount
              {...field(license, "balance")}
            />
            <DateField label={licenseDetails.issueDate} max={license.expiryDate || undefined} {...field(license, "issueDate")} />
            <DateField label={licenseDetails.expiryDate} min={license.issueDate || undefined} {...field(license, "expiryDate")} />
          </FormSection>
        )}
      </RowsField>
    </YesNo>
  );
});

/*
 * Shows the fields for an account abroad and writes them into the parent's `PayeeForm`. The
 * account and the payee's address are always asked for. The bank's part depends on `network`: a
 * SWIFT code, a national clearing code with its type, or the name and address of the bank. An
 * existing payee whose network is none of the three gets no bank fields until one is chosen.
 */
import { observer } from "mobx-react-lite";
import { enumeration } from "@/base-models/calls/enumeration";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { BankCode } from "@/framework/elements/api/places/bank-code";
import { NationalClearingCode } from "@/framework/elements/api/places/national-clearing-code";
import { childScreen } from "@/framework/screen";
import { nls as messages } from "@/resources/nls/messages-payments";
import { nls } from "../bank-account-payee.texts";
import { AccountNumber } from "./account-number";
import { nls as own } from "./international-payee.texts";
import type { PayeeForm } from "./payee-form";

const { payments: texts } = nls;
const { payeeAccInternational: prompts } = messages;
/**
 * The options' values are the keys `SWI`, `NAC` and `SPE`. The conditions below compare the
 * network with them, and `payloadOf` tests for `SPE`.
 */
const networks = optionsOf(own.networks);

const InternationalPayee = observer(({ payee }: { payee: PayeeForm }) => {
  const countries = useReading(() => enumeration("intCountry", "cz/v1"));
  // Shared by the two kinds of code field. The SWIFT field sets `required` after spreading this,
  // so its own prompt replaces `true`.
  const code = { required: true, ...field(payee, "bankDetailsCode"), bank: field(payee, "bank") };
  // A code, its type and the found bank belong to one network, so they're emptied together. The
  // typed name and address of a bank stay: after a change from `SPE` to `SWI` and back, they're
  // still there.
  const anotherNetwork = () => Object.assign(payee, { bankDetailsCode: "", bank: null, clearingCodeType: "" });
  return (
    <>
      <AccountNumber payee={payee} />
      <TextField label={texts.accountName} required={prompts.accountname} maxLength={40} {...field(payee, "accountName")} />
      <RadioField label={own.payVia} options={networks} {...field(payee, "network", anotherNetwork)} />
      {payee.network === "SWI" && <BankCode network="SWIFT" {...code} required={prompts.swiftcode} />}
      {payee.network === "NAC" && <NationalClearingCode type={field(payee, "clearingCodeType")} {...code} />}
      {payee.network === "SPE" && (
        <>
          <TextField label={own.bankName} required={prompts.bankname} maxLength={40} {...field(payee, "bankName")} />
          <TextField label={own.bankAddress} required={prompts.bankaddress} maxLength={80} {...field(payee, "bankAddress")} />
          <SelectField label={own.country} required options={countries} {...field(payee, "country")} />
          <TextField label={own.city} required={prompts.city} maxLength={40} {...field(payee, "city")} />
        </>
      )}
      <TextField label={own.payeeAddress} required maxLength={80} {...field(payee, "payeeAddress")} />
      <TextField label={own.payeeCity} required={prompts.city} maxLength={40} {...field(payee, "payeeCity")} />
      <SelectField label={own.payeeCountry} required options={countries} {...field(payee, "payeeCountry")} />
    </>
  );
});

/** The fields for an account at a bank abroad. The bank is identified by a code, or by its name and address. */
export default childScreen<PayeeForm>((payee) => <InternationalPayee payee={payee} />);

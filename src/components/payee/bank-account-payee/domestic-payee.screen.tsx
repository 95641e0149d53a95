/*
 * Shows the fields for a domestic account: the number, its type, the network and the bank's IFSC
 * code. They write straight into the `PayeeForm` of the parent screen, from which `payloadOf`
 * builds the request. The options for account types and networks come from two separate readings.
 */
import { observer } from "mobx-react-lite";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { BankCode } from "@/framework/elements/api/places/bank-code";
import { childScreen } from "@/framework/screen";
import { fetchDomesticNetworks } from "@/records/banks";
import { nls as messages } from "@/resources/nls/messages-payments";
import { fetchAccountTypes } from "../account-type-name";
import { AccountNumber } from "./account-number";
import { nls } from "./domestic-payee.texts";
import type { PayeeForm } from "./payee-form";

const { domestic: texts } = nls.payments;

/**
 * Returns `false` for a code of 1 to 11 letters or digits, and otherwise the message to show.
 * `ABCD0123456` passes, while `ABCD-123` or a code with twelve characters doesn't.
 */
const isCode = (code: string) => !/^[a-zA-Z0-9]{1,11}$/.test(code) && texts.invalidCode;

const DomesticPayee = observer(({ payee }: { payee: PayeeForm }) => {
  const accountTypes = useReading(fetchAccountTypes);
  const networks = useReading(fetchDomesticNetworks);
  // Empties the code and the bank together. `payloadOf` prefers a found bank to typed details, so
  // one left from the former network would be sent with the new one.
  const anotherNetwork = () => Object.assign(payee, { bankDetailsCode: "", bank: null });
  return (
    <>
      <AccountNumber payee={payee} />
      <SelectField label={texts.accountType} required describes options={accountTypes} {...field(payee, "typeOfAccount")} />
      <SelectField label={texts.payVia} required options={networks} {...field(payee, "network", anotherNetwork)} />
      <BankCode
        network="IFSC"
        required={messages.payeeAccDomesticIn.ifsc}
        rule={isCode}
        {...field(payee, "bankDetailsCode")}
        bank={field(payee, "bank")}
      />
    </>
  );
});

/** The fields for an account at another domestic bank. */
export default childScreen<PayeeForm>((payee) => <DomesticPayee payee={payee} />);

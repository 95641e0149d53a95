/*
 * Binds the payee's `accountNumber` to a field that takes it twice, for the account types that are
 * paid by account number. The `missing` text depends on the first entry: while that is empty, the
 * user is asked to fill it first, and afterwards is told that the numbers don't match.
 */
import { observer } from "mobx-react-lite";
import { field } from "@/framework/elements/api/fields/field";
import { TwiceField } from "@/framework/elements/api/fields/twice-field";
import { nls as messages } from "@/resources/nls/messages-payments";
import { nls } from "../bank-account-payee.texts";
import type { PayeeForm } from "./payee-form";

const { payments: texts } = nls;

/** The account number. It's entered twice, as money that was sent to a wrong number is lost. */
export const AccountNumber = observer(({ payee }: { payee: PayeeForm }) => (
  <TwiceField
    label={texts.accountNumber}
    repeat={texts.confirmAccountNumber}
    mismatch={texts.accountsMismatch}
    missing={payee.accountNumber ? texts.accountsMismatch : texts.accountFirst}
    anew
    required={messages.payeeInternal.accountnumber}
    invalid={messages.payeeInternal.accountnumber}
    validator="ACCOUNT"
    maxLength={34}
    {...field(payee, "accountNumber")}
  />
));

import { field } from "@/framework/elements/api/fields/field";
import { TwiceField } from "@/framework/elements/api/fields/twice-field";
import { nls } from "../bank-account-payee.texts";
import type { PayeeForm } from "./payee-form";

const { payments: texts } = nls;

/** Money sent to a wrong number doesn't come back: it is entered twice. */
export const AccountNumber = ({ payee }: { payee: PayeeForm }) => (
  <TwiceField
    label={texts.accountNumber}
    repeat={texts.confirmAccountNumber}
    mismatch={texts.accountsMismatch}
    required
    validator="ACCOUNT"
    maxLength={34}
    {...field(payee, "accountNumber")}
  />
);

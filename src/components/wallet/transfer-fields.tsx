import { observer } from "mobx-react-lite";
import { type Reading, reading } from "@/base-models/calls/reading";
import { getValidator, validate } from "@/base-models/validations";
import type { Amount } from "@/base-models/values";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { CommentBox } from "@/framework/elements/api/fields/comment-box";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { currencyOf, fetchWallet, type Payee, type Wallet } from "./wallet";

/** A payment to another wallet holder, or a request for money from one. */
export interface Transfer extends Payee {
  amount: Amount;
  comments: string;
}

interface Entered {
  wallet: Reading<Wallet>;
  /** The other holder's e-mail address or mobile number. */
  contact: string;
  amount: number | null;
  comments: string;
}

export const newTransfer = (_: object): Entered => ({ wallet: reading(fetchWallet), contact: "", amount: null, comments: "" });

/** True if the contact is a mobile number instead of an email address. */
const isNumber = (contact: string) => !/[^\d+ -]/.test(contact.trim());

export const transferOf = ({ wallet, contact, amount, comments }: Entered): Transfer => ({
  ...(isNumber(contact) ? { payeeNumber: contact.trim() } : { payeeEmail: contact.trim() }),
  amount: { amount: amount!, currency: currencyOf(wallet.value!) },
  comments,
});

interface Props {
  entered: Entered;
  texts: Record<"who" | "placeholder" | "missing" | "amount" | "comments", string> & { description?: string };
  /** True if the money comes from the user's own wallet. */
  spends?: boolean;
}

/** Fields for another wallet holder, an amount and a comment. */
export const TransferFields = observer(({ entered, texts, spends }: Props) => (
  <Loaded reading={entered.wallet} needed>
    {(wallet) => (
      <FormSection heading={texts.description}>
        <TextField
          label={texts.who}
          placeholder={texts.placeholder}
          required={texts.missing}
          autoCapitalize="none"
          rule={(contact) => validate(getValidator(isNumber(contact) ? "MOBILE_NO" : "EMAIL"), contact.trim())}
          {...field(entered, "contact")}
        />
        <AmountInput
          label={texts.amount}
          required
          currency={currencyOf(wallet)}
          max={spends ? wallet.balance?.availableBalance?.amount : undefined}
          {...field(entered, "amount")}
        />
        <CommentBox label={texts.comments} {...field(entered, "comments")} />
      </FormSection>
    )}
  </Loaded>
));

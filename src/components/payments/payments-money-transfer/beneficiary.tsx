/*
 * Asks who receives a one-time transfer. Every field writes into the same entered transfer, and
 * the way chosen at the top decides which fields follow: an email address or mobile number for
 * peerToPeer, otherwise an account number, with a bank code for domestic transfers only. An
 * invalid address gets the message for emails if it contains "@" and the one for mobile numbers if
 * not, so "asha@" is told about emails.
 */
import { observer } from "mobx-react-lite";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { TwiceField } from "@/framework/elements/api/fields/twice-field";
import { BankCode } from "@/framework/elements/api/places/bank-code";
import { isPayeeAddress } from "@/records/payees";
import { nls as messages } from "@/resources/nls/messages-payments";
import { nls as common } from "@/resources/nls/payments-common";
import type { EnteredTransfer } from "./money-transfer";
import { nls } from "./texts";

/**
 * The values are compared with the entered way, so they must match its spelling. The third label
 * also names the address field, which finds it by position: keep that entry last when changing the
 * list.
 */
const kinds = [
  { value: "internal", label: common.transfers.internal },
  { value: "domestic", label: common.transfers.domestic },
  { value: "peerToPeer", label: `${nls.email} / ${nls.mobile}` },
];

/** The fields for a one-time beneficiary. The account number is entered twice, as a typo could send the money to a stranger. */
export const Beneficiary = observer(({ entered }: { entered: EnteredTransfer }) => (
  <>
    <RadioField label={nls.beneficiaryType} options={kinds} {...field(entered, "way")} />
    <TextField label={nls.accountName} required={messages.payeeInternal.accountname} maxLength={70} {...field(entered, "name")} />
    {entered.way === "peerToPeer" ? (
      <TextField
        label={kinds[2]!.label}
        required
        rule={(text) => !isPayeeAddress(text) && (text.includes("@") ? messages.payment.email : messages.payment.mobile)}
        {...field(entered, "transferValue")}
      />
    ) : (
      <TwiceField
        label={nls.accountNumber}
        repeat={nls.confirmAccountNumber}
        required={messages.payeeInternal.accountnumber}
        validator="ACCOUNT"
        maxLength={20}
        inputMode="numeric"
        {...field(entered, "accountNumber")}
      />
    )}
    {entered.way === "domestic" && <BankCode network="IFSC" required {...field(entered, "bankCode")} bank={field(entered, "bank")} />}
  </>
));

/*
 * Draws the inputs for where a deposit's money is paid and writes the entries straight into the
 * payout it is given. The chosen type decides what follows: an own account for "O", an internal
 * account with its branch for "I", and an account number, holder and bank for "E". A new type goes
 * through `changeType`, which empties the other entries, so nothing typed for one type is carried
 * into the next. The components are observers, so a change to the observable payout draws the
 * matching inputs.
 */
import { observer } from "mobx-react-lite";
import { enumeration } from "@/base-models/calls/enumeration";
import { format } from "@/base-models/formatters";
import { getValidator } from "@/base-models/validations";
import { AccountInput, type AccountInputProps } from "@/framework/elements/api/accounts/account-input";
import { InternalAccountInput } from "@/framework/elements/api/accounts/internal-account-input";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsFrom, reworded } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { TwiceField } from "@/framework/elements/api/fields/twice-field";
import { BankCode } from "@/framework/elements/api/places/bank-code";
import type { Account } from "@/records/accounts";
import { fetchDomesticNetworks } from "@/records/banks";
import type { PayoutType } from "@/records/deposits";
import { nls as internal } from "@/resources/nls/internal-account-input";
import { changeType, type DepositPayout } from "./payout";
import { nls } from "./td-payout.texts";

const texts = nls.payoutInstructions;

/**
 * The picked properties reach `AccountInput` through the rest parameter `own`, so they have an
 * effect for type "O" and none for "I" and "E".
 */
interface Props extends Pick<AccountInputProps<Account>, "query" | "rule" | "currency"> {
  /**
   * Has to be observable, like the result of `newPayout`, because it is changed in place. With a
   * plain object, a new type would be stored but the inputs below wouldn't follow.
   */
  payout: DepositPayout;
  /** The label of the choice. `account` is the label of the account. */
  label?: string;
  /**
   * Used for all three types. For "E" it is also worked into the label of the repeated number.
   */
  account?: string;
  /** True if the user chooses the network for a payment to another bank. */
  network?: boolean;
}

/** Fields for where a deposit's money is paid: `<PayoutFields payout={entered.payout} />`. */
export const PayoutFields = observer(({ payout, label = texts.payTo, account = texts.creditAccount, network, ...own }: Props) => {
  // The bank decides which types are offered, and the texts only reword them. A code other than
  // "O", "I" or "E" could be chosen, but no inputs would follow it.
  const types = useReading(() => enumeration("payOutOption"));
  // `onChange` has to come after the spread of `field`, so that `changeType` handles the choice.
  // Going from "E" to "O", for example, empties the account number, the holder and the bank, and
  // resets the network from "NEFT" to "".
  return (
    <>
      <SelectField
        label={label}
        required
        options={optionsFrom(types, reworded(texts.options))}
        {...field(payout, "type")}
        onChange={(type) => changeType(payout, type as PayoutType)}
      />
      {payout.type === "O" && <AccountInput label={account} required {...own} {...field(payout, "own")} />}
      {payout.type === "I" && (
        <InternalAccountInput label={account} required branch={field(payout, "branchId")} {...field(payout, "account")} />
      )}
      {payout.type === "E" && <OtherBank payout={payout} account={account} network={network} />}
    </>
  );
});

/** An account at another bank. Its number has to be entered twice, as this bank can't check it. */
const OtherBank = observer(({ payout, account, network }: { payout: DepositPayout; account: string; network?: boolean }) => (
  <>
    <TwiceField
      label={account}
      repeat={format(internal.confirm, { label: account })}
      mismatch={texts.accountNoValidation}
      missing={payout.account ? texts.accountNoValidation : texts.validationMessage}
      anew
      required
      validator={getValidator("ACCOUNT", texts.accountNumberError)}
      inputMode="numeric"
      {...field(payout, "account")}
    />
    <TextField label={texts.accountName} required maxLength={70} {...field(payout, "beneficiaryName")} />
    {network && <Network payout={payout} />}
    <BankCode
      label={texts.bankCode}
      network="IFSC"
      search={texts.lookUpBankCode}
      submit={network ? { label: texts.submit, missing: texts.invalidBankCode } : undefined}
      codeType={payout.networkType || undefined}
      required
      bank={field(payout, "bank")}
      {...field(payout, "clearingCode")}
    />
  </>
));

/**
 * Shown only if `network` is set. Otherwise the payout keeps the "NEFT" that `changeType` gave it.
 * The choice made here also reaches `BankCode` as its `codeType`, where an empty one is passed as
 * undefined.
 */
const Network = observer(({ payout }: { payout: DepositPayout }) => {
  const networks = useReading(fetchDomesticNetworks);
  return <SelectField label={texts.networkType} required={texts.invalidNetworkType} options={networks} {...field(payout, "networkType")} />;
});

/*
 * Provides the part of the transfer form that is needed only for another person's account.
 * `AnotherAccountFields` writes the number, type and bank into the shared `payment`, and `PayVia`
 * reacts to its amount and bank by fetching the networks on offer. Both are observers, so they
 * render again when the values they use change. The paying account's own number is refused as the
 * payee's.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { readOnChange } from "@/base-models/calls/read-on-change";
import { reading } from "@/base-models/calls/reading";
import { fetchNetworks, networkFor } from "@/components/payments/payments";
import { optionsFrom, optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TwiceField } from "@/framework/elements/api/fields/twice-field";
import { BankCode } from "@/framework/elements/api/places/bank-code";
import type { Bank } from "@/records/banks";
import type { ExternalAccount } from "@/records/external-accounts";
import { nls } from "@/resources/nls/aggregate-register-payment";
import type { AnotherAccount } from "../model";

/**
 * The form offers these options, and the review uses them to turn the code back into its label.
 */
export const accountTypes = optionsOf(nls, ["CSA", "TRD", "LON"]);

/**
 * The part of the entered values that both components use. `accountType` can be empty here, unlike
 * in the request, because nothing is selected at first.
 */
interface Entered extends Omit<AnotherAccount, "accountType"> {
  from: ExternalAccount | null;
  accountType: AnotherAccount["accountType"] | "";
  bank: Bank | null;
  amount: number | null;
  network: string;
}

/** The fields for a payee's account. The bank can't check who owns it, so its number has to be entered twice. */
export const AnotherAccountFields = observer(({ payment }: { payment: Entered }) => (
  <>
    <TwiceField
      label={nls.accountNumber}
      repeat={nls.confirmAccountNumber}
      required
      validator="ACCOUNT"
      maxLength={34}
      rule={(number) => number === payment.from?.id.value && nls.accountSelectionWarning}
      {...field(payment, "accountNumber")}
    />
    <SelectField label={nls.accountType} required={nls.selectAccountType} options={accountTypes} {...field(payment, "accountType")} />
    <BankCode
      network="IFSC"
      label={nls.ifsc}
      search={nls.lookupifsccode}
      verify={nls.buttons.verify}
      unknown={nls.invalidError}
      required
      {...field(payment, "bankCode")}
      bank={field(payment, "bank")}
    />
  </>
));

/**
 * The choice of a payment network among those that accept the payment. The suggested one is selected, unless the customer has chosen
 * another that accepts it, too.
 */
export const PayVia = observer(({ payment }: { payment: Entered }) => {
  // The initializer of `useState` creates the reading once per mounted component; a new one on
  // each render would lose the fetched networks and restart the effect below.
  const [networks] = useState(() =>
    reading(fetchNetworks, (offers) => {
      // Runs when offers arrive. The current choice is passed along so that it can survive a
      // change of amount or bank.
      payment.network = networkFor(offers, payment.network);
    }),
  );
  // The function supplies the arguments for `fetchNetworks`: an amount of 750 and the bank
  // NRTH0000101 give [750, "NRTH0000101", false], and a missing bank gives undefined. What
  // `readOnChange` returns becomes the effect's cleanup.
  useEffect(
    () => readOnChange(networks, () => (payment.bank ? [payment.amount, payment.bank.code, false] : undefined)),
    [networks, payment],
  );
  // Undefined until there are offers, which is different from an empty list: the message that no
  // network is available appears only if each one offered has a refusal.
  const open = networks.value?.filter(({ refusal }) => !refusal);
  return (
    <SelectField
      label={nls.payVia}
      required={open?.length === 0 ? nls.noNetworkSuggested : true}
      help={open?.length === 0 && nls.noNetworkSuggested}
      options={optionsFrom(networks, () =>
        open?.map(({ networkType, suggested }) => ({
          value: networkType,
          label: suggested ? `${networkType} ${nls.suggested}` : networkType,
        })),
      )}
      {...field(payment, "network")}
    />
  );
});

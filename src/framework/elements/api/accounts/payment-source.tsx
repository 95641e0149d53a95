import { observer } from "mobx-react-lite";
import type { Identifier } from "@/base-models/values";
import type { SourceKind } from "@/records/accounts";
import type { CardAccount } from "@/records/credit-cards";
import { nls } from "@/resources/nls/account-input";
import { type BindingProps, fieldValue } from "../fields/field-state";
import { useWithdrawnOptions } from "../fields/kept";
import { RadioField } from "../fields/radio-field";
import { AccountInput, type AccountInputProps } from "./account-input";
import { activeCards, paymentSources, primaryCardsAnd } from "./payment-sources";

interface Props extends Omit<AccountInputProps<CardAccount>, "customURL" | "parser"> {
  /** What the payee accepts. With a single kind there is nothing to ask. */
  kinds: readonly SourceKind[];
  /** Keeps the kind. */
  kind: BindingProps<SourceKind>;
  /** Offers add-on cards, too: all of them, or the one that pays so far. */
  addOnCards?: true | Identifier;
}

/** What a payment is made from: first its kind, then one of the customer's accounts or cards. */
export const PaymentSource = observer(({ kinds, kind, addOnCards, ...input }: Props) => {
  const chosen = fieldValue(kind);
  const options = kinds.map((value) => ({ value, label: paymentSources[value].label }));
  const asked = { ...kind, label: nls.paymentMethod, storedLabel: (kept: SourceKind) => paymentSources[kept].label };
  const kept = useWithdrawnOptions(asked, options);
  const more = addOnCards && chosen === "CREDITCARD" && { parser: addOnCards === true ? activeCards : primaryCardsAnd(addOnCards) };
  return (
    <>
      {options.length + kept.length > 1 && (
        <RadioField
          {...asked}
          options={options}
          onChange={(next: SourceKind) => {
            input.onChange(null);
            kind.onChange(next);
          }}
        />
      )}
      {chosen && <AccountInput key={chosen} {...paymentSources[chosen]} {...more} {...input} />}
    </>
  );
});

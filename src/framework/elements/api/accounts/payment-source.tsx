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
  /** The kinds that the payee accepts. If there is only one, the user isn't asked. */
  kinds: readonly SourceKind[];
  /** Stores the kind. */
  kind: BindingProps<SourceKind>;
  /** Also offers add-on cards: all of them, or only the one that is already used for the payment. */
  addOnCards?: true | Identifier;
}

/** Lets the user choose the source of a payment: first its kind, then one of their accounts or cards. */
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

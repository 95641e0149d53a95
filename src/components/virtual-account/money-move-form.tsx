/*
 * Shows the form for moving money, on a screen or in a widget, and leaves the choices and reads to
 * the view model. The fields open step by step: the real account gives the accounts to debit, and
 * a debited account gives the accounts to credit and the currency of the amount. Each choice calls
 * a handler of the model, which clears what depended on the earlier choice.
 */
import { observer } from "mobx-react-lite";
import type { Reading } from "@/base-models/calls/reading";
import { format, formatCurrency, joinTexts } from "@/base-models/formatters";
import { PaymentAmountInput } from "@/components/payments/payment-amount-input";
import { Loaded, PreventSubmit } from "@/framework/elements/api/calls/loaded";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls } from "./create-move-money.texts";
import type { MoneyMoveModel } from "./money-move";
import type { AllowedAccount, VirtualBalance } from "./money-moves";

/**
 * An account numbered "100" with the name "Rent" is offered as "100 Rent", and its number becomes
 * the value.
 */
const optionOf = ({ virtualAccountNumber, virtualAccountName }: AllowedAccount) => ({
  value: virtualAccountNumber,
  label: joinTexts([virtualAccountNumber, virtualAccountName], " "),
});

/** The balance of a chosen account. Without it, the form can't be sent. */
const Balance = observer(({ reading }: { reading: Reading<VirtualBalance | undefined, [string, string]> }) => (
  <Loaded reading={reading} needed placeholder={null}>
    {(balance) =>
      balance ? (
        <p>{format(nls.balanceText, { balance: formatCurrency(balance.availableBal, balance.virtualAccountCcy) })}</p>
      ) : (
        <PreventSubmit />
      )
    }
  </Loaded>
));

export const MoneyMoveForm = observer(({ vm, inWidget }: { vm: MoneyMoveModel; inWidget?: boolean }) => {
  // debited is found by looking up the chosen number in the accounts read for the real account. It
  // is therefore undefined until that list has arrived, even if a request that was sent back has
  // already filled in the number.
  const { debited, virtualAccountDataTo, balanceFrom, realAccount } = vm;
  // Undefined until the balance has been read, so the amount field gets no available balance
  // before then.
  const held = balanceFrom.value;
  // Submitting builds the request from the terms and both balances without checking that they
  // exist. That is why the balances and the terms are marked as needed here, and why the terms
  // have a Loaded element although it shows nothing. Removing it would let the form be sent before
  // the transaction codes and the value date are known.
  return (
    <FormPage sendsNothing submit={nls.moveMoney} onSubmit={vm.moveMoney} onCancel={inWidget ? null : undefined}>
      <FormSection>
        <SelectField
          label={inWidget ? nls.realAccountInWidget : nls.realAccount}
          required
          onlyAvailable
          options={optionsFrom(vm.VAEnabledRealAccounts, (all) =>
            all.map(({ realAccountNo, accountName }) => ({
              value: realAccountNo.value,
              label: `${realAccountNo.displayValue} ${accountName}`,
            })),
          )}
          {...field(vm, "selectedAccount", vm.realAccountChanged)}
        />
        <div>
          <SelectField
            label={nls.transferFrom}
            required
            onlyAvailable
            disabled={!realAccount}
            placeholder={nls.selectVirtualAccount}
            options={realAccount ? optionsFrom(vm.virtualAccountData, (all) => all.map(optionOf)) : []}
            {...field(vm, "selectedVirtualAccountFrom", () => vm.selectedAccountChangeHandler("virtualAccountFrom"))}
          />
          {debited && <Balance reading={balanceFrom} />}
        </div>
        {debited && (
          <>
            <div>
              <SelectField
                label={nls.transferTo}
                required
                onlyAvailable
                placeholder={nls.selectVirtualAccount}
                empty={nls.noOther}
                options={virtualAccountDataTo.map(optionOf)}
                {...field(vm, "selectedVirtualAccountTo", () => vm.selectedAccountChangeHandler("virtualAccountTo"))}
              />
              {vm.selectedVirtualAccountTo && <Balance reading={vm.balanceTo} />}
            </div>
            <PaymentAmountInput
              label={nls.amount}
              required
              currency={debited.currency}
              from={held && { availableBalance: { amount: held.availableBal, currency: debited.currency }, currencyCode: debited.currency }}
              {...field(vm, "amount")}
            />
          </>
        )}
        <Loaded reading={vm.terms} needed placeholder={null}>
          {() => null}
        </Loaded>
      </FormSection>
    </FormPage>
  );
});

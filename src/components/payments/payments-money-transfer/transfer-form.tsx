/*
 * Draws the entry form for a transfer and adapts it to the kind of payment. The fields write into
 * `vm.entered`, from which `transferWay` derives the way, and this in turn decides which fields,
 * limits and accounts are offered. `Amount` and `Network` also use what `vm` has read from the
 * bank, so they have to cope with values that haven't arrived yet. Submitting calls `vm.review`.
 * For a transfer between own accounts, the next stage is drawn below the form, which stays in
 * place.
 */
import { Alert, Button, Group } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { configuration } from "@/base-models/constants/constants";
import { device } from "@/base-models/device";
import { format } from "@/base-models/formatters";
import { localCurrency } from "@/base-models/money";
import { ViewLimits } from "@/components/financial-limits/view-limits";
import { ForexDealUtilization } from "@/components/forex-deal/forex-deal-utilization/forex-deal-utilization";
import { nls as recipient } from "@/components/payee/payment-new-recipient/texts";
import { Component } from "@/framework/component";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { optionsFrom, optionsOf } from "@/framework/elements/api/display/options";
import { valueAsText } from "@/framework/elements/api/display/value";
import { amountsBetween } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import type { Account } from "@/records/accounts";
import { nls as messages } from "@/resources/nls/messages-payments";
import { nls as common } from "@/resources/nls/payments-common";
import { AmountAbroad } from "../amount-abroad";
import { PaymentAmountInput } from "../payment-amount-input";
import { type NetworkOffer, ways } from "../payments";
import { Beneficiary } from "./beneficiary";
import { choosesNetwork, currencyOf, type MoneyTransfer, transferWay } from "./money-transfer";
import { PayOnce } from "./pay-once";
import { PayLater, Refusal } from "./refusal";
import { paysToday, ScheduleFields } from "./schedule";
import { TargetSelect } from "./target-select";
import { nls } from "./texts";

/** The form for a transfer. Fields that only some types of payment need appear once the payee is known. */
export const TransferForm = observer(({ vm }: { vm: MoneyTransfer }) => {
  const { entered, isAdhoc } = vm;
  const way = transferWay(entered);
  const { taskCode } = ways[way];
  // There is a way even before a payee is chosen, so `way` alone doesn't show that the type of
  // payment is settled. The fields for network, charges and purpose wait for this flag. An ad hoc
  // payment has no payee to choose from a list and counts as known from the start.
  const isKnown = isAdhoc || !!entered.target;
  // Two keys below make React build an element anew. The input for the source account gets a new
  // key when another own account becomes the target, as its `parser` has to leave out that
  // account: if the target is account A, A can't be the source as well. The forex deal has both
  // currencies in its key, so a deal picked for one pair of currencies doesn't keep its state for
  // another.
  return (
    <>
      <Group justify={device.small ? "start" : "end"} gap="xs">
        <ViewLimits
          taskCode={taskCode}
          payeeId={entered.target?.payee?.id}
          network={choosesNetwork(entered) ? entered.network : undefined}
        />
        {!isAdhoc && <Component name="payment-new-recipient" placeholder={<NewRecipient />} />}
        {isAdhoc ? (
          <ScreenButton variant="subtle" size="compact-md" to="payments-money-transfer">
            {common.transfer}
          </ScreenButton>
        ) : (
          <ScreenButton variant="subtle" size="compact-md" title={common.help.adhocTransferText} to="adhoc-payments">
            {common.help.adhocTransfer}
          </ScreenButton>
        )}
        <ScreenButton variant="subtle" size="compact-md" title={common.help.multipleTransfersText} to="multiple-payments">
          {common.help.multipleTransfers}
        </ScreenButton>
      </Group>
      <FormPage sendsNothing submit={common.reviewandtransfer} onSubmit={vm.review}>
        <FormSection>
          {isAdhoc ? (
            <Beneficiary entered={entered} />
          ) : (
            <TargetSelect targets={vm.targets} required help={<PayOnce />} {...field(entered, "target")} onChange={vm.chooseTarget} />
          )}
          <Refusal limits={vm.limits} entered={entered} />
          <AccountInput
            key={entered.target?.account?.id.value}
            label={nls.transferFrom}
            taskCode={taskCode}
            required
            preselected={vm.from ? { value: vm.from, displayValue: "" } : "first"}
            parser={({ accounts }: { accounts: Account[] }) => accounts.filter(({ id }) => id.value !== entered.target?.value)}
            {...field(entered, "from")}
          />
          <Amount vm={vm} />
          {isKnown && choosesNetwork(entered) && <Network vm={vm} />}
          {isKnown && way === "international" && (
            <SelectField label={nls.charges} required options={chargeOptions} {...field(entered, "charges")} />
          )}
          {isKnown && way === "international" && configuration.userSegment === "CORP" && entered.from && (
            <ForexDealUtilization
              key={`${currencyOf(entered)} ${entered.from.currencyCode}`}
              currency={currencyOf(entered)}
              from={entered.from.currencyCode}
              dealNumber={field(entered, "dealNumber")}
            />
          )}
          {isKnown && way !== "self" && (
            <SelectField
              label={common.note}
              required={way === "domestic" || way === "international"}
              describes
              options={vm.purposes}
              {...field(entered, "purpose")}
            />
          )}
          {entered.purpose === "OTH" && way !== "self" && (
            <TextField label={nls.otherPurpose} required maxLength={60} validator="COMMENTS" {...field(entered, "otherPurposeText")} />
          )}
          {way === "international" && (
            <TextField label={nls.paymentDetails} maxLength={105} validator="COMMENTS" {...field(entered, "paymentDetails")} />
          )}
          <TextField label={nls.note} maxLength={80} validator="COMMENTS" {...field(entered, "remarks")} />
        </FormSection>
        <FormSection>
          <ScheduleFields record={entered} />
        </FormSection>
      </FormPage>
      {way === "self" && vm.stageTwo && <Component name="payment-self" rootModel={vm} />}
    </>
  );
});

/**
 * Takes the place of the button for a new beneficiary until that has loaded. Otherwise, the buttons next to it would move to another line
 * on phones.
 */
const NewRecipient = () => (
  <Button variant="subtle" size="compact-md" style={{ visibility: "hidden" }}>
    {recipient.addNew}
  </Button>
);

/**
 * Built once for the module. `TransferForm` can use it although it's declared further down,
 * because the form is only drawn after the module has been evaluated.
 */
const chargeOptions = optionsOf(nls, ["OUR", "SHA", "BEN"]);

const Amount = observer(({ vm }: { vm: MoneyTransfer }) => {
  const { entered, limits, currency } = vm;
  const isAbroad = transferWay(entered) === "international";
  // Undefined until the limits have been read. Until then there is no minimum, and the help is a
  // blank line while they load.
  const range = limits.value?.amountRange;
  // Both components take the same props, but charges, deal number and an editable currency are
  // only passed for payments abroad. As the component type differs, React mounts a new field when
  // the way changes to or from "international".
  const Field = isAbroad ? AmountAbroad : PaymentAmountInput;
  // The minimum only applies if it's in the currency of the payment: a minimum of 10 EUR says
  // nothing about an amount in USD, so `min` is then undefined. The currency field for payments
  // abroad writes to `entered.currency` but shows `currency` from `vm`. The maximum is only named
  // in the help for a payment made now.
  return (
    <Field
      label={nls.amount}
      required
      from={entered.from}
      later={!paysToday(entered)}
      charges={isAbroad ? entered.charges : undefined}
      dealNumber={isAbroad ? entered.dealNumber : undefined}
      currency={isAbroad ? { ...field(entered, "currency"), value: () => currency } : currency}
      min={currency === range?.minTransaction.currency ? range.minTransaction.amount : undefined}
      help={
        // The maximum isn't checked here: the bank refuses a higher amount, and says which limit applies and how much of it is left.
        range
          ? amountsBetween(
              range.maxTransaction.currency,
              range.minTransaction.amount,
              entered.when === "now" ? range.maxTransaction.amount : undefined,
            )
          : limits.busy && "\u00a0" // keeps the space for this line
      }
      {...field(entered, "amount")}
    />
  );
});

/**
 * Gives the text for one network, both as the label of its option and as a line in the alert. A
 * network without a refusal is shown by its type alone. The refusal is also the key of its text in
 * `nls`, so a new kind of refusal needs a text there.
 */
const reasonOf = ({ networkType, refusal, minAmount = 0, maxAmount = 0 }: NetworkOffer): string => {
  // Formats both limits in the local currency. A missing limit counts as 0: with only `maxAmount`
  // 500, `min` becomes the text for 0.
  const [min, max] = [minAmount, maxAmount].map((amount) => valueAsText({ amount, currency: localCurrency() }));
  return refusal ? format(nls[refusal], { network: networkType, min, max }) : networkType;
};

/**
 * Returns why no network accepts the payment. A reason that the user can do something about comes first: another day, then another amount.
 */
function noNetwork(offers: readonly NetworkOffer[] = []): string {
  // One refusal of a kind is enough to pick its text. If one network refuses because of "HOURS"
  // and another because of "AMOUNT", the text for "HOURS" is returned. Without any offers the set
  // is empty and the last, general text is used.
  const refusals = new Set(offers.map(({ refusal }) => refusal));
  if (refusals.has("HOURS")) return nls.noNetwork;
  return refusals.has("AMOUNT") || refusals.has("LIMIT") ? messages.payment.noNetworkSuggestedLimits : messages.payment.noNetworkSuggested;
}

/**
 * The payment network, as suggested by the bank. Networks that don't accept the payment now are shown with the reason, but can't be chosen.
 */
const Network = observer(({ vm }: { vm: MoneyTransfer }) => {
  const { entered, networks } = vm;
  const offers = networks.value;
  // While the offers haven't been read, the network counts as open, so that no alert appears too
  // early. An empty list is different: `some` returns false for it, and the general reason is
  // shown.
  const isOpen = offers?.some(({ refusal }) => !refusal) ?? true;
  const reason = isOpen ? undefined : noNetwork(offers);
  // Postponing is only suggested if something would be paid today and at least one network refuses
  // because of its hours. If the payment already starts on a later day, the button would change
  // nothing.
  const opensLater = paysToday(entered) && offers?.some(({ refusal }) => refusal === "HOURS");
  return (
    <div>
      <SelectField
        label={nls.network}
        required={reason ?? true}
        help={reason}
        options={optionsFrom(networks, () =>
          offers?.map((offer) => ({ value: offer.networkType, label: reasonOf(offer), disabled: !!offer.refusal })),
        )}
        {...field(entered, "network", (network) => {
          // Keeps the choice in `vm` as well, apart from the value in `entered.network`.
          vm.chosenNetwork = network;
        })}
      />
      {!isOpen && (
        <Alert color="yellow" role="status" mt="xs">
          {offers?.map((offer) => (
            <div key={offer.networkType}>{reasonOf(offer)}</div>
          ))}
          {opensLater && <PayLater entered={entered} />}
        </Alert>
      )}
    </div>
  );
});

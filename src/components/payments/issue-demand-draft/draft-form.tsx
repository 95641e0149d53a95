/*
 * Renders the entry form of a demand draft and writes the input straight to the view model,
 * without any state of its own. `isAdhoc` chooses between two sets of fields: a one-time
 * beneficiary is typed in, while a saved one is picked from a list, after which `vm.choose` fills
 * in what is stored with it. The type of draft then decides which limits, accounts and amount
 * input are offered. Submitting the form calls `vm.review`, which creates the payment and opens
 * its review.
 */
import { Group } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { bidi, joinTexts } from "@/base-models/formatters";
import { localCurrency } from "@/base-models/money";
import { ViewLimits } from "@/components/financial-limits/view-limits";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { DeliveryLocation } from "@/framework/elements/api/places/delivery-location";
import { nls as messages } from "@/resources/nls/messages-payments";
import { nls as common } from "@/resources/nls/payments-common";
import { AmountAbroad } from "../amount-abroad";
import { PaymentAmountInput } from "../payment-amount-input";
import { ways } from "../payments";
import { Refusal } from "../payments-money-transfer/refusal";
import { paysToday, ScheduleFields } from "../payments-money-transfer/schedule";
import type { DemandDraft } from "./draft";
import { nls } from "./texts";

/**
 * The values are keys of `ways`, so `entered.kind` can be used directly to look up a task code.
 */
const kinds = [
  { value: "domesticDraft", label: nls.domestic },
  { value: "internationalDraft", label: nls.international },
];

/**
 * The view model can turn `isAdhoc` on while the form is open, if the beneficiary of a repeated
 * draft no longer exists. As an observer, the form then swaps the list of beneficiaries for the
 * text fields.
 */
export const DraftForm = observer(({ vm }: { vm: DemandDraft }) => {
  const { entered, isAdhoc, payees } = vm;
  // With a saved beneficiary there is no field for the type. It follows from the beneficiary,
  // through `vm.choose`.
  const isAbroad = entered.kind === "internationalDraft";
  // An international draft passes an editable currency and the charges "SHA", a domestic one the
  // fixed local currency. React mounts a new input when the component changes, but the amount
  // survives because it is kept in `entered`.
  const Amount = isAbroad ? AmountAbroad : PaymentAmountInput;
  /** Clears the city if the country or the type of draft is changed. The first choice of a country keeps it. */
  const leaveCity = (_: string, before: string) => {
    // A change from "" to a country leaves the city alone, a change from one country to another
    // clears it. The type of draft is never empty, so each switch of it clears the city.
    if (before) entered.payAtCity = "";
  };
  // Hiding the country field for a domestic draft doesn't clear `payAtCountry`. `vm.review` sends
  // an empty country in that case.
  return (
    <>
      <Group justify="end" gap="xs">
        <ViewLimits taskCode={ways[entered.kind].taskCode} />
        {!isAdhoc && (
          <ScreenButton variant="subtle" size="compact-md" to="demand-draft-payee">
            {nls.addPayee}
          </ScreenButton>
        )}
      </Group>
      <FormPage sendsNothing submit={common.reviewandtransfer} onSubmit={vm.review}>
        <FormSection>
          {isAdhoc ? (
            <>
              <RadioField label={nls.draftType} options={kinds} {...field(entered, "kind", leaveCity)} />
              <TextField label={nls.favouring} required maxLength={70} {...field(entered, "name")} />
              {isAbroad && (
                <SelectField
                  label={nls.country}
                  required={messages.address.country}
                  options={vm.countries}
                  {...field(entered, "payAtCountry", leaveCity)}
                />
              )}
              <TextField
                label={bidi`${nls.payableAt} (${nls.city})`}
                required={messages.payeeDDDomestic.city}
                maxLength={35}
                {...field(entered, "payAtCity")}
              />
            </>
          ) : (
            <SelectField
              label={nls.favouring}
              required
              options={optionsFrom(payees, (all) =>
                all.map(({ id, nickName, payAtCity }) => ({ value: id, label: joinTexts([nickName, payAtCity]) })),
              )}
              empty={nls.noPayee}
              {...field(entered, "payeeId", vm.choose)}
            />
          )}
          <Refusal limits={vm.limits} entered={entered} />
          <AccountInput
            label={nls.transferFrom}
            taskCode={ways[entered.kind].taskCode}
            required
            preselected="first"
            {...field(entered, "from")}
          />
          <Amount
            required
            from={entered.from}
            later={!paysToday(entered)}
            charges={isAbroad ? "SHA" : undefined}
            currency={isAbroad ? field(entered, "currency") : localCurrency()}
            {...field(entered, "amount")}
          />
          <TextField label={nls.note} maxLength={80} validator="COMMENTS" {...field(entered, "remarks")} />
          <ScheduleFields record={entered} once />
        </FormSection>
        <FormSection>
          <DeliveryLocation delivery={vm.delivery} other />
        </FormSection>
      </FormPage>
    </>
  );
});

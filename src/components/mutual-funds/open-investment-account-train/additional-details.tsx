/*
 * Lets customers enter four optional lists about their finances and family, one list at a time.
 * `AdditionalDetails` looks up the component for the current part, and that component binds its
 * own array in the view model's record to `DetailList`, which supplies the row handling they
 * share. The tabs, the back action and the review button go through `leave`, which runs the
 * tracker's check before anything changes. Submitting the form moves on to the next part, or to
 * the review after the last one.
 */
import { Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import { getDate } from "@/base-models/dates";
import { format } from "@/base-models/formatters";
import { useCall } from "@/framework/elements/api/calls/use-call";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { type Row, Rows } from "@/framework/elements/api/display/rows";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { fieldValue } from "@/framework/elements/api/fields/field-state";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { RowsField, type RowsFieldProps } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { ValidationTracker } from "@/framework/elements/api/fields/validation-tracker";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { BackHandler } from "@/framework/elements/api/forms/back-handler";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { isInvestorName } from "../investor-name";
import { nls as shared } from "../orders/order.texts";
import { AnyAmount, noAmount } from "./any-amount";
import type { Relative } from "./model";
import { additionalRows } from "./rows";
import { additional as texts } from "./texts";
import { type AdditionalPart, additionalParts, type OpeningViewModel } from "./view-model";

/**
 * `value` and `onChange` arrive together by spreading `field(...)` over the component.
 * `DetailList` also reads `value` itself to choose the entry that starts open: without entries
 * `openIndex` is 0, so a new row is ready to be filled in, while with two entries it is -1 and
 * both start as summaries.
 */
interface Props<Entry extends object> extends Pick<RowsFieldProps<Entry>, "value" | "onChange" | "newRow" | "isBlank"> {
  /**
   * `entry` is a pattern with an `index` placeholder. Rows count from 0 and the heading adds 1, so
   * the first entry is shown as number 1.
   */
  texts: { header: string; entry: string; add: string; remove?: string };
  caption?: string;
  /**
   * Builds the read-only summary of an entry, whereas `children` builds the fields that edit it. A
   * property added to one usually belongs in the other too.
   */
  rows: (entry: Entry) => readonly Row[];
  children: (entry: Entry) => ReactNode;
}

/** One of the lists of additional details, which may stay empty. */
const DetailList = <Entry extends object>({ texts: { header, entry, add, remove }, caption, rows, value, ...props }: Props<Entry>) => (
  <PageSection heading={header} caption={caption}>
    <RowsField<Entry>
      label={header}
      hideLabel
      openIndex={fieldValue({ value })?.length ? -1 : 0}
      rowHeading={(at) => format(entry, { index: at + 1 })}
      add={add}
      words={{ remove }}
      hints={{ remove: texts.removeTitle }}
      summary={(one) => <Rows rows={rows(one)} />}
      value={value}
      {...props}
    />
  </PageSection>
);

/**
 * An asset counts as blank until its type is chosen, whatever the amount says. The amount can't
 * decide this by its mere presence, because `noAmount()` already gives a new row a record with the
 * local currency in it.
 */
const Assets = observer(({ vm }: { vm: OpeningViewModel }) => (
  <DetailList
    texts={texts.assets}
    rows={(one) => additionalRows.assets(one, vm)}
    isBlank={({ assetType }) => !assetType}
    newRow={() => ({ assetType: "", value: noAmount() })}
    {...field(vm.openInvestmentAccountData.additionalDetails, "assets")}
  >
    {(asset) => (
      <>
        <SelectField
          placeholder={shared.select}
          label={texts.assets.type}
          required
          options={vm.assetTypes}
          {...field(asset, "assetType")}
        />
        <AnyAmount label={texts.assets.value} required value={asset.value} />
      </>
    )}
  </DetailList>
));

/**
 * The two amounts of a new row come from separate `noAmount()` calls, because `AnyAmount` writes
 * the amount and the currency into the very record it is given. The balance due may be 0, for a
 * debt that is paid off, but not negative.
 */
const Liabilities = observer(({ vm }: { vm: OpeningViewModel }) => (
  <DetailList
    texts={texts.liability}
    rows={(one) => additionalRows.liability(one, vm)}
    isBlank={({ liabilityType }) => !liabilityType}
    newRow={() => ({ liabilityType: "", totalAmount: noAmount(), balanceDue: noAmount(), repaymentFrequency: "" })}
    {...field(vm.openInvestmentAccountData.additionalDetails, "liability")}
  >
    {(liability) => (
      <>
        <SelectField
          placeholder={shared.select}
          label={texts.liability.type}
          required
          options={vm.liabilityTypes}
          {...field(liability, "liabilityType")}
        />
        <AnyAmount label={texts.liability.total} required value={liability.totalAmount} />
        <AnyAmount label={texts.liability.due} required min={0} value={liability.balanceDue} />
        <SelectField
          placeholder={shared.select}
          label={texts.liability.frequency}
          required
          options={vm.frequencies}
          {...field(liability, "repaymentFrequency")}
        />
      </>
    )}
  </DetailList>
));

/**
 * The latest date allowed is read with `getDate()` on each render, not once when the module loads.
 * The market value may be 0, and a new row starts with an empty date, which the required field
 * doesn't accept.
 */
const Investments = observer(({ vm }: { vm: OpeningViewModel }) => (
  <DetailList
    texts={texts.investments}
    caption={texts.investments.help}
    rows={(one) => additionalRows.investments(one, vm)}
    isBlank={({ investmentType }) => !investmentType}
    newRow={() => ({ investmentType: "", investmentDate: "", marketValue: noAmount() })}
    {...field(vm.openInvestmentAccountData.additionalDetails, "investments")}
  >
    {(investment) => (
      <>
        <SelectField
          placeholder={shared.select}
          label={texts.investments.type}
          required
          options={vm.investmentTypes}
          {...field(investment, "investmentType")}
        />
        <DateField label={texts.investments.date} required max={getDate()} {...field(investment, "investmentDate")} />
        <AnyAmount label={texts.investments.value} required min={0} value={investment.marketValue} />
      </>
    )}
  </DetailList>
));

/**
 * The return type of `newRow` is spelled out so that "Yes" is checked against the union in
 * `Relative` and isn't widened to a plain string. As `dependent` has a value from the start, only
 * the relationship tells whether a row is blank. The name rule returns the error text for a name
 * that `isInvestorName` rejects and false otherwise. An age of 0 is accepted, while null means
 * that none was entered.
 */
const Relatives = observer(({ vm }: { vm: OpeningViewModel }) => (
  <DetailList
    texts={texts.relatives}
    rows={(one) => additionalRows.relatives(one, vm)}
    isBlank={({ relationship }) => !relationship}
    newRow={(): Relative => ({ relationship: "", name: "", age: null, dependent: "Yes" })}
    {...field(vm.openInvestmentAccountData.additionalDetails, "relatives")}
  >
    {(relative) => (
      <>
        <SelectField
          placeholder={shared.select}
          label={texts.relatives.type}
          required
          options={vm.relationships}
          {...field(relative, "relationship")}
        />
        <TextField
          label={texts.relatives.name}
          required
          maxLength={100}
          rule={(name) => !isInvestorName(name) && texts.relatives.nameError}
          {...field(relative, "name")}
        />
        <NumberField label={texts.relatives.age} required min={0} max={120} {...field(relative, "age")} />
        <YesNo<"Yes" | "No"> label={texts.relatives.dependent} yes="Yes" no="No" {...field(relative, "dependent")} />
      </>
    )}
  </DetailList>
));

/**
 * `satisfies` makes the compiler demand a component for each `AdditionalPart` and still keeps the
 * components' own types, which the JSX below needs. The keys also have to match those in `texts`,
 * where the tab labels are looked up by the same part.
 */
const lists = { assets: Assets, liability: Liabilities, investments: Investments, relatives: Relatives } satisfies Record<
  AdditionalPart,
  unknown
>;

/** The customer's assets, liabilities, investments and relatives. Each of the four lists may stay empty. */
export function AdditionalDetails({ vm, part }: { vm: OpeningViewModel; part: AdditionalPart }) {
  const List = lists[part];
  // Undefined for the last part: with four parts, its index 3 leads to position 4, which doesn't
  // exist. Submitting then goes to the review, and the separate review button is left out because
  // it would do the same.
  const next = additionalParts[additionalParts.indexOf(part) + 1];
  // Created once by the lazy initializer and kept here, outside the form page, which is created
  // again for each part because of its key. The page and `leave` must share this one instance, or
  // `leave` would check a tracker that knows none of the fields.
  const [tracker] = useState(() => new ValidationTracker());
  /** Whichever button customers use to leave a list, an entry that is still open is checked first. */
  const [leave, leaving] = useCall(async (go: () => unknown) => {
    // If the check fails, `go` never runs and the customer stays on the list. Awaiting `go` makes
    // the call last until the change of page is done, and `leaving` shows this on the review
    // button.
    if (await tracker.check()) await go();
  });
  // Used by the form page and by `BackHandler`, so that both ways back perform the same check
  // before the wizard's steps are shown again.
  const back = () => leave(() => vm.show("steps"));
  return (
    <NavBar
      label={texts.description}
      options={additionalParts.map((id) => ({ id, label: texts[id].tab }))}
      value={part}
      onChange={(chosen) => leave(() => vm.show(chosen))}
    >
      <FormPage
        sendsNothing
        key={part}
        tracker={tracker}
        submit={texts.save}
        onSubmit={() => (next ? vm.show(next) : vm.review())}
        onBack={back}
        more={
          next && (
            <Button variant="default" size="md" loading={leaving} onClick={() => leave(vm.review)}>
              {texts.review}
            </Button>
          )
        }
      >
        <BackHandler onBack={back} />
        <List vm={vm} />
      </FormPage>
    </NavBar>
  );
}

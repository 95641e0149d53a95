import { Button } from "@mantine/core";
import { type ReactNode, useState } from "react";
import { getDate } from "@/base-models/dates";
import { format } from "@/base-models/formatters";
import { useCall } from "@/framework/elements/api/calls/use-call";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { ValidationTracker } from "@/framework/elements/api/fields/validation-tracker";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { WayBack } from "@/framework/elements/api/forms/way-back";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { isName } from "../investor-name";
import { nls as shared } from "../orders/order.texts";
import { AnyAmount, noAmount } from "./any-amount";
import type { NewInvestmentAccount } from "./model";
import { additionalRows } from "./rows";
import { additional as texts } from "./texts";
import { type AdditionalPart, additionalParts, type OpeningViewModel } from "./view-model";

type Lists = NewInvestmentAccount["additionalDetails"];

interface Page<Entry> {
  /** What an entry is about. Without it, there is none. */
  kind: keyof Entry;
  create: () => Entry;
  fields: (entry: Entry, vm: OpeningViewModel) => ReactNode;
}

const pages: { [Part in AdditionalPart]: Page<Lists[Part][number]> } = {
  assets: {
    kind: "assetType",
    create: () => ({ assetType: "", value: noAmount() }),
    fields: (asset, vm) => (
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
    ),
  },
  liability: {
    kind: "liabilityType",
    create: () => ({ liabilityType: "", totalAmount: noAmount(), balanceDue: noAmount(), repaymentFrequency: "" }),
    fields: (liability, vm) => (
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
    ),
  },
  investments: {
    kind: "investmentType",
    create: () => ({ investmentType: "", investmentDate: "", marketValue: noAmount() }),
    fields: (investment, vm) => (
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
    ),
  },
  relatives: {
    kind: "relationship",
    create: () => ({ relationship: "", name: "", age: null, dependent: "Yes" }),
    fields: (relative, vm) => (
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
          rule={(name) => !isName(name) && texts.relatives.nameError}
          {...field(relative, "name")}
        />
        <NumberField label={texts.relatives.age} required min={0} max={120} {...field(relative, "age")} />
        <YesNo<"Yes" | "No"> label={texts.relatives.dependent} yes="Yes" no="No" {...field(relative, "dependent")} />
      </>
    ),
  },
};

/** What the customer owns, owes and whom he cares for. Each of the four lists may stay empty. */
export function AdditionalDetails({ vm, part }: { vm: OpeningViewModel; part: AdditionalPart }) {
  const next = additionalParts[additionalParts.indexOf(part) + 1];
  const [tracker] = useState(() => new ValidationTracker());
  /** An entry that is still being typed holds the customer back, whichever way he leaves. */
  const [leave, leaving] = useCall(async (go: () => unknown) => {
    if (await tracker.check()) await go();
  });
  const back = () => leave(() => vm.showAdditional(null));
  return (
    <NavBar
      label={texts.description}
      options={additionalParts.map((id) => ({ id, label: texts[id].tab }))}
      value={part}
      onChange={(chosen) => leave(() => vm.showAdditional(chosen))}
    >
      <FormPage
        key={part}
        tracker={tracker}
        submit={texts.save}
        onSubmit={() => (next ? vm.showAdditional(next) : vm.review())}
        onBack={back}
        more={
          next && (
            <Button variant="default" size="md" loading={leaving} onClick={() => leave(vm.review)}>
              {texts.review}
            </Button>
          )
        }
      >
        <WayBack onBack={back} />
        <List vm={vm} part={part} />
      </FormPage>
    </NavBar>
  );
}

function List<Part extends AdditionalPart>({ vm, part }: { vm: OpeningViewModel; part: Part }) {
  type Entry = Lists[Part][number];
  const { kind, create, fields } = pages[part] as unknown as Page<Entry>;
  const rowsOf = additionalRows[part] as (entry: Entry, vm: OpeningViewModel) => ReturnType<(typeof additionalRows)[Part]>;
  const { header, entry, add, remove }: Record<"header" | "entry" | "add", string> & { remove?: string } = texts[part];
  const record = vm.openInvestmentAccountData.additionalDetails as Record<Part, Entry[]>;
  return (
    <PageSection heading={header} caption={part === "investments" ? texts.investments.help : undefined}>
      <RowsField<Entry>
        label={header}
        headed
        begin={record[part].length ? -1 : 0}
        isBlank={(one) => !one[kind]}
        create={create}
        rowHeading={(at) => format(entry, { index: at + 1 })}
        add={add}
        words={{ remove }}
        hints={{ remove: texts.removeTitle }}
        summary={(one) => <Rows rows={rowsOf(one, vm)} />}
        {...field(record, part)}
      >
        {(one) => fields(one, vm)}
      </RowsField>
    </PageSection>
  );
}

/*
 * Renders the form for a virtual account and defines the record that it edits. The entities and
 * real accounts are read for the form and offered as options, and the real accounts also determine
 * which currencies can be chosen. The currency in turn narrows the list of real accounts. The
 * number and currency can be entered only for a new account, and an account that belongs to a
 * structure can't be given a real account here.
 */
import { observer } from "mobx-react-lite";
import { bidi, masked } from "@/base-models/formatters";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsFrom, optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { VirtualAccount } from "@/records/virtual-accounts";
import { realAccountOptions } from "../accounts";
import { searchEntities } from "../entities";
import { products } from "../products";
import { nls } from "../virtual-account-search.texts";
import { nls as details } from "../virtual-entity-identification-details.texts";

/** The record that the form edits, with additional details of an existing account. */
export interface EditedAccount extends VirtualAccount {
  /**
   * True in the initial values of a new account. If it's missing, the form treats the account as
   * an existing one.
   */
  isNew?: boolean;
  status?: "open" | "active" | "closed";
  creationDate?: string;
  /**
   * Just a number. To be displayed it has to be combined with the `currency` of the account.
   */
  availableBal?: number;
  /**
   * If there is one, the field for the real account is disabled and explains that the structure
   * serves the account.
   */
  structureCode?: string;
  realAccLinkage?: "linkToRealAcc" | "linkToStructure" | "unmappedVirtualAcc";
}

/**
 * Exported because the review shows the frequency with the same labels as the form.
 */
export const frequencies = optionsOf(details, ["daily", "weekly", "monthly", "quarterly", "halfYearly", "yearly"]);

export const AccountFields = observer(({ account }: { account: EditedAccount }) => {
  const { isNew, structureCode, currency } = account;
  // The result can contain entities that aren't active. They are filtered out when the options are
  // made, so they can't be chosen.
  const entities = useReading(() => searchEntities({ virtualEntityId: "", virtualEntityName: "" }));
  // The task code depends on whether the account is created or changed. Each option has a currency
  // besides its value and label, which the next line and the filter for the real accounts need.
  const real = useReading(() => realAccountOptions(isNew ? "VAMA_M_CVA" : "VAMA_M_UVA"));
  // The set removes duplicates: real accounts in EUR, USD and EUR give EUR and USD. The currency
  // of an existing account is added, because there may be no real account in it, and the disabled
  // field would then lack an option for its value. Until the real accounts have arrived, a new
  // account has no currencies to choose from.
  const currencies = [...new Set([...(real.value ?? []).map((option) => option.currency), ...(isNew ? [] : [currency])])];
  return (
    <>
      <FormSection heading={nls.entityInformation}>
        <SelectField
          label={nls.searchEntityName}
          required
          placeholder={nls.filterPlaceholder}
          options={optionsFrom(entities, (all) =>
            all
              .filter(({ recordStat }) => recordStat === "active")
              .map(({ virtualEntityId, virtualEntityName }) => ({
                value: virtualEntityId,
                label: bidi`${virtualEntityName} ${virtualEntityId}`,
              })),
          )}
          {...field(account, "virtualEntityId")}
        />
      </FormSection>
      <FormSection heading={nls.otherDetails}>
        <TextField
          label={nls.searchAccountNumber}
          required
          maxLength={20}
          disabled={!isNew}
          validator="ALPHANUMERIC"
          {...field(account, "virtualAccountNo")}
        />
        <TextField label={nls.searchAccountName} required maxLength={80} {...field(account, "virtualAccountName")} />
        <SelectField
          label={nls.currency}
          required
          placeholder={nls.filterPlaceholder}
          disabled={!isNew}
          options={optionsFrom(real, () => currencies.map((code) => ({ value: code, label: code })))}
          {...field(account, "currency", () => {
            // The options for the real account are limited to the chosen currency. After a change
            // from EUR to USD, the EUR account would still be in the record without being among
            // the options.
            account.realAccountNo = "";
          })}
        />
        <SelectField label={nls.product} required placeholder={nls.filterPlaceholder} options={products} {...field(account, "product")} />
        <SelectField
          label={nls.realAccNum}
          help={structureCode && nls.servedByStructure}
          disabled={!!structureCode || !currency}
          placeholder={nls.filterPlaceholder}
          options={optionsFrom(real, (all) => all.filter((option) => option.currency === currency))}
          storedLabel={masked}
          {...field(account, "realAccountNo")}
        />
      </FormSection>
      <FormSection heading={nls.preferences}>
        <SelectField label={details.frequency} required options={frequencies} {...field(account, "frequency")} />
      </FormSection>
    </>
  );
});

/*
 * Edits the details of a structure in the first step of the wizard. The fields write straight into
 * `vm.details`, and the kind decides whether a real account or an account group is asked for. A
 * change of the kind, the account or the group also runs `serverChanged`, which empties the one
 * that isn't in use and drops a header that is no longer a candidate. The header can be chosen
 * only after the account or group, because the candidates depend on it.
 */
import { observer } from "mobx-react-lite";
import { masked } from "@/base-models/formatters";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls } from "../virtual-structure-create.texts";
import type { CreateStructure } from "./view-model";

/** The fields for the structure's name, for the real account or group that holds its money, and for its header. */
export const StructureHeader = observer(({ vm }: { vm: CreateStructure }) => {
  // `candidates` and `balances` are computed from `details`, so choosing another real account
  // refreshes the options for the header and the balances without further code. `serverChanged`
  // uses `this` but is passed on without its object, so it relies on the view model binding its
  // methods.
  const { details, candidates, balances, serverChanged } = vm;
  // The `!` relies on the screen, which renders the steps inside `Loaded` and so only after
  // `known` has been read. The groups have been reduced to active ones by then.
  const { real, groups } = vm.known.value!;
  // Selects the field and also the heading of the balances. A single account has one balance,
  // whereas a group has one for each of its accounts: a group with accounts in EUR, USD and GBP
  // gives three rows, labelled by currency. As long as neither is chosen the list is empty, and
  // the section is left out.
  const isSingle = details.kind === "single";
  return (
    <>
      <PageSection heading={nls.note}>
        <p>{nls.helpInfo}</p>
      </PageSection>
      <FormSection>
        <TextField
          label={nls.structureCode}
          required
          maxLength={20}
          disabled={!vm.isNew}
          validator="ALPHANUMERIC"
          {...field(details, "structureCode")}
        />
        <TextField label={nls.structureName} required maxLength={80} {...field(details, "structureDesc")} />
        <RadioField
          label={nls.realAccountHeader}
          options={optionsOf({ single: nls.singleCurrencyText, multi: nls.multiCurrencyText })}
          {...field(details, "kind", serverChanged)}
        />
        {isSingle ? (
          <SelectField
            label={nls.realAccountNumber}
            required
            placeholder={nls.pleaseSelect}
            options={real.map(({ realAccountNo, accountName }) => ({
              value: realAccountNo.value,
              label: `${realAccountNo.displayValue} ${accountName}`,
            }))}
            storedLabel={masked}
            {...field(details, "realAccountNo", serverChanged)}
          />
        ) : (
          <SelectField
            label={nls.virtualMultiCurrencyAccount}
            required
            placeholder={nls.pleaseSelect}
            options={groups.map(({ accountGroupId, accountGroupName }) => ({
              value: accountGroupId,
              label: `${accountGroupId} ${accountGroupName}`,
            }))}
            {...field(details, "accountGroupId", serverChanged)}
          />
        )}
        <SelectField
          label={nls.headerAccountNo}
          required
          disabled={!details.realAccountNo && !details.accountGroupId}
          placeholder={nls.selectVirtualAccount}
          options={candidates.map(({ virtualAccountNo, virtualAccountName }) => ({
            value: virtualAccountNo,
            label: `${virtualAccountNo} ${virtualAccountName}`,
          }))}
          {...field(details, "headerAccountNo")}
        />
        <YesNo label={nls.intrestCalculation} {...field(details, "interestCalcReqd")} />
      </FormSection>
      {balances.length > 0 && (
        <PageSection heading={isSingle ? nls.balanceDetails : nls.vmcaBalanceDetails}>
          <Rows rows={balances.map((balance) => ({ label: balance.currency, value: balance }))} />
        </PageSection>
      )}
    </>
  );
});

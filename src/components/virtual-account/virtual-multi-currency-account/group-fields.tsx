/*
 * Renders the form for creating or changing a group of real accounts, where each row pairs a
 * currency with one account. The real accounts are loaded first and drive what follows: the
 * currencies on offer, the accounts per currency and the row summaries. The fields are bound by
 * key to the group that the caller passes in, so the form keeps no copy of its own. If there is no
 * real account, an empty state takes the place of the fields and the submit button is hidden.
 */
import { observer } from "mobx-react-lite";
import { masked } from "@/base-models/formatters";
import { HideSubmit, Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { field } from "@/framework/elements/api/fields/field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { StoredVirtualAccountGroup, VirtualAccountGroup } from "@/records/virtual-accounts";
import { realAccountOptions } from "../accounts";
import { nls } from "./texts";

/** The record that the form edits, with additional details of an existing group. */
export interface EditedGroup extends VirtualAccountGroup, Partial<Pick<StoredVirtualAccountGroup, "recordStat" | "creationDate">> {
  /**
   * True in the flow's initial values. readGroup doesn't set it, so undefined counts as an
   * existing group.
   */
  isNew?: boolean;
}

/**
 * The account number can be typed only while isNew is true, since it identifies the group in later
 * calls. Rows are unique by currency, for example one for GBP and one for USD. The default
 * currency is picked from the currencies in the rows, so its field appears only once there is a
 * row. A row summary falls back to the masked number if the account isn't among the loaded ones.
 */
export const GroupFields = observer(({ group }: { group: EditedGroup }) => {
  // Creation and change ask for the accounts under different task codes, both of which are keys in
  // approval.ts.
  const real = useReading(() => realAccountOptions(group.isNew ? "VAMMC_M_CMCA" : "VAMMC_M_UMCA"));
  return (
    <Loaded reading={real} needed>
      {(accounts) =>
        accounts.length ? (
          <>
            <FormSection>
              <TextField
                label={nls.virtualMultiCurrencyAccountId}
                required
                maxLength={20}
                disabled={!group.isNew}
                placeholder={nls.virtualMultiCurrencyAccountIdPlaceholder}
                validator="ALPHANUMERIC"
                {...field(group, "accountGroupId")}
              />
              <TextField
                label={nls.virtualMultiCurrencyAccountName}
                required
                maxLength={80}
                placeholder={nls.virtualMultiCurrencyAccountNamePlaceholder}
                {...field(group, "accountGroupName")}
              />
            </FormSection>
            <FormSection heading={nls.virtualMultiCurrencyAccountGroup} help={nls.selectCurrencyAndAccount}>
              <RowsField
                label={nls.virtualMultiCurrencyAccountGroup}
                hideLabel
                required={nls.validityMessage}
                unique={({ currency }) => currency}
                newRow={() => ({ currency: "", realAccountNo: "" })}
                summary={({ currency, realAccountNo }) =>
                  `${currency} ${accounts.find(({ value }) => value === realAccountNo)?.label ?? masked(realAccountNo)}`
                }
                {...field(group, "accounts")}
              >
                {(row) => (
                  <>
                    <SelectField
                      label={nls.selectCurrency}
                      required
                      options={[...new Set(accounts.map(({ currency }) => currency))].map((code) => ({ value: code, label: code }))}
                      {...field(row, "currency", () => {
                        // A new currency clears the account, because the account list is filtered
                        // by currency. A row with a GBP account that switches to USD would
                        // otherwise keep an account that its own list no longer offers.
                        row.realAccountNo = "";
                      })}
                    />
                    <SelectField
                      label={nls.selectAccount}
                      required
                      disabled={!row.currency}
                      options={accounts.filter(({ currency }) => currency === row.currency)}
                      storedLabel={masked}
                      {...field(row, "realAccountNo")}
                    />
                  </>
                )}
              </RowsField>
              {group.accounts.length > 0 && (
                <SelectField
                  label={nls.defaultCurrency}
                  required
                  options={group.accounts.map(({ currency }) => ({ value: currency, label: currency }))}
                  {...field(group, "defaultCurrency")}
                />
              )}
            </FormSection>
          </>
        ) : (
          <EmptyState title={nls.noRealAccountMessage}>
            <HideSubmit />
          </EmptyState>
        )
      }
    </Loaded>
  );
});

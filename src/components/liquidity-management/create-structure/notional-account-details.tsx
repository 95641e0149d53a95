/*
 * Loads the branches and currencies to choose from, and passes the user's choice on as the data of
 * a new header account. The two fields write to a local observable object, and the button has a
 * tracker check them before it calls onAdd. The customer isn't entered: it comes with the loaded
 * choices.
 */
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { ValidationGroup } from "@/framework/elements/api/fields/validation-group";
import { ValidationTracker } from "@/framework/elements/api/fields/validation-tracker";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fetchHeaderChoices } from "../model";
import { nls } from "../notional-account-details.texts";
import { nls as assembling } from "./assemble-structure.texts";

interface Props {
  /**
   * Called only after the fields have passed their check, so branch and currency are filled in.
   */
  onAdd: (branch: string, currency: string, customer: string) => void;
}

/**
 * The fields for the header of a pool, an account that exists only in the books. They are inside the wizard's form, but validated
 * separately.
 */
export const NotionalAccountDetails = observer(({ onAdd }: Props) => {
  const choices = useReading(fetchHeaderChoices);
  // Created once and kept between renders, because the group around the fields and the button
  // below have to work with the same tracker.
  const [tracker] = useState(() => new ValidationTracker());
  // Both start as null, so nothing is preselected. The object is observable so that a choice shows
  // at once, and it is dropped with the component.
  const [header] = useState(() => observable({ systemAccBranch: null as string | null, systemAccCcy: null as string | null }));
  return (
    <Loaded reading={choices}>
      {({ branches, currencies, customer }) => (
        <FormSection heading={assembling.labels.createHeaderAccount}>
          <ValidationGroup tracker={tracker}>
            <SelectField
              label={nls.branchCode}
              required
              options={branches.map(({ branchId, branchName }) => ({ value: branchId, label: `${branchId}-${branchName}` }))}
              {...field(header, "systemAccBranch")}
            />
            <SelectField
              label={nls.currency}
              required
              options={currencies.map(({ ccyCode }) => ({ value: ccyCode, label: ccyCode }))}
              {...field(header, "systemAccCcy")}
            />
          </ValidationGroup>
          <CallButton
            onClick={async () => {
              // The check is awaited, and nothing is added if it fails. The two non-null
              // assertions rest on both fields being required; if one became optional, null could
              // reach onAdd.
              if (await tracker.check()) onAdd(header.systemAccBranch!, header.systemAccCcy!, customer);
            }}
          >
            {nls.add}
          </CallButton>
        </FormSection>
      )}
    </Loaded>
  );
});

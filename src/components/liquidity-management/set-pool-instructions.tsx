/*
 * Lets the user choose how the interest of a pool is reallocated, and a central account if the
 * method is "CENTRAL". The form appears once the methods are read and works on a copy of `begin`.
 * The caller gets that copy through `onUpdate` on submit, and applying it to the pooled accounts
 * is left to the caller.
 */
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import type { Enumerated } from "@/base-models/calls/enumeration";
import type { Reading } from "@/base-models/calls/reading";
import type { FlatNode } from "@/base-models/tree";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { LiquidityAccount, ReallocationMethod, StructuredAccount } from "@/records/liquidity";
import { CentralAccountField } from "./central-account-field";
import { PairView } from "./pair-view";
import { nls } from "./set-pool-instructions.texts";

export interface EnteredReallocation {
  reallocationMethod: ReallocationMethod | null;
  /**
   * The form offers a field for this only while the method is "CENTRAL".
   */
  centralAccount: string | null;
}

interface Props {
  place: FlatNode<StructuredAccount>;
  methods: Reading<readonly Enumerated[]>;
  /** The accounts that can be the central one. */
  accounts: Reading<readonly LiquidityAccount[]>;
  /** The current method and central account for all accounts that are pooled below the parent. */
  begin: EnteredReallocation;
  /**
   * Receives the form's own observable record on submit.
   */
  onUpdate: (entered: EnteredReallocation) => void;
  onCancel: () => void;
}

/** The form for dividing the interest of a pool among the accounts below a parent. */
export const SetPoolInstructions = observer(({ place, methods, accounts, begin, onUpdate, onCancel }: Props) => {
  // The spread matters if `begin` is already observable: MobX would then return the same object,
  // and each choice would change the caller's values even if the user cancels.
  const [entered] = useState(() => observable({ ...begin }));
  return (
    <Loaded reading={methods}>
      {(options) => (
        <FormPage sendsNothing submit={nls.update} onCancel={onCancel} onSubmit={() => onUpdate(entered)}>
          <PairView place={place} />
          <FormSection heading={nls.specification}>
            <SelectField
              label={nls.reallocationMethod}
              required
              placeholder={nls.pleaseSelect}
              options={options}
              {...field(entered, "reallocationMethod")}
            />
            {entered.reallocationMethod === "CENTRAL" && <CentralAccountField entered={entered} accounts={accounts} />}
          </FormSection>
        </FormPage>
      )}
    </Loaded>
  );
});

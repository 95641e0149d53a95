import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import type { Enumerated } from "@/base-models/calls/enumeration";
import type { Reading } from "@/base-models/calls/reading";
import type { TreePlace } from "@/base-models/tree";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { StructuredAccount } from "@/records/liquidity";
import { PairView } from "./pair-view";
import { nls } from "./set-pool-instructions.texts";

interface Props {
  place: TreePlace<StructuredAccount>;
  methods: Reading<readonly Enumerated[]>;
  /** The method that holds for all that are pooled below the upper account. */
  method: string | null;
  onUpdate: (method: string) => void;
  onCancel: () => void;
}

/** How the interest of a pool is divided among the accounts below one. */
export const SetPoolInstructions = observer(({ place, methods, method, onUpdate, onCancel }: Props) => {
  const [entered] = useState(() => observable({ method }));
  return (
    <Loaded reading={methods}>
      {(options) => (
        <FormPage submit={nls.update} onCancel={onCancel} onSubmit={() => onUpdate(entered.method!)}>
          <PairView place={place} />
          <FormSection heading={nls.specification}>
            <SelectField
              label={nls.reallocationMethod}
              required
              placeholder={nls.pleaseSelect}
              options={options}
              {...field(entered, "method")}
            />
          </FormSection>
        </FormPage>
      )}
    </Loaded>
  );
});

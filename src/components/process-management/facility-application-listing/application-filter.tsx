import { Group } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { optionsOf } from "@/framework/elements/api/display/options";
import { ChecksField } from "@/framework/elements/api/fields/checks-field";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPopover } from "@/framework/elements/api/forms/form-popover";
import type { CreditProcessStatus } from "@/records/credit-applications";
import { nls } from "../loan-application-listing.texts";

export interface Filter {
  /** Where the applications are looked up. */
  module: keyof typeof nls.modules | "";
  statuses: CreditProcessStatus[];
}

interface Props {
  /** An observable record. */
  filter: Filter;
  statuses: CreditProcessStatus[];
  onApply: () => unknown;
  onReset: () => unknown;
}

/** Which applications are shown, whatever tab they belong to. */
export const ApplicationFilter = observer(({ filter, statuses, onApply, onReset }: Props) => (
  <Group justify="flex-end">
    <FormPopover label={nls.filterEnable} title={nls.filterTitle} onSubmit={onApply} onReset={onReset}>
      <SelectField label={nls.module} options={optionsOf(nls.modules)} {...field(filter, "module")} />
      <ChecksField label={nls.status} options={optionsOf(nls.processStatus, statuses)} {...field(filter, "statuses")} />
    </FormPopover>
  </Group>
));

/*
 * Lets the user choose a module and any number of statuses in a popover, each status marked with a
 * coloured dot. The fields write straight into the filter record that the caller owns, so choices
 * are stored there before they are applied. What they do to the list is decided in onApply and
 * onReset.
 */
import { ColorSwatch, Group } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { optionsOf } from "@/framework/elements/api/display/options";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPopover } from "@/framework/elements/api/forms/form-popover";
import type { CreditProcessStatus } from "@/records/credit-applications";
import { nls } from "../loan-application-listing.texts";

/**
 * What the user has chosen. An empty module and an empty list of statuses mean that nothing is
 * restricted.
 */
export interface Filter {
  /** The module to which the applications belong. Optional. */
  module: keyof typeof nls.modules | "";
  statuses: CreditProcessStatus[];
}

/**
 * The type demands a colour for each status, so a new status can't be forgotten here. That of
 * "COMPLETED" is invisible.
 */
const colours: Record<CreditProcessStatus, string> = {
  SUBMITTED: "#0A8BE6",
  DRAFT: "#5F2D61",
  IN_PROGRESS: "#FD6A02",
  COMPLETED: "transparent",
};

interface Props {
  /** An observable record. */
  filter: Filter;
  /**
   * The statuses on offer, which may be fewer than exist.
   */
  statuses: CreditProcessStatus[];
  /**
   * Runs when the popover is submitted. Until then, a caller that works with a copy of the filter
   * sees no effect.
   */
  onApply: () => unknown;
  onReset: () => unknown;
}

/** Filters the applications by module and status. The tabs are then hidden. */
export const ApplicationFilter = observer(({ filter, statuses, onApply, onReset }: Props) => (
  <Group justify="flex-end">
    <FormPopover label={nls.filterEnable} title={nls.filterTitle} onSubmit={onApply} onReset={onReset}>
      <SelectField label={nls.module} options={optionsOf(nls.modules)} {...field(filter, "module")} />
      <CheckboxGroup
        label={nls.status}
        options={optionsOf(nls.processStatus, statuses)}
        mark={(status) => <ColorSwatch component="span" size={10} color={colours[status]} withShadow={false} display="inline-block" />}
        {...field(filter, "statuses")}
      />
    </FormPopover>
  </Group>
));

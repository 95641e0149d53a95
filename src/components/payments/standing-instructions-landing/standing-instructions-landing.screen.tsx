import { NamedComponent, type ViewState } from "@/framework/component";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { canOpen } from "@/framework/elements/api/links/offered";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls } from "./texts";

interface Params {
  /** The option that is selected at first. */
  component?: Option;
}

type Option = "standing-instructions-list" | "payments-money-transfer";

const options = [
  { value: "standing-instructions-list", label: nls.labels.silist },
  { value: "payments-money-transfer", label: nls.labels.sicreate },
];

/**
 * The list of standing instructions and the form for a new one. Each sets the page's heading itself, and keeps its state while the other
 * one is shown.
 */
export default screen(
  ({ params }: ComponentParams<Params>) => {
    const vm = viewModel({
      selectedOption: params.component ?? ("standing-instructions-list" as Option),
      holders: { "standing-instructions-list": {}, "payments-money-transfer": {} } as Record<Option, ViewState>,
    });
    return vm;
  },
  (vm) => (
    <>
      {canOpen("payments-money-transfer") && <RadioField label={nls.labels.option} options={options} {...field(vm, "selectedOption")} />}
      <NamedComponent
        key={vm.selectedOption}
        name={vm.selectedOption}
        family="payments"
        holder={vm.holders[vm.selectedOption]}
        params={{ repeat: true }}
        rootModel={vm}
      />
    </>
  ),
);

import { pageAddress } from "@/base-models/portal";
import { fetchRecord } from "@/base-models/service-base";
import { AgreementField } from "@/framework/elements/api/fields/agreement-field";
import { field } from "@/framework/elements/api/fields/field";
import { ValidationGroup } from "@/framework/elements/api/fields/validation-group";
import { ValidationTracker } from "@/framework/elements/api/fields/validation-tracker";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { HandOver } from "@/framework/elements/api/links/hand-over";
import { screen, viewModel } from "@/framework/screen";
import { nls } from "./texts";

/** How long the button stays off: the other site needs a while, and each press would open it anew. */
const pause = 20_000;

/** The way to the bank's site for foreign-exchange transactions. */
export default screen(
  () =>
    viewModel({
      agreed: "",
      isOff: false,
      tracker: new ValidationTracker(),
      address: undefined as string | undefined,
      async find() {
        if (!(await this.tracker.check())) return false;
        this.isOff = true;
        setTimeout(() => {
          this.isOff = false;
        }, pause);
        this.address = pageAddress(await fetchRecord("respStr", { url: "dms", version: "cz/v1" }));
        return !!this.address;
      },
    }),
  (vm) => (
    <ValidationGroup tracker={vm.tracker}>
      <FormSection>
        <AgreementField label={nls.agreement} required={nls.noAgreement} {...field(vm, "agreed")} />
      </FormSection>
      <HandOver label={nls.open} disabled={vm.isOff} check={vm.find} property={async () => vm.address} texts={nls.leave} />
    </ValidationGroup>
  ),
  { heading: nls.heading },
);

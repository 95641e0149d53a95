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

/** How long the button stays disabled, in ms. The external site takes a while to open, and each further click would open it again. */
const pause = 20_000;

/** Leads to the bank's site for foreign exchange transactions, once the user has agreed to its terms. */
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

import { residence } from "@/components/home/catalogue";
import { nls as catalogue } from "@/components/home/catalogue.texts";
import base from "@/components/widgets/pre-login/product-home/product-home.screen";
import { reading } from "@/framework/elements/api/calls/reading";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fetchStates } from "@/framework/elements/api/places/countries";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "./texts";

const country = "US";

/** Terms and rates differ by state: visitors say first where they live. */
const productHome = (given: ComponentParams) => {
  const home = base.create(given as never) as { opened(): void };
  return {
    home,
    states: reading(() => fetchStates(country)),
    opened() {
      home.opened();
      this.states.read();
    },
    showProducts: () => given.dashboard.loadComponent("bank-products"),
  };
};

export default screen(productHome, ({ home, states, showProducts }, dashboard) => (
  <>
    <FormPage submit={catalogue.products} onSubmit={showProducts} onCancel={null}>
      <FormSection heading={nls.selectResidence} help={nls.stateDisclaimer}>
        <SelectField label={nls.selectState} required={nls.messages.state} options={states} {...field(residence, "state")} />
      </FormSection>
    </FormPage>
    <base.Template vm={home as never} dashboard={dashboard} />
  </>
));

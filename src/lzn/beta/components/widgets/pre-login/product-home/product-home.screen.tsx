/*
 * Asks visitors for their state of residence above the public home page. Opening it names the page
 * and reads the residence; submitting the form sends nothing and loads the bank's products.
 */
import { readResidence } from "@/components/home/residence";
import { ResidenceFields } from "@/components/home/residence-fields";
import { nameHome, publicHome } from "@/components/widgets/pre-login/product-home/home";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "@/resources/nls/state-of-residence";

const base = publicHome();

/** Terms and rates depend on the state, so visitors first choose where they live. */
const productHome = ({ dashboard }: ComponentParams) => ({
  opened() {
    nameHome(dashboard);
    readResidence();
  },
  showProducts: () => dashboard.loadComponent("bank-products"),
});

/**
 * The home template gets an empty vm, so it would break here if it came to read members of it.
 */
export default screen(productHome, ({ showProducts }, dashboard) => (
  <>
    <FormPage sendsNothing submit={nls.products} onSubmit={showProducts} onCancel={null}>
      <ResidenceFields country="US" />
    </FormPage>
    <base.Template vm={{} as never} dashboard={dashboard} />
  </>
));

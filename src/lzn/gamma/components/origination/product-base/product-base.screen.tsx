/*
 * Sets up the shared application journey for loans, with the consents, statements and stage order
 * used here. The journey gets `arranged` to turn the stages of a flow into those to show, and
 * `validateLoan` as its `onSaved` hook.
 */
import type { Application } from "@/components/origination/application";
import type { Stage } from "@/components/origination/flows";
import { journey } from "@/components/origination/journey";
import { inStaffOrder } from "@/components/origination/workflow-order";
import { findComponent } from "@/framework/registry";
import { fromAddress } from "@/framework/screen";
import { validateLoan } from "./loan-validation";
import { nls } from "./texts";

const consents = ["LOANACCOUNTAGREEMENT", "ESIGNDISCLOSURE", "PRIVACYPOLICY"];
const statements = [
  { disclosureCode: "WIRELESS", description: nls.wireless },
  { disclosureCode: "ACCEPTALL", description: nls.acceptAll },
];

/** Payday loans have their own version of some stages. Its name is that of the stage after `payday-`. */
async function arranged(stages: readonly Stage[], application: Application): Promise<readonly Stage[]> {
  // The staff order applies to every product. Payday loans only swap components afterwards and
  // keep that order.
  const ordered = await inStaffOrder(stages, application);
  if (application.productType !== "PAYDAY") return ordered;
  return ordered.map((stage) => {
    const component = `payday-${stage.id}`;
    // A stage without a registered payday version stays as it is. For the id `requirements`, the
    // name looked up is `payday-requirements`. The stage is copied, so the object passed in isn't
    // changed.
    return findComponent(component, "origination") ? { ...stage, component } : stage;
  });
}

export default fromAddress(
  { context: /\w+/, regRefNo: /\w+/ },
  journey({
    flows: "gamma-flows",
    arranged,
    extraFields: true,
    ofApplicants: true,
    consents,
    statements,
    oneConsents: true,
    resumesAt: "application-form",
    onSaved: validateLoan,
  }),
  true,
);

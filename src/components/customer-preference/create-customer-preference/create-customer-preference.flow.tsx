import { flow } from "@/framework/elements/api/forms/flow";
import { nls } from "../customer-preference.texts";
import { preferenceFlow } from "../preference-flow";

export default flow({
  ...preferenceFlow,
  heading: nls.headings.createPreference,
  transactionName: nls.headings.createtransactionName,
});

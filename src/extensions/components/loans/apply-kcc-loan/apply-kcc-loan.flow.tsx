import { branchLoan } from "../branch-loan";
import { nls } from "./texts";

const { apply: texts } = nls;

/** Applies for an agricultural loan. */
export default branchLoan({
  texts,
  url: "ApplyForGoldLoan/CustomerApplication",
  kind: { lnType: "1", lnSubType: "1" } as const, // a loan against jewellery
  actions: [{ label: texts.status, opens: "view-kcc-application-status" }],
});

import { flow } from "@/framework/elements/api/forms/flow";
import { installmentRules } from "../installment";

/** Pays more than the regular instalments into a recurring deposit. */
export default flow(installmentRules({ topUp: true, url: "tolvrdtopup" }));

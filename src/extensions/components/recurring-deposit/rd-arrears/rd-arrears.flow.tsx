import { isRecurring } from "@/components/term-deposits/deposit-choice";
import { flow } from "@/framework/elements/api/forms/flow";
import { installmentRules } from "../installment";

/** Pays one instalment, in arrears or in advance. */
export default flow(installmentRules({ topUp: false, url: "arrearsadvpay", keep: isRecurring }));

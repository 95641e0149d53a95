import { flow } from "@/framework/elements/api/forms/flow";
import type { Deposit } from "@/records/deposits";
import { installmentRules } from "../installment";

/** Pays one instalment, in arrears or in advance. */
export default flow(
  installmentRules({ topUp: false, url: "arrearsadvpay", keep: ({ module, type }: Deposit) => module === "RD" && type === "TRD" }),
);

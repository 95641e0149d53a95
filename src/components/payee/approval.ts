import type { Reviews } from "@/framework/elements/api/forms/stored-review";

/** Except for UPI payees, new, changed and deleted ones have the same review. Domestic and international demand drafts share one, too. */
export default {
  PC_N_CIP: "review-internal-payee",
  PC_N_UIP: "review-internal-payee",
  PC_N_DIP: "review-internal-payee",
  PC_N_DOP: "review-domestic-payee",
  PC_N_UDOP: "review-domestic-payee",
  PC_N_DDOP: "review-domestic-payee",
  PC_N_CITP: "review-international-payee",
  PC_N_UITP: "review-international-payee",
  PC_N_DITP: "review-international-payee",
  PC_N_CDD: "review-domestic-demand-draft-payee",
  PC_N_UDD: "review-domestic-demand-draft-payee",
  PC_N_DDD: "review-domestic-demand-draft-payee",
  PC_N_CPP: "review-peer-to-peer-payee",
  PC_N_UPP: "review-peer-to-peer-payee",
  PC_N_DPP: "review-peer-to-peer-payee",
  PC_N_CVPA: "review-upi-payee",
  PC_N_UVPA: "review-peer-to-peer-payee",
  PC_N_DVPA: "review-upi-payee",
  PC_M_PR: "review-create-payee-restrictions",
  PC_N_LIM: "review-set-payee-limit",
} satisfies Reviews;

/*
 * Maps transaction codes to their review screens; changing and deleting share one.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default {
  PC_N_CDB: "review-add-new-debtor",
  PC_N_UDB: "review-debtor",
  PC_N_DDB: "review-debtor",
  PC_F_RQM: "review-debtor-money-request",
} satisfies Reviews;

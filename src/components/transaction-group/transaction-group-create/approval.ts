/*
 * Three task codes share one review, that of the transaction group flow.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default {
  TG_M_CTG: "review-transaction-group-create",
  TG_M_UTG: "review-transaction-group-create",
  TG_M_DTG: "review-transaction-group-create",
} satisfies Reviews;

/*
 * Links three codes to the screens that review newly created records.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default {
  UM_M_IDD: "review-identity-domain-create",
  UM_M_RSV: "review-resource-server-create",
  UM_M_OCL: "review-client-create",
} satisfies Reviews;

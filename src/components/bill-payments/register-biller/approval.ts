import type { Reviews } from "@/framework/elements/api/forms/stored-review";

/** True if the request comes from the screens for relationship numbers, which have reviews of their own. */
const isRelation = (sent: object) => "relationshipNumber" in sent || "before" in sent;

export default {
  EB_M_CBR: (sent: object) => (isRelation(sent) ? "review-add-biller-main" : "review-register-biller"),
  EB_M_UBR: (sent: object) => (isRelation(sent) ? "review-biller-details" : "review-register-biller"),
} satisfies Reviews;

/*
 * Maps both codes to one review, shared by additions and changes.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { EB_M_CBR: "review-register-biller", EB_M_UBR: "review-register-biller" } satisfies Reviews;

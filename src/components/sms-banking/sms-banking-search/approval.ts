/*
 * Maps the key `SB_M_EVT` to the name `review-sms-banking-event`.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { SB_M_EVT: "review-sms-banking-event" } satisfies Reviews;

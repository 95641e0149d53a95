import type { Delivery } from "@/framework/elements/api/places/delivery";
import type { DraftDeliveryMode } from "../payments";

/** Converts a delivery option into a draft's delivery mode. The customer's own address is `ACC` in the first and `MAI` in the second. */
export const deliveryModeOf = ({ deliveryOption }: Delivery): DraftDeliveryMode =>
  deliveryOption === "ACC" ? "MAI" : (deliveryOption as "BRN" | "OTH");

export const deliveryOptionOf = (mode: string): Delivery["deliveryOption"] => (mode === "MAI" ? "ACC" : (mode as "BRN"));

import type { Delivery } from "@/framework/elements/api/places/delivery";
import type { DraftDeliveryMode } from "../payments";

/** For drafts the customer's own address has a code of its own. */
export const deliveryModeOf = ({ deliveryOption }: Delivery): DraftDeliveryMode =>
  deliveryOption === "ACC" ? "MAI" : (deliveryOption as "BRN" | "OTH");

export const deliveryOptionOf = (mode: string): Delivery["deliveryOption"] => (mode === "MAI" ? "ACC" : (mode as "BRN"));

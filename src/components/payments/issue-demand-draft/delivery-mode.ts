import type { Delivery } from "@/framework/elements/api/places/delivery";

/** For drafts the customer's own address has a code of its own. */
export const deliveryModeOf = ({ deliveryOption }: Delivery): string => (deliveryOption === "ACC" ? "MAI" : deliveryOption);

export const deliveryOptionOf = (mode: string): Delivery["deliveryOption"] => (mode === "MAI" ? "ACC" : (mode as "BRN"));

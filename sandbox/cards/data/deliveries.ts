import { branches } from "../../data/branches";
import { refuse, say } from "../../server/refusal";
import type { Shaped } from "../../server/shape";

/** The place of a delivery: an address that the bank has on record (`COR`) or a branch (`BRN`). */
export const delivery = {
  deliveryOption: "text",
  address: {
    line1: "text",
    "line2?": "text",
    "line3?": "text",
    "line4?": "text",
    city: "text",
    "state?": "text",
    country: "text",
    "zipCode?": "text",
  },
} as const;

export type Delivery = Shaped<typeof delivery>;

/** The delivery address in one line, for the staff who send things there. */
export function placeOf({ deliveryOption, address }: Delivery): string {
  if (deliveryOption !== "COR" && deliveryOption !== "BRN")
    refuse("PERN_DLV_0001", say`The delivery option "${deliveryOption}" isn't available.`);
  if (deliveryOption === "BRN" && !branches.some(({ branchAddress }) => branchAddress.postalAddress.line1 === address.line1))
    refuse("PERN_DLV_0002", "There is no branch at this address.");
  return Object.values(address).filter(Boolean).join(", ");
}

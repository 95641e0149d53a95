import { branches } from "../../data/branches";
import { refuse, say } from "../../server/refusal";
import type { Shaped } from "../../server/shape";

/** Where something is sent, as screens ask for it: to an address that the bank has (COR) or to a branch. */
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

/** In one line, for those who send it. */
export function placeOf({ deliveryOption, address }: Delivery): string {
  if (deliveryOption !== "COR" && deliveryOption !== "BRN")
    refuse("PERN_DLV_0001", say`Nothing is delivered by the option "${deliveryOption}".`);
  if (deliveryOption === "BRN" && !branches.some(({ branchAddress }) => branchAddress.postalAddress.line1 === address.line1))
    refuse("PERN_DLV_0002", "There is no branch at this address.");
  return Object.values(address).filter(Boolean).join(", ");
}

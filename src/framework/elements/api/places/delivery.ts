import { observable } from "mobx";
import { type Enumerated, enumeration } from "@/base-models/calls/enumeration";
import { unlessLate } from "@/base-models/calls/unless-late";
import { joinTexts } from "@/base-models/formatters";
import type { DeliveryAddress, DeliveryRequest } from "@/records/locations";
import { fetchOwnParty, type Party } from "@/records/parties";
import { addressLines } from "./postal-address";

/** A place to which the bank sends something. */
export interface Delivery {
  /** One of the customer's own addresses (`ACC`), a branch (`BRN`) or any other address (`OTH`). Empty if nothing was chosen yet. */
  deliveryOption: "ACC" | "BRN" | "OTH" | "";
  /** The type of the customer's own address, e.g. `PST` for postal. */
  addressType: string;
  addressTypeDescription: string;
  branchCode: string;
  address: DeliveryAddress;
}

const nowhere = (): DeliveryAddress => ({ line1: "", line2: "", line3: "", line4: "", city: "", state: "", country: "", zipCode: "" });

export const newDelivery = (): Delivery =>
  observable({
    deliveryOption: "",
    addressType: "",
    addressTypeDescription: "",
    branchCode: "",
    address: nowhere(),
  });

export function deliveryRequest({ deliveryOption, address }: Delivery): DeliveryRequest {
  const { line1, line2, line3, line4, city, state, country, zipCode } = address;
  return {
    deliveryOption: deliveryOption === "ACC" ? "COR" : (deliveryOption as "BRN" | "OTH"),
    address: { line1, line2, line3, line4, city, state, country, zipCode },
  };
}

/** Replaces the chosen branch or address, or clears it. The delivery option stays the same. */
export function deliverTo(delivery: Delivery, place: Partial<Omit<Delivery, "deliveryOption">> = {}): void {
  const { deliveryOption } = delivery;
  Object.assign(delivery, newDelivery(), { deliveryOption }, place, { address: { ...nowhere(), ...place.address } });
}

export interface OwnAddresses {
  types: readonly Enumerated[];
  addresses: NonNullable<Party["addresses"]>;
}

/**
 * Returns the customer's own addresses and the names of their types. If the bank has no such names, each address is called by its lines.
 */
export async function fetchOwnAddresses(): Promise<OwnAddresses> {
  const [types, { addresses = [] }] = await Promise.all([unlessLate(() => enumeration("addressType"), []), fetchOwnParty()]);
  const lines = addresses.map(({ type, postalAddress }) => ({ code: type, description: joinTexts(addressLines(postalAddress)) }));
  const isNamed = !lines.length || lines.some((one) => types.some(({ code }) => code === one.code));
  return { types: isNamed ? types : lines, addresses };
}

import { observable } from "mobx";
import { type Enumerated, enumeration } from "@/base-models/calls/enumeration";
import { unlessLate } from "@/base-models/calls/unless-late";
import { joinTexts } from "@/base-models/formatters";
import type { DeliveryAddress, DeliveryRequest } from "@/records/locations";
import { fetchOwnParty, type Party } from "@/records/parties";
import { addressLines } from "./postal-address";

/** Where the bank sends something to. */
export interface Delivery {
  /** The customer's own address, a branch or any other address. */
  deliveryOption: "ACC" | "BRN" | "OTH" | "";
  /** The kind of the own address. */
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

/** Takes another place in, or none yet. */
export function deliverTo(delivery: Delivery, place: Partial<Omit<Delivery, "deliveryOption">> = {}): void {
  const { deliveryOption } = delivery;
  Object.assign(delivery, newDelivery(), { deliveryOption }, place, { address: { ...nowhere(), ...place.address } });
}

export interface OwnAddresses {
  types: readonly Enumerated[];
  addresses: NonNullable<Party["addresses"]>;
}

/** Where the bank has no words for the kinds of the customer's addresses, each is called by its lines. */
export async function fetchOwnAddresses(): Promise<OwnAddresses> {
  const [types, { addresses = [] }] = await Promise.all([unlessLate(() => enumeration("addressType"), []), fetchOwnParty()]);
  const lines = addresses.map(({ type, postalAddress }) => ({ code: type, description: joinTexts(addressLines(postalAddress)) }));
  const isNamed = !lines.length || lines.some((one) => types.some(({ code }) => code === one.code));
  return { types: types.length && isNamed ? types : lines, addresses };
}

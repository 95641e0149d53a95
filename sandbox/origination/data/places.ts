import { oneOf } from "../../server/shape";

/** The fields of an address. */
export const place = { country: "text", "state?": "text", city: "text", "postalCode?": "text", line1: "text", "line2?": "text" } as const;

/** Fields for the delivery of a card, its PIN and its statements. Card and PIN can be delivered in the given ways. */
export const deliveryIn = <const Mode extends string>(...modes: Mode[]) => ({
  cardDeliveryMode: oneOf(...modes),
  "cardDeliveryBranch?": "text" as const,
  cardDeliveryAddress: place,
  pinDeliveryMode: oneOf(...modes),
  "pinDeliveryBranch?": "text" as const,
  pinDeliveryAddress: place,
  statementDeliveryMode: oneOf("ONLINE", "POST", "BOTH"),
});

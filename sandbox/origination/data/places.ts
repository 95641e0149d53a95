import { oneOf } from "../../server/shape";

/** The fields of an address. */
export const place = { country: "text", "state?": "text", city: "text", "postalCode?": "text", line1: "text", "line2?": "text" } as const;

/** How a card, its PIN and its statements reach the holder, in one of these ways. */
export const deliveryIn = <const Mode extends string>(...modes: Mode[]) => ({
  cardDeliveryMode: oneOf(...modes),
  "cardDeliveryBranch?": "text" as const,
  cardDeliveryAddress: place,
  pinDeliveryMode: oneOf(...modes),
  "pinDeliveryBranch?": "text" as const,
  pinDeliveryAddress: place,
  statementDeliveryMode: oneOf("ONLINE", "POST", "BOTH"),
});

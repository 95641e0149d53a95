/*
 * Gives the review of a deletion its own wording, from the banner before confirming to the message
 * and link afterwards.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("order-status-mutual-fund", {
  header: "Delete Order",
  banner: "You initiated a request to delete a mutual fund order. Please review details before you confirm!",
  switchIn: "Switch In Scheme",
  units: "Units",
  order: "Order Number",
  done: "The order has been deleted. Anything still due won't be processed.",
  backToStatus: "Order Status",
});

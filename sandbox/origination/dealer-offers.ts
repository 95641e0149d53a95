/*
 * Tells visitors which car a dealer currently offers, from a fixed table keyed by dealer.
 */
import { local } from "../data/market";
import { dealers } from "../products/data/product-catalogue";
import { now } from "../server/clock";
import { findOrRefuse } from "../server/records";
import { by, get } from "../server/resource";

/** The car that a dealer offers at present. Not every dealer has one. */
const offers: Record<string, object> = {
  DL01: {
    purchasePrice: local(7_48_999.5),
    downpaymentAmount: local(1_48_999),
    loanTenure: { years: 4, months: 6, days: 0 },
    make: "ASTRA",
    model: "Comet",
    year: `${now().getFullYear()}`,
  },
};

/**
 * The dealer is looked up first, so an unknown id is refused, while a known dealer without a car
 * gets null.
 */
export default by("visitor", [
  get("dealers/{dealerId}/vehicleDetails", ({ dealerId }) => ({
    vehicleDetails: offers[findOrRefuse(dealers, dealerId, "dealerId").dealerId] ?? null,
  })),
]);

import { dealers } from "../products/data/product-catalogue";
import { now } from "../server/clock";
import { one } from "../server/records";
import { by, get } from "../server/resource";
import type { Amount } from "../server/shape";

const rupees = (amount: number): Amount => ({ amount, currency: "INR" });

/** The car that a dealer offers at present. Not every dealer has one. */
const offers: Record<string, object> = {
  DL01: {
    purchasePrice: rupees(7_48_999.5),
    downpaymentAmount: rupees(1_48_999),
    loanTenure: { years: 4, months: 6, days: 0 },
    make: "ASTRA",
    model: "Comet",
    year: `${now().getFullYear()}`,
  },
};

export default by("visitor", [
  get("dealers/{dealerId}/vehicleDetails", ({ dealerId }) => ({
    vehicleDetails: offers[one(dealers, dealerId, "dealerId").dealerId] ?? null,
  })),
]);

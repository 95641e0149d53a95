import { fetchRecord } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { type Application, addRequirements } from "./application";

/** A dealer's offer for a car, with the terms of the loan. */
interface VehicleOffer {
  purchasePrice: Amount;
  downpaymentAmount: Amount;
  loanTenure: { years: number; months: number; days: number };
  model: string;
  make: string;
  year: string;
}

/** Returns the price less the down payment. Decimals are ignored. */
export const restOf = (price: number, paidDown: number | null = 0): number => Math.trunc(price) - Math.trunc(paidDown ?? 0);

/** Reads the dealer's offer for the car, and saves it as the loan's first requirements. Does nothing if there is none. */
export async function postDealerDetails(application: Application): Promise<void> {
  const { dealerId, productCode, productClassName, productType } = application;
  const offer: VehicleOffer | undefined = await fetchRecord(
    "vehicleDetails",
    { url: "dealers/{dealerId}/vehicleDetails", optional: true },
    { dealerId },
  );
  if (!offer) return;
  const { purchasePrice, downpaymentAmount, loanTenure: requestedTenure, model, make, year } = offer;
  const amount = restOf(purchasePrice.amount, downpaymentAmount.amount);
  await addRequirements(application, {
    productGroupCode: productCode,
    productClass: productClassName,
    productSubClass: productType,
    purchasePrice,
    downpaymentAmount,
    requestedTenure,
    requestedAmount: { amount, currency: purchasePrice.currency },
    vehicleDetails: { vehicleModel: model, vehicleMakeType: make, vehicleYear: year },
  });
}

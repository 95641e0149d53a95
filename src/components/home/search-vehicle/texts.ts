/*
 * Supplies the wording for finding a vehicle and applying for a loan on it; the bank's name goes
 * into the header through a template literal, so it is fixed when this module is evaluated.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

export const nls = bundle("search-vehicle", {
  searchVehicle: "Search Cars and Apply",
  searchVehicleHeader: `Find and finance your car with ${bank.name}`,
  applyNow: "Apply Now",
  bestDeal: "Help me get the best deal",
  jumpRightIn: "Jump right in",
  findCar: "Find the right car",
  getEstimatedLoanAmount: "Get estimated loan amount",
  iknowCarModel: "Selected car and model",
  inknowLoanAmount: "Loan and down payment amount decided",
  loan: "Vehicle Loans",
  dealer: "Dealer",
  dealerOffer: "Your application will start with this dealer's price and terms.",
});

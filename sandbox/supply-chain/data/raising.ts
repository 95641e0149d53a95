/*
 * Turns the invoice that a supplier sends into the record that the bank keeps. New and changed
 * invoices pass through the same checks in checked, which returns the supplier's part of the
 * record without storing it. raise then adds the reference, the supplier and the starting state,
 * while the update route copies the result over the existing invoice.
 */
import { compare, rounded, sumOf } from "@/base-models/money";
import type { Commodity, NewInvoice } from "@/records/supply-chain";
import type { User } from "../../data/users";
import { today } from "../../server/clock";
import { refuse, say } from "../../server/refusal";
import { recordOf } from "../../server/shape";
import { type Entered, invoices, newReference, type StoredInvoice } from "./invoices";
import { hasBegun, isActive, othersIn, placeIn, programOf } from "./programs";

export const invoice = recordOf<NewInvoice>(
  "invoiceNumber",
  "invoiceDate",
  "invoiceDueDate",
  "buyerId",
  "currency",
  "amount",
  "programCode",
);

/**
 * Missing values count as 0. Text that isn't a number becomes NaN, which the checks below have to
 * catch.
 */
export const toNumber = (value: unknown) => (value === null || value === undefined || value === "" ? 0 : Number(value));

/**
 * A total sent with the commodity is ignored and worked out again: 3 units at 19.50 give 58.50.
 */
const commodityOf = ({ commodityName, commodityDesc, quantity, costPerUnit }: Commodity, currency: string): Commodity => ({
  commodityName,
  commodityDesc,
  quantity: toNumber(quantity),
  costPerUnit: toNumber(costPerUnit),
  totalCost: rounded(toNumber(quantity) * toNumber(costPerUnit), currency),
});

/** Checks an invoice and returns what the bank stores of it. The bank calculates the amounts itself. */
export function checked(user: User, body: NewInvoice, known?: StoredInvoice): Entered {
  const supplier = user.party.id.value;
  const { invoiceNumber, invoiceDate, invoiceDueDate, buyerId, currency, programCode, shipmentDate } = body;
  // Has to come first: it refuses programs that the user can't see, so placeIn below is sure to
  // find a place.
  const program = programOf(user, programCode);
  if (!isActive(program)) refuse("PERN_SCF_0022", "This program is closed.");
  if (!hasBegun(program)) refuse("PERN_SCF_0028", "This program isn't valid yet.");
  if (placeIn(program, supplier)!.role !== "S") refuse("PERN_SCF_0030", "You aren't the supplier in this program.");
  if (!othersIn(program, supplier).includes(buyerId)) refuse("PERN_SCF_0031", "This buyer isn't in the program.");
  // The number of a cancelled or rejected invoice can be used again. When an invoice is changed,
  // known keeps it from clashing with itself.
  const isLive = ({ decision }: StoredInvoice) => !["CANCELLED", "REJECTED"].includes(decision);
  if (invoices.some((one) => one !== known && one.supplierId === supplier && one.invoiceNumber === invoiceNumber && isLive(one)))
    refuse("PERN_SCF_0032", say`You have already sent an invoice "${invoiceNumber}".`);
  if (invoiceDueDate < invoiceDate) refuse("PERN_SCF_0033", "The due date can't be before the invoice date.");
  if (shipmentDate && shipmentDate < invoiceDate) refuse("PERN_SCF_0034", "The shipment date can't be before the invoice date.");
  const [discountPercentage, taxPercentage] = [toNumber(body.discountPercentage), toNumber(body.taxPercentage)];
  // Written as a negation so that NaN is refused too.
  if (!(discountPercentage >= 0 && discountPercentage <= 100 && taxPercentage >= 0))
    refuse("PERN_SCF_0035", "The discount or the tax isn't a valid percentage.");
  const commodities = (body.invoiceCommodityGridList ?? []).map((one) => commodityOf(one, currency));
  const amount = commodities.length
    ? sumOf(
        commodities.map(({ totalCost }) => totalCost),
        currency,
      )
    : toNumber(body.amount);
  // With commodities of 100 and 50, the request must say 150. Without commodities the amount is
  // compared with itself, so it just has to be above 0.
  if (!(amount > 0) || compare(amount, toNumber(body.amount), currency))
    refuse("PERN_SCF_0036", "The invoice's amount doesn't match the total of its commodities.");
  // Optional fields are returned even when undefined, so that a change that leaves one out clears
  // the old value.
  return {
    invoiceNumber,
    invoiceDate,
    invoiceDueDate,
    buyerId,
    currency,
    amount,
    programCode,
    discountPercentage,
    taxPercentage,
    commodities,
    poNumber: body.poNumber || undefined,
    purchaseOrderDate: body.purchaseOrderDate || undefined,
    paymentTerms: body.paymentTerms || undefined,
    shipmentDate: shipmentDate || undefined,
  };
}

/** Saves a new invoice, which its buyer then decides on. */
export function raise(user: User, body: NewInvoice): StoredInvoice {
  // checked runs before newReference, so a refused invoice uses up no reference.
  const one: StoredInvoice = {
    ...checked(user, body),
    invoiceRefNo: newReference(),
    supplierId: user.party.id.value,
    raisedOn: today(),
    decision: "RAISED",
    paid: 0,
    financed: 0,
  };
  invoices.push(one);
  return one;
}

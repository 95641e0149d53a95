/*
 * Request names and review banners shared by the electronic and the physical statements.
 * `dateNote` belongs to the electronic one, whose limit is one year; the physical one has its own
 * note.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("bank-statement-request", {
  dateNote:
    "Note: Customer can generate Statement for a period upto 1 year only (i.e. Difference between From date and To date should not be more than 1 year)",
  statementHistorical: "Request Historical Statement",
  statementPhysical: "Statement Request",
  reviewHeaderHistorical: "You initiated a request for Historical Statement. Please review details before you confirm!",
  reviewHeaderPhysical: "You initiated a request for a Statement. Please review details before you confirm!",
});

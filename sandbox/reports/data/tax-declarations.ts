/*
 * Supplies sample tax declarations for a handful of parties, some submitted and some still
 * pending. Two small builders share one shape: a pending request is the base, and a submitted
 * declaration extends it. Dates are counted back from the current day, so the samples keep their
 * age whenever the list is built.
 */
import { day } from "../../data/dates";
import { type Party, parties } from "../../data/parties";
import { stored } from "../../server/state";

/** A customer's declaration about tax residence abroad, or the bank's request for one. */
interface TaxDeclaration {
  party: Party;
  formType: "INDIVIDUAL" | "ENTITY";
  status: "SUBMITTED" | "PENDING";
  requestedOn: string;
  submittedOn?: string;
  taxResidence?: string;
}

export const taxDeclarations = stored((): TaxDeclaration[] => {
  const { asha, ravi, tara, company, exporter, mills } = parties;
  const requested = (party: Party, formType: TaxDeclaration["formType"], daysAgo: number): TaxDeclaration => ({
    party,
    formType,
    status: "PENDING",
    requestedOn: day(-daysAgo),
  });
  // The spread has to come first, because the later status replaces PENDING. The request is dated
  // five days before the submission: Tara's declaration of 22 days ago was requested 27 days ago.
  const declared = (party: Party, formType: TaxDeclaration["formType"], daysAgo: number, taxResidence = "IN"): TaxDeclaration => ({
    ...requested(party, formType, daysAgo + 5),
    status: "SUBMITTED",
    submittedOn: day(-daysAgo),
    taxResidence,
  });
  return [
    declared(asha, "INDIVIDUAL", 140),
    declared(tara, "INDIVIDUAL", 22, "SG"),
    requested(ravi, "INDIVIDUAL", 12),
    declared(company, "ENTITY", 75),
    declared(exporter, "ENTITY", 18, "US"),
    requested(mills, "ENTITY", 40),
  ];
});

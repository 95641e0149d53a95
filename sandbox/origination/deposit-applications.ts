/*
 * Handles the deposit that a submission asks for: it lists payout frequencies, calculates the
 * yield, and records the terms for the account. Each calculation is stored with the submission
 * under a new simulationId, which the client then uses to read the result. The account request is
 * checked again on its own, since it carries its own amount and term and doesn't refer to a
 * simulation.
 */
import type { Amount } from "@/base-models/values";
import { later } from "../data/dates";
import { checkTerms, depositProducts, rateFor } from "../deposits/data/deposit-products";
import { today } from "../server/clock";
import { digits } from "../server/digits";
import { findOrRefuse } from "../server/records";
import { get, post } from "../server/resource";
import { checkOffered } from "./data/deposit-offers";
import { payouts } from "./data/openings";
import { keepRecords, ofSubmission, recordsOf, type Submission, submissionOf } from "./data/submissions";

/**
 * Shared by both requests below, so that simulations and accounts accept the same units.
 */
const tenure = { "years?": "number", "months?": "number", "days?": "number" } as const;

interface Simulation {
  simulationId: string;
  annualEquivalentRate: number;
  /** The requirements that it was calculated for. */
  terms: object;
}

/**
 * All deposits here use this one product, for the checks as well as for the rate.
 */
const product = () => findOrRefuse(depositProducts, "TD01", "productId");

/** How often interest can be paid out. Interest that is paid out earns no interest itself. */
const frequencies = (term: { years: number; months: number }) =>
  Object.entries(payouts)
    .map(([code, description]) => ({ code, description }))
    .filter(({ code }) => code !== "QUARTERLY" || term.years * 12 + term.months >= 3);

/**
 * An empty list before the first simulation, so callers can append or search without a test.
 */
const simulationsOf = (submission: Submission) => recordsOf<Simulation[]>(submission, "depositApplications") ?? [];

/** Refuses an amount or term that the deposit product or the chosen offer doesn't allow. */
function check(submission: Submission, principal: Amount, term: Parameters<typeof later>[1]): void {
  // The product's check needs an end date, counted from today, while the offer's check takes the
  // term itself.
  checkTerms(product(), principal, later(today(), term));
  checkOffered(submission, principal, term);
}

/** The requested deposit, and a calculation of its yield. */
export default ofSubmission([
  get("submissions/{submissionId}/depositApplications/frequencies", ({ query }) => {
    // A parameter that is absent counts as 0. With 0 years and 2 months, quarterly payouts are
    // left out; from 3 months on they are listed.
    const term = { years: Number(query.get("years")), months: Number(query.get("months")) };
    return { frequencies: frequencies(term), interestCompoundingFrequency: "QUARTERLY" };
  }),
  post(
    "submissions/{submissionId}/depositApplications",
    {
      termDepositApplicationRequirementDTO: {
        requestedAmount: "amount",
        "noOfCoApplicants?": "number",
        requestedTenure: tenure,
        frequency: "text",
        "interestCompoundingFrequency?": "text",
      },
      offerCurrency: "text",
      productGroupSerialNumber: "text",
      "offerId?": "text",
    },
    ({ submissionId, visit, body: { termDepositApplicationRequirementDTO: wanted } }) => {
      const submission = submissionOf(visit, submissionId);
      const end = later(today(), wanted.requestedTenure);
      // Three months is the shortest term for which frequencies leaves nothing out, so the code is
      // compared with all payouts.
      findOrRefuse(frequencies({ years: 0, months: 3 }), wanted.frequency, "code");
      check(submission, wanted.requestedAmount as Amount, wanted.requestedTenure);
      const rate = rateFor(product(), today(), end);
      // Interest paid at maturity is compounded quarterly: a rate of 6 gives 100 * (1.015 ** 4 -
      // 1), about 6.136. With any other frequency the interest is paid out and the rate stays 6.
      const yearly = wanted.frequency === "MATURITY" ? 100 * ((1 + rate / 400) ** 4 - 1) : rate;
      // Rounds to two decimals, so 6.136 becomes 6.14.
      const simulation = { simulationId: digits(10), annualEquivalentRate: Math.round(yearly * 100) / 100, terms: wanted };
      // Earlier simulations stay in the list and can still be read by their ids.
      keepRecords(submission, "depositApplications", [...simulationsOf(submission), simulation]);
      return { simulationId: simulation.simulationId };
    },
  ),
  post(
    "submissions/{submissionId}/depositApplications/account",
    {
      requestedAmount: "number",
      currency: "text",
      requestedTenure: tenure,
      "frequency?": "text",
      noOfCoApplicants: "number",
      productGroupSerialNumber: "text",
    },
    ({ submissionId, visit, body }) => {
      const { requestedAmount: amount, currency, requestedTenure } = body;
      const submission = submissionOf(visit, submissionId);
      check(submission, { amount, currency }, requestedTenure);
      // Kept apart from the simulations, under an address of its own.
      keepRecords(submission, "depositApplications/account", body);
    },
  ),
  get("submissions/{submissionId}/depositApplications/{simulationId}", ({ submissionId, simulationId, visit }) => {
    const { annualEquivalentRate, terms } = findOrRefuse(simulationsOf(submissionOf(visit, submissionId)), simulationId, "simulationId");
    return { accountConfigDTO: { termDepositApplicationRequirementDTO: terms, maturityInformationDTO: { annualEquivalentRate } } };
  }),
]);

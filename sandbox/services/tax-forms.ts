/*
 * Takes customers through Form 15G or 15H, which keeps tax from being deducted on their deposits,
 * and returns the forms they filed. fetchDetails starts a request and stores it in begun; verify
 * and confirm both run checkForm against that request, and confirm adds the form to the shared
 * exemptions. Lists and downloads read the exemptions, so a request that was merely started or
 * verified isn't found there. A financial year is named by the year in which it begins.
 */
import type { DeclaredTaxForm } from "@/records/tax-forms";
import { accountOf, accountsOf, type Deposit } from "../data/accounts";
import { financialYearOf } from "../data/dates";
import { type Exemption, exemptionIn, exemptions } from "../data/tax-exemptions";
import type { User } from "../data/users";
import { today } from "../server/clock";
import { digits } from "../server/digits";
import { findOrRefuse } from "../server/records";
import { refuse } from "../server/refusal";
import { get, own, patch, post, put, task } from "../server/resource";
import { listOf } from "../server/shape";
import { stored } from "../server/state";

/**
 * The year 2025 gets the code "2025" and the description "2025-2026".
 */
const yearText = (year: number) => ({ code: String(year), description: `${year}-${year + 1}` });

/** The current financial year and the two before it. */
const lastYears = () => [0, 1, 2].map((back) => yearText(financialYearOf(today()) - back));

/**
 * The keys are the codes that requests send as exemptionType. checkForm compares the limit with
 * the estimated total income.
 */
const types: Record<string, { description: string; limit: number }> = {
  "15G": { description: "Form 15G: below the age of 60", limit: 250_000 },
  "15H": { description: "Form 15H: aged 60 or more", limit: 300_000 },
};

/**
 * Describes a deposit in the same way for a new form and for one that's already filed. The opening
 * date is cut to its first ten characters, the day without a time.
 */
const listed = (deposit: Deposit) => ({
  accountId: deposit.id.value,
  displayValue: deposit.id.displayValue,
  startDate: deposit.openingDate.slice(0, 10),
  interestRate: deposit.interestRate,
  principal: deposit.status === "CLOSED" ? deposit.principalAmount : deposit.currentPrincipalAmount,
  maturityDate: deposit.maturityDate,
});

/** Tax forms that customers have started, by request number. */
const begun = stored(() => new Map<string, { partyId: string; finYear: string; exemptionType: string }>());

/**
 * Finds a request that this user has started. An unknown number and another customer's number are
 * refused alike.
 */
function begunBy(user: User, reqId: string) {
  const request = begun.get(reqId);
  return request?.partyId === user.party.id.value ? request : refuse("PERN_TAX_0001", "This form doesn't exist.", 404);
}

/**
 * Verify and confirm take the same fields, so that one check serves both; confirm also expects the
 * date that verify returned.
 */
const declared = {
  finYear: "text",
  exemptionType: "text",
  lastAssessmentYear: "text",
  estimatedIncome: "number",
  estimatedTotalIncome: "number",
  otherForms: "number",
  otherFormsIncome: "number",
  deposits: listOf("text"),
  place: "text",
} as const;

/** True if the user turns 60 before the end of the financial year, or is older. */
const isSenior = ({ party }: User, finYear: string): boolean => {
  const { birthDate } = party.personalDetails;
  // Adds 60 to the year of birth and compares ISO text with the last day of the financial year.
  // For 2025, a birth on 1966-03-31 gives 2026-03-31 and counts, while 1966-04-01 is a day too
  // late. Without a birth date the user counts as younger.
  return !!birthDate && `${Number(birthDate.slice(0, 4)) + 60}${birthDate.slice(4, 10)}` <= `${Number(finYear) + 1}-03-31`;
};

/** Refuses a form with wrong details, both when it's verified and when it's confirmed. */
function checkForm(user: User, reqId: string, form: DeclaredTaxForm): void {
  // The year and type stored at the start decide; the form only has to repeat them.
  const { finYear, exemptionType } = begunBy(user, reqId);
  if (form.finYear !== finYear || form.exemptionType !== exemptionType) refuse("PERN_TAX_0002", "This form was started for another year.");
  if (isSenior(user, finYear) !== (exemptionType === "15H"))
    refuse("PERN_TAX_0008", "Form 15H is for people of 60 or more, Form 15G for all others.");
  if (!form.deposits.length) refuse("PERN_TAX_0003", "Kindly select atleast one account to proceed.");
  // Called for its check alone: the account's details aren't needed here, so the result is
  // dropped.
  for (const id of form.deposits) accountOf(user, id, "TRD");
  if (form.estimatedTotalIncome < form.estimatedIncome)
    refuse("PERN_TAX_0004", "Total income can't be less than the income declared here.");
  // The limit itself is still allowed: with Form 15G, 250000 passes and 250001 doesn't. The lookup
  // relies on fetchDetails, which looks up the type before it stores a request.
  if (form.estimatedTotalIncome > types[exemptionType]!.limit)
    refuse("PERN_TAX_0005", "Your estimated income is above the exemption limit, so tax must be deducted.");
  // As confirm runs this too, a form that was verified before another one was filed for the same
  // year is still refused.
  if (exemptionIn(user.party.id.value, Number(finYear))) refuse("PERN_TAX_0006", "You have already submitted this form for the year.");
}

/**
 * Without a uin, or with an empty one, this gives all the user's forms of that year. Exemptions
 * that have no uin themselves are left out.
 */
const filedOf = (user: User, finYear: string, uin?: string | null): Exemption[] =>
  exemptions.filter((form) => form.partyId === user.party.id.value && form.uin && form.finYear === finYear && (!uin || form.uin === uin));

/**
 * Takes the user first and returns a function for map. A filed form holds only the IDs of its
 * deposits, so their details are read from the user's current accounts, and a deposit that's no
 * longer among them is left out.
 */
const toExemption = (user: User) => (form: Exemption) => ({
  uin: form.uin,
  finYear: form.finYear,
  exemptionType: form.exemptionType,
  submittedOn: form.submittedOn,
  deposits: accountsOf(user, "TRD")
    .filter(({ id }) => form.deposits.includes(id.value))
    .map(listed),
});

export default [
  get("cz/v1/viewForm26", ({ user }) => ({ panNumber: user.party.identifications[0]?.id })),
  get("cz/v1/form15gh/selectForm", () => ({
    financialYears: [yearText(financialYearOf(today()))],
    exemptionTypes: Object.entries(types).map(([code, { description }]) => ({ code, description })),
    assessmentYears: lastYears(),
  })),
  own(
    post("cz/v1/form15gh/fetchDetails", { finYear: "text", exemptionType: "text" }, ({ user, body: { finYear, exemptionType } }) => {
      const type = types[exemptionType] ?? refuse("PERN_TAX_0007", "Please select Exemption Type.");
      const { party } = user;
      const partyId = party.id.value;
      // A party has one request for each year. Starting again reuses its number, and the new type
      // replaces the old one below. The empty array makes the number undefined if there's no
      // request yet.
      const [earlier] = [...begun].find(([, form]) => form.partyId === partyId && form.finYear === finYear) ?? [];
      const reqId = earlier ?? digits(10);
      begun.set(reqId, { partyId, finYear, exemptionType });
      return {
        reqId,
        partyId,
        name: party.personalDetails.fullName,
        dateOfBirth: party.personalDetails.birthDate,
        tanNumber: "MUMB01234C",
        exemptionLimit: { amount: type.limit, currency: "INR" },
        deposits: accountsOf(user, "TRD")
          .filter(({ status }) => status === "ACTIVE")
          .map(listed),
      };
    }),
  ),
  put("cz/v1/form15gh/verify/{reqId}", declared, ({ user, reqId, body }) => {
    // Nothing is stored here; the details go back to the client, which sends them again to
    // confirm.
    checkForm(user, reqId, body);
    return { ...body, verifiedOn: today() };
  }),
  task(
    "TX_N_15GH",
    "Tax Exemption Form 15G/H",
    patch("cz/v1/form15gh/confirm/{reqId}", { ...declared, verifiedOn: "date" }, ({ user, reqId, body }) => {
      // The checks run again because the details arrive anew and may differ from those that were
      // verified.
      checkForm(user, reqId, body);
      const { finYear, exemptionType, estimatedIncome, deposits } = body;
      const form = {
        reqId,
        partyId: user.party.id.value,
        finYear,
        exemptionType,
        estimatedIncome,
        deposits,
        uin: digits(12),
        submittedOn: today(),
      };
      // The request stays in begun, because the download of the acknowledgement looks it up there
      // by reqId.
      exemptions.push(form);
      return { uin: form.uin };
    }),
  ),
  get("cz/v1/form15gh/dnldForm15GHAck/{reqId}", ({ user, reqId }) => {
    // This must come first: the search in the exemptions goes by number alone and doesn't look at
    // the owner.
    begunBy(user, reqId);
    return toExemption(user)(findOrRefuse(exemptions, reqId, "reqId"));
  }),
  get("cz/v1/form15gh/searchForm", () => ({ financialYears: lastYears() })),
  own(
    post("cz/v1/form15gh/listForms", { finYear: "text", "uin?": "text" }, ({ user, body: { finYear, uin } }) => ({
      forms: filedOf(user, finYear, uin).map(toExemption(user)),
    })),
  ),
  get("cz/v1/form15gh/dnldForm15GH?finyear={finyear}&uin={uin}", ({ user, finyear, uin }) => {
    // If several forms match, the one filed first is taken.
    const [form] = filedOf(user, finyear, uin);
    return form ? toExemption(user)(form) : refuse("PERN_TAX_0001", "This form doesn't exist.", 404);
  }),
];

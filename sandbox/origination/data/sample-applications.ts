/*
 * Fills the sandbox with applications by running each entry of a table through the same functions
 * that real applications use. `make` opens a submission, adds its applicants, keeps the records of
 * its steps and, if asked, adds documents. Drafts end there. Submitted samples are then taken in
 * by the bank, moved on record by record and given a history that starts in the past. That order
 * matters: documents are added per applicant, and dates can only be spread over a history that
 * exists.
 */
import type { Identifier } from "@/base-models/values";
import { maskedCard } from "../../data/cards";
import { contents, keep } from "../../data/contents";
import { day } from "../../data/dates";
import { local, localCurrency } from "../../data/market";
import { identifier, parties } from "../../data/parties";
import { type User, users } from "../../data/users";
import { productGroups } from "../../products/data/product-catalogue";
import { findOrRefuse } from "../../server/records";
import type { Visit } from "../../server/session";
import { seed } from "../../server/state";
import { checklistOf, documentsOf, keepDocuments } from "./documents";
import { type Decision, proceed, take } from "./progress";
import { addApplicant, keepRecords, openSubmission, type Submission } from "./submissions";

/**
 * Only `product` is required. Without `by`, the user "retail" applies. `accountId` and `since`
 * have no effect without `daysAgo`, because `make` returns before it reads them.
 */
interface Sample {
  product: string;
  offerId?: string;
  /** The user who applies, and the co-applicant: a customer, or a person whom the bank doesn't know yet. */
  by?: string;
  with?: keyof typeof parties | { firstName: string; lastName: string };
  /** The records that its steps have sent, by address. */
  sent?: Record<string, object>;
  /** True if the required documents are included. */
  papers?: boolean;
  /** True if the applicant isn't a customer yet. */
  isNew?: boolean;
  /** Days since it was submitted. Missing for drafts. */
  daysAgo?: number;
  /** The account that was opened for it. */
  accountId?: Identifier;
  /** Records that were sent after the application, by address. */
  since?: Record<string, object>;
}

/**
 * Returns an object keyed by step address, so that it can serve as `sent` or be spread into it
 * beside other steps. `bought` goes inside the loan record itself. For example, `loan(2_00_000, 1,
 * 6, "TRAVEL")` asks for 200,000 over 1 year and 6 months.
 */
const loan = (amount: number, years: number, months: number, purpose: string, bought: object = {}) => ({
  loanApplications: { requestedAmount: local(amount), requestedTenure: { years, months }, purpose: { code: purpose }, ...bought },
});

const decided = (status: Decision["status"]) => ({ offerDecision: { status } });
/**
 * Spread after `decided("ACCEPTED")` in the travel loan: the order of the keys is the order in
 * which the records are sent, so the decision comes first and these three follow.
 */
const arranged = { repayment: {}, fees: {}, configuration: { statementRequired: false } };
const home = { line1: "14 Lake View Road", line2: "Kothrud", city: "Pune", state: "MH", country: "IN", postalCode: "411038" };
const chosen = {
  cardDeliveryMode: "HOME",
  cardDeliveryAddress: home,
  pinDeliveryMode: "BRANCH",
  pinDeliveryBranch: "1001",
  pinDeliveryAddress: { line1: "12 Station Road", city: "Pune", state: "MH", country: "IN", postalCode: "411001" },
  statementDeliveryMode: "BOTH",
};

/**
 * The outer key is the step's address. Spread next to a loan, it gives the sample two records:
 * `loanApplications` and `insurance`.
 */
const cover = {
  insurance: {
    firstName: "Asha",
    lastName: "Verma",
    applicantRole: "Applicant",
    policyName: "Loan Protection",
    insuranceDetails: { premiumAmount: local(4550), periodicity: "Monthly" },
  },
};

/**
 * An entry of the `addOnCardHolders` list, not an applicant of the submission, so `bring` adds no
 * documents for her.
 */
const daughter = {
  partyId: { value: "41200099", displayValue: "41200099" },
  applicantDTO: { personalInfo: { salutation: "MS", firstName: "Mira", middleName: "Anand", lastName: "Verma" } },
};

/** Applications in every state, most of them Asha Verma's. The first ones come last in her list. */
const samples: Sample[] = [
  {
    product: "PGTD1",
    offerId: "OF301",
    sent: {
      "depositApplications/account": {
        requestedAmount: local(1_50_000).amount,
        currency: localCurrency(),
        requestedTenure: { years: 0, months: 6 },
        frequency: "MATURITY",
      },
    },
    daysAgo: 153,
    accountId: identifier("D4132"),
  },
  { product: "PGSAV1", offerId: "OF101", daysAgo: 90, accountId: identifier("A4122") },
  {
    product: "PGCC1",
    offerId: "OF401",
    papers: true,
    daysAgo: 47,
    accountId: maskedCard("5100000000004147"),
    since: { deliveryPreferences: chosen },
  },
  {
    product: "PGPL1",
    offerId: "OF502",
    sent: loan(2_00_000, 1, 6, "TRAVEL"),
    papers: true,
    daysAgo: 45,
    accountId: identifier("100150004150"),
    since: { ...decided("ACCEPTED"), ...arranged },
  },
  {
    product: "PGPL1",
    offerId: "OF501",
    sent: loan(8_00_000, 5, 0, "RENOVATION"),
    papers: true,
    daysAgo: 30,
    since: decided("REJECTED"),
  },
  {
    product: "PGAUTO2",
    offerId: "OF601",
    sent: loan(4_00_000, 3, 0, "MV_USED", { vehicleDetails: { purchasePrice: local(5_00_000) } }),
    with: { firstName: "Anand", lastName: "Verma" },
    daysAgo: 12,
  },
  { product: "PGCC1", by: "saver", offerId: "OF403", papers: true, daysAgo: 10 },
  { product: "PGCC1", offerId: "OF402", sent: { addOnCardHolders: [daughter] }, papers: true, daysAgo: 9 },
  {
    product: "PGPL1",
    offerId: "OF501",
    sent: loan(3_00_000, 2, 0, "EDUCATION"),
    isNew: true,
    with: "ravi",
    papers: true,
    daysAgo: 8,
    since: decided("ACCEPTED"),
  },
  {
    product: "PGHL1",
    sent: loan(45_00_000, 20, 0, "HOME_PURCHASE", { propertyDetails: { purchasePrice: local(60_00_000) } }),
    papers: true,
    daysAgo: 6,
  },
  {
    product: "PGAUTO1",
    offerId: "OF602",
    sent: { ...loan(9_00_000, 5, 0, "MV_NEW", { vehicleDetails: { purchasePrice: local(11_00_000) } }), ...cover },
    with: "ravi",
    papers: true,
    daysAgo: 4,
  },
  { product: "PGPL1", offerId: "OF502", sent: loan(1_50_000, 1, 0, "MEDICAL"), daysAgo: 2 },
  { product: "PGPAY1", sent: { loanApplications: { requestedAmount: local(20_000) } }, daysAgo: 1 },
  { product: "PGPL1", by: "saver", with: "asha", sent: loan(5_00_000, 3, 0, "RENOVATION") },
  { product: "PGCC1", offerId: "OF402" },
  { product: "PGSAV1", offerId: "OF102" },
];

/** Adds the required documents of every applicant. */
function bring(submission: Submission): void {
  for (const applicant of submission.applicants)
    for (const { category, type: types } of checklistOf(submission, applicant))
      for (const { type, description, documentNature } of types)
        if (documentNature === "MANDATORY") {
          const name = `${description.toLowerCase()}.png`;
          // Every document gets the content of the first stored file, so `contents` must not be
          // empty here. The owner is that of the submission, for a co-applicant's documents too.
          const { contentId } = keep(submission.owner, name, "image/png", Buffer.from(contents[0]!.content, "base64"));
          const applicantId = applicant.applicantId.value;
          // Passes the whole list, read again in each round, so that it includes the documents
          // added before. `applicantId` tells whose document it is.
          keepDocuments(submission, [
            ...documentsOf(submission),
            { contentId, categoryId: category, documentType: type, documentName: name, applicantId },
          ]);
        }
}

function make({ product, offerId, by = "retail", with: other, sent = {}, papers, isNew = false, daysAgo, accountId, since = {} }: Sample) {
  const user: User = findOrRefuse(users, by, "userName");
  const group = findOrRefuse(productGroups, product);
  const submission = openSubmission({ session: { user } } as unknown as Visit, {
    productGroupCode: product,
    offerId,
    productGroupName: group.description,
    productClass: group.allowedProductClassName,
    productSubClass: group.productTypeConstants,
  });
  // Replaces the current time that `openSubmission` has set; drafts count as one day old. `keptOn`
  // stays as it is, so the 30 days after which a draft is deleted run from now.
  submission.createdOn = day(-(daysAgo ?? 1));
  // `newApplicant` has to be set after the call: `addApplicant` makes it false for anyone with a
  // party. The user must also be added first, since the first applicant counts as the primary one.
  addApplicant(submission, "APPLICANT", user.party).newApplicant = isNew;
  // A string is a key of `parties`, and that person's known data is filled in. An object only
  // gives a name: the applicant gets a number of their own, has no `partyId` and stays new.
  if (typeof other === "string") addApplicant(submission, "CO_APPLICANT", parties[other]);
  else if (other) addApplicant(submission, "CO_APPLICANT").personalInfo = { ...other };
  for (const [step, record] of Object.entries(sent)) keepRecords(submission, step, record);
  if (papers) bring(submission);
  // Compares with undefined so that 0 would still mean submitted today.
  if (daysAgo === undefined) return;
  take(submission, accountId);
  // `proceed` runs after every record, so the application moves on with one more record each time
  // instead of with all of them at once.
  for (const [step, record] of Object.entries(since)) {
    keepRecords(submission, step, record);
    proceed(submission);
  }
  spread(submission, daysAgo);
  proceed(submission); // backdated, the overnight work is done now
  // Dates any changes that the last step has added. Those dated before keep their dates, because
  // `spread` counts from the oldest change.
  spread(submission, daysAgo);
}

/** Backdates the history: one step every other day. */
const spread = ({ applications }: Submission, daysAgo: number) =>
  applications[0]!.history.toReversed().forEach((change, at) => {
    // `toReversed` copies the list but not its entries, so the history stays latest first while
    // its changes are dated in place. The oldest has `at` 0. With `daysAgo` 4, the changes fall 4
    // days ago, 2 days ago and today; `Math.min` keeps later ones on today, not in the future.
    change.statusUpdatedOn = day(Math.min(2 * at - daysAgo, 0));
  });

// Has to stay below `spread`: `make` uses that constant, which can't be read before its
// declaration has run.
seed(() => samples.forEach(make));

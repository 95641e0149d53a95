/*
 * Keeps the income, expenses, assets and debts that an applicant states, and checks that nothing
 * mandatory is missing. One builder turns the description of a kind into resources that read, add,
 * change and remove its records, so the four kinds differ only in names, types, members and
 * limits. Records are stored by kind and applicant, and each carries the number of an employment,
 * which must exist before a record can be added. The validation at the end compares these records
 * with the template for the type of each current employment.
 */
import type { Amount } from "@/base-models/values";
import { currencies } from "../data/forex";
import { digits } from "../server/digits";
import { enumeration } from "../server/lookup";
import { discard, findOrRefuse, pick } from "../server/records";
import { refuse, say } from "../server/refusal";
import { type Area, get, post, put, remove } from "../server/resource";
import type { Fields } from "../server/shape";
import { describedTemplate, templateOf } from "./data/financial-templates";
import { knownTypes, type OfferedList, offeredTypes } from "./data/offered-types";
import { type Applicant, applicantOf, keepRecords, ofSubmission, recordsOf, type Submission, submissionOf } from "./data/submissions";
import { employmentsOf } from "./employments";

export interface Finance {
  id: string;
  /** The employment that it belongs to. */
  profileId: string;
  type: string;
}

/** Some markets send the description under a misspelled name. */
const described = { "financialParameterDescription?": "text", "finacialParameterDescription?": "text" } as const;

const below = "submissions/{submissionId}/applicants/{applicantId}/financialProfile";

/**
 * If nothing has been stated yet, this is a new empty array that isn't stored, so whoever adds a
 * record has to write the list back. Changing a record doesn't write back: it relies on getting
 * the stored records here, not copies.
 */
const financesOf = (submission: Submission, list: string, applicant: Applicant): Finance[] =>
  recordsOf<Finance[]>(submission, `financialProfile/${list}`, applicant) ?? [];

interface Kind {
  /** Member names: of the list, of a record that is sent, and of the response with its number. Some kinds have no such response. */
  names: [many: string, sent: string, answered?: string];
  /**
   * Selects the list of types on offer that a record's type must be in.
   */
  types: OfferedList;
  /**
   * Members that only this kind has. They are merged last into the schema of a record, after the
   * number, type and share.
   */
  takes: Fields;
  /** The names of two amounts, and the refusal if the second exceeds the first. The bank compares whole units only. */
  bounds?: [most: string, amount: string, refusal: string];
  /**
   * Name of the optional member with the applicant's percentage.
   */
  share: string;
}

/** Resources for one kind of finances, such as income. They belong to an employment, and each record is sent by itself. */
function list(name: string, { names: [many, sent, answered], types, takes, bounds, share }: Kind): Area {
  const address = `${below}/${name}` as const;
  // Adding and changing both run this before they touch the stored list, so a refused record
  // leaves everything as it was.
  const check = (record: Record<string, unknown>) => {
    if (!offeredTypes[types].includes(`${record.type}`)) refuse("PERN_FIN_0001", say`The bank doesn't offer the type "${record.type}".`);
    // Cuts off the fraction. A net amount of 1000.90 passes with a gross amount of 1000.10,
    // because both count as 1000, but 1001 is refused.
    const whole = (member: string) => Math.trunc(Number((record[member] as Amount).amount));
    if (bounds && whole(bounds[1]) > whole(bounds[0])) refuse("PERN_FIN_0002", bounds[2]);
    const part = record[share];
    // The range is negated as a whole so that text that isn't a number is refused too: comparisons
    // with NaN are false. A share of 0 is refused, while 0.5 and 100 pass.
    if (part !== undefined && !(Number(part) > 0 && Number(part) <= 100))
      refuse("PERN_FIN_0003", "A share must be above 0% and no more than 100%.");
  };
  const body = { profileId: "text", [sent]: { "id?": "text", type: "text", [`${share}?`]: "number", ...takes } } as const;
  // Destructuring makes a copy without the employment's number, so the stored record keeps it for
  // later filtering.
  const withoutProfile = ({ profileId, ...record }: Finance) => record;
  // Incomes answer with the number under "incomeDetail". Expenses and assets have no third name
  // and answer with an empty object.
  const numbered = (record: Finance) => (answered ? { [answered]: pick(record, "id") } : {});
  // The record's key is computed from the kind, so the compiler can't find it in the body. The
  // schema requires the member, which is why the assertion holds.
  const recordOf = (body: object) => (body as Record<string, Record<string, unknown>>)[sent]!;
  return [
    get(`${address}?profileId={profileId}`, ({ submissionId, applicantId, profileId, visit }) => {
      const submission = submissionOf(visit, submissionId);
      const records = financesOf(submission, name, applicantOf(submission, applicantId));
      return { [many]: records.filter((record) => record.profileId === profileId).map(withoutProfile) };
    }),
    post(address, body, ({ submissionId, applicantId, visit, body }) => {
      const submission = submissionOf(visit, submissionId);
      const applicant = applicantOf(submission, applicantId);
      // Refuses a number that isn't one of this applicant's employments, so that no record is
      // stored for an employment that doesn't exist.
      const { id: profileId } = findOrRefuse(employmentsOf(submission, applicant), `${body.profileId}`);
      check(recordOf(body));
      // The order matters: the new number comes after the caller's members and replaces an id that
      // was sent along.
      const record = { ...recordOf(body), id: digits(8), profileId } as Finance;
      keepRecords(submission, `financialProfile/${name}`, [...financesOf(submission, name, applicant), record], applicant);
      return numbered(record);
    }),
    put(`${address}/{id}`, body, ({ submissionId, applicantId, id, visit, body }) => {
      const submission = submissionOf(visit, submissionId);
      const record = findOrRefuse(financesOf(submission, name, applicantOf(submission, applicantId)), id);
      check(recordOf(body));
      // Alters the stored record in place. Members that the body lacks keep their values, and the
      // id comes last so that the body can't renumber the record. The body's profileId isn't
      // applied, so the record stays with its employment.
      return numbered(Object.assign(record, recordOf(body), { id }));
    }),
    remove(`${address}/{id}?profileId={profileId}`, ({ submissionId, applicantId, id, visit }) => {
      const submission = submissionOf(visit, submissionId);
      discard(financesOf(submission, name, applicantOf(submission, applicantId)), id);
    }),
  ];
}

/** An applicant's income, expenses, assets and debts. */
export default [
  ofSubmission([
    list("incomes", {
      names: ["incomeDetails", "incomeDetailsDTO", "incomeDetail"],
      types: "financialIncomeTypes",
      takes: {
        grossAmount: "amount",
        netAmount: "amount",
        frequency: "text",
        ...described,
      },
      bounds: ["grossAmount", "netAmount", "Net income entered cannot be greater than gross income"],
      share: "ownershipPercentage",
    }),
    list("expenses", {
      names: ["expenses", "expense"],
      types: "financialExpenseTypes",
      takes: { amount: "amount", frequency: "text", ...described },
      share: "applicantPercentage",
    }),
    list("assets", {
      names: ["assetDetails", "assetDetails"],
      types: "financialAssetTypes",
      takes: { value: "amount", "financialParameterDescription?": "text" },
      share: "ownershipPercentage",
    }),
    list("liabilities", {
      names: ["liabilityDetails", "liabilityDetails", "liabilityDetails"],
      types: "financialLiabilityTypes",
      takes: {
        original: "amount",
        outstanding: "amount",
        "repaymentFrequency?": "text",
        ...described,
      },
      bounds: ["original", "outstanding", "Outstanding value entered cannot be greater than original"],
      share: "ownershipPercentage",
    }),
    get("submissions/{submissionId}/applicants/{applicantId}/financialParameter?employmentType={type}", ({ type }) =>
      describedTemplate(type),
    ),
    get(`${below}/validateFinancials`, ({ submissionId, applicantId, visit }) => {
      const submission = submissionOf(visit, submissionId);
      const applicant = applicantOf(submission, applicantId);
      // Only employments without an end date count. Past ones require no records.
      const missing = employmentsOf(submission, applicant)
        .filter(({ endDate }) => !endDate)
        .flatMap(({ id, type }) =>
          Object.values(templateOf(type)).flatMap(({ list, types, mandatory }) => {
            // Records count only for the employment that they were stated for, so the salary from
            // one job doesn't satisfy the template of another.
            const stated = financesOf(submission, list, applicant).filter(({ profileId }) => profileId === id);
            return mandatory.filter((code) => !stated.some((record) => record.type === code)).map((code) => knownTypes[types][code]);
          }),
        );
      if (missing.length) refuse("PERN_FIN_0004", say`Please also enter: ${missing.join(", ")}.`);
    }),
  ]),
  enumeration("currency", Object.fromEntries(currencies.map(({ code, description }) => [code, description]))),
  enumeration("frequency", ({ query }) => ({
    ...(query.get("for") !== "loanStatement" && { WEEKLY: "Weekly", FORTNIGHTLY: "Fortnightly" }),
    MONTHLY: "Monthly",
    QUARTERLY: "Quarterly",
    ANNUALLY: "Annually",
  })),
];

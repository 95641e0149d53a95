/*
 * Keeps the employments of an applicant and checks that they cover enough time. The client sends
 * the whole list at once, and records get their ids and status here. Incomes, expenses, assets and
 * liabilities refer to an employment by its id, so deleting one also removes those entries. Two
 * further checks deal with the history: one for a single start date, the other for all stored
 * employments.
 */
import { today } from "../server/clock";
import { digits } from "../server/digits";
import { enumeration } from "../server/lookup";
import { discard, findOrRefuse, pick } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, post, remove } from "../server/resource";
import { type Fields, listOf, oneOf, type Shaped } from "../server/shape";
import { employmentTypes } from "./data/employment-types";
import { refuseEntry, yearsAgo } from "./data/stays";
import { type Applicant, applicantOf, keepRecords, ofSubmission, recordsOf, type Submission, submissionOf } from "./data/submissions";

/**
 * The id is optional, because new employments are sent without one. A profileStatus is accepted
 * but replaced when the record is stored.
 */
const employment = {
  "id?": "text",
  type: "text",
  "status?": "text",
  "industry?": "text",
  "occupation?": "text",
  "department?": "text",
  "designation?": "text",
  "employeeId?": "text",
  "employerName?": "text",
  "employerAddress?": { country: "text", "state?": "text", city: "text", "postalCode?": "text", line1: "text", "line2?": "text" },
  "grossAnnualSalary?": "amount",
  "startDate?": "date",
  "contactDTOs?": listOf({ contactType: oneOf("WPH"), phone: { "areaCode?": "text", number: "text" } }),
  "endDate?": "date",
  "primary?": "flag",
  "profileStatus?": oneOf("CURRENT", "PREVIOUS"),
} as const satisfies Fields;

/**
 * Stored records always have an id, unlike those that are sent.
 */
export type Employment = Shaped<typeof employment> & { id: string };

/** An applicant's employments. Each has finances of its own. */
export const employmentsOf = (submission: Submission, applicant: Applicant): Employment[] =>
  recordsOf<Employment[]>(submission, "employments", applicant) ?? [];

function check({ type, status, startDate = "", endDate }: Shaped<typeof employment>): void {
  // The type decides which statuses are allowed, so it's looked up first, and an unknown type is
  // refused.
  const { statuses } = findOrRefuse(employmentTypes() as { code: string; statuses: { representation: string }[] }[], type, "code");
  if (status) findOrRefuse(statuses, status, "representation");
  // Dates are compared as text, which works because year, month and day come in that order. The
  // slice drops any time of day.
  if (startDate.slice(0, 10) > today()) refuse("PERN_PI_0101", "An employment can't begin in the future.");
  // Without a start date the comparison is with empty text, so any end date passes. Equal dates
  // pass as well.
  if (endDate && endDate < startDate) refuse("PERN_PI_0102", "An employment can't end before it starts.");
}

const below = "submissions/{submissionId}/applicants/{applicantId}/employments";

export default [
  ofSubmission([
    get(below, ({ submissionId, applicantId, visit }) => {
      const submission = submissionOf(visit, submissionId);
      return { employmentProfiles: employmentsOf(submission, applicantOf(submission, applicantId)) };
    }),
    // Takes the whole list, which replaces the previous one.
    post(below, { employmentDTOs: listOf(employment) }, ({ submissionId, applicantId, visit, body: { employmentDTOs: sent } }) => {
      const submission = submissionOf(visit, submissionId);
      const applicant = applicantOf(submission, applicantId);
      const before = employmentsOf(submission, applicant);
      sent.forEach(check);
      // Ids may only refer to employments that this applicant already has. New ones have to come
      // without an id.
      for (const { id } of sent) if (id) findOrRefuse(before, id);
      // None is refused just like two or more.
      if (sent.filter(({ primary }) => primary).length !== 1) refuse("PERN_PI_0103", "One of the employments must be the primary one.");
      // Known ids are kept, so that finances stay linked to their employment. The status follows
      // from the end date alone, whatever was sent.
      const records: Employment[] = sent.map((record) => ({
        ...record,
        id: record.id ?? digits(8),
        profileStatus: record.endDate ? "PREVIOUS" : "CURRENT",
      }));
      // Saved only after all checks, so a refused list leaves the previous one in place.
      keepRecords(submission, "employments", records, applicant);
      // The bank returns the last one first.
      return { employmentProfiles: records.toReversed().map((record) => pick(record, "id", "primary")) };
    }),
    remove(`${below}/{id}`, ({ submissionId, applicantId, id, visit }) => {
      const submission = submissionOf(visit, submissionId);
      const applicant = applicantOf(submission, applicantId);
      const employments = employmentsOf(submission, applicant);
      // If the primary employment was deleted, another takes over: the first without an end date,
      // or else the first in the list. This is undefined if none is left.
      const next = discard(employments, id).primary && (employments.find(({ endDate }) => !endDate) ?? employments[0]);
      if (next) Object.assign(next, { primary: true });
      // The only employment left is made current by clearing its end date. It may have been a past
      // one until now.
      if (employments.length === 1) Object.assign(employments[0]!, { endDate: undefined, profileStatus: "CURRENT" });
      for (const list of ["incomes", "expenses", "assets", "liabilities"]) {
        const address = `financialProfile/${list}`;
        // Entries of other employments stay. A list that was never recorded counts as empty.
        const rest = (recordsOf<{ profileId: string }[]>(submission, address, applicant) ?? []).filter(({ profileId }) => profileId !== id);
        keepRecords(submission, address, rest, applicant);
      }
    }),
    get(`${below}/validateStartDate?startDate={startDate}`, ({ startDate }) => {
      // A date such as 20230115 is turned into 2023-01-15 so that it can be compared as text;
      // other forms are left alone. A start exactly two years ago passes, and a later one asks for
      // the previous employment.
      if (startDate.replace(/^(\d{4})(\d\d)(\d\d)$/, "$1-$2-$3") > yearsAgo(2))
        refuseEntry("PERN_PI_0107", "Please enter your previous employment, too.");
      return { status: { result: "SUCCESSFUL" } };
    }),
    get(`${below}/validateEmployments`, ({ submissionId, applicantId, visit }) => {
      const submission = submissionOf(visit, submissionId);
      const employments = employmentsOf(submission, applicantOf(submission, applicantId));
      const since = yearsAgo(3);
      // One employment that began three years ago or earlier is enough. Those without a start date
      // don't count.
      if (!employments.some(({ startDate }) => startDate && startDate.slice(0, 10) <= since))
        refuse("PERN_PI_0104", "Please specify details of your employment for the last 3 years.");
      // Past employments have no finances.
      return { employmentProfiles: employments.filter(({ endDate }) => !endDate).map(({ id, type }) => ({ id, type })) };
    }),
  ]),
  by(
    "anyone",
    get("employmentTypes", () => ({ employmentTypes: employmentTypes() })),
  ),
  enumeration("employer", {
    ...Object.fromEntries(["Sample Textiles Ltd", "Malwa Cotton Mills", "Harbour Exports"].map((name) => [name, name])),
    OTHERS: "Others",
  }),
];

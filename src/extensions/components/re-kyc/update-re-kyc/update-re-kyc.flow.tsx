/*
 * Asks customers to confirm their KYC details, and sends the renewal with the current day. Opening
 * the form reads the details and the due state together, and the fields, the request and the
 * review rows build on that data. If the bank says that nothing is due, a notice replaces the form
 * and the submit button is hidden. An approver sees the same rows, filled from the stored request
 * and a new reading of the details.
 */
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { getDate } from "@/base-models/dates";
import { HideSubmit, Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { AnyOf } from "@/framework/elements/api/fields/any-of";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type Due, fetchDetails, fetchDue, type KycDetails, type KycDocuments, update, updateReKYC } from "./model";
import { nls } from "./texts";

const { label: labels } = nls;

const answers = [
  { value: "same", label: labels.same },
  { value: "documents", label: labels.documents },
] as const;

/**
 * The names match the members of the request, so this one list yields both the date fields and the
 * review rows, in the same order.
 */
const documents: [keyof KycDocuments, string][] = [
  ["datObtFrIdProof", labels.idProof],
  ["datObtFrAddProof", labels.addressProof],
  ["datObtNewPhotoGraph", labels.photograph],
];

/**
 * Returns a new record each time, as its members are spread into the form's values and, for
 * unchanged documents, into the request.
 */
const none = (): KycDocuments => ({ datObtFrIdProof: "", datObtFrAddProof: "", datObtNewPhotoGraph: "" });

/**
 * The due date is optional because approvers' rows are built without it.
 */
const rowsOf = (details: KycDetails, { dueOn }: Partial<Due> = {}) => [
  { label: labels.customerId, value: details.customerId },
  { label: labels.name, value: details.name },
  { label: labels.birthDate, value: details.birthDate },
  { label: labels.address, value: details.address },
  { label: labels.mobile, value: details.mobileNumber },
  { label: labels.email, value: details.email },
  { label: labels.dueOn, value: dueOn },
];

/** Renews a customer's KYC. The customer confirms the stored details, or enters the days on which the bank received new documents. */
export default flow({
  transactionName: labels.statusHead,
  initialValues: () => ({
    known: reading(async () => {
      // Both calls start at once. If either fails, the whole reading fails, so the form never
      // appears with only half of its data.
      const [details, due] = await Promise.all([fetchDetails(), fetchDue()]);
      return { details, due };
    }),
    answer: "" as "same" | "documents" | "",
    ...none(),
  }),
  // A result that is already there is kept, so the bank isn't asked again.
  opened: ({ known }) => known.value || known.read(),
  endpoint: () => [update],
  fields: (entered) => (
    <Loaded needed reading={entered.known}>
      {({ details, due }) =>
        due.isDue !== false ? (
          <>
            <PageSection>
              <p>{labels.intro}</p>
              <Rows rows={rowsOf(details, due)} />
              <p>{labels.outdated}</p>
            </PageSection>
            <FormSection>
              <RadioField label={labels.changes} required options={answers} {...field(entered, "answer")} />
            </FormSection>
            {entered.answer === "documents" && (
              <FormSection heading={labels.documentsHead}>
                <AnyOf missing={labels.oneDocument}>
                  {documents.map(([name, label]) => (
                    <DateField key={name} label={label} max={getDate()} {...field(entered, name)} />
                  ))}
                </AnyOf>
              </FormSection>
            )}
          </>
        ) : (
          <>
            <EmptyState title={labels.notDue} />
            <HideSubmit />
          </>
        )
      }
    </Loaded>
  ),
  // The dates count only if the answer is still "documents". Someone who enters a date and then
  // switches to "same" sends three empty strings, though the form still holds the date. The
  // customer ID comes from the reading, which must therefore have finished before this runs.
  request: ({ known, answer, datObtFrIdProof, datObtFrAddProof, datObtNewPhotoGraph }) => ({
    sessionContext: { userId: known.value!.details.customerId },
    reKYCSubDat: getDate("ISO_DATE"),
    ...(answer === "documents" ? { datObtFrIdProof, datObtFrAddProof, datObtNewPhotoGraph } : none()),
  }),
  reviewData: async () => ({ details: await unlessFailed(fetchDetails) }), // approvers can decide without them
  // The ID from the request comes first, so that it remains if the details couldn't be read.
  // Spreading undefined adds nothing, and the other rows then have no value.
  rows: (given, { details }) => [
    ...rowsOf({ customerId: given.sessionContext.userId, ...details }),
    { heading: labels.documentsHead },
    ...documents.map(([name, label]) => ({ label, value: given[name] })),
  ],
  send: updateReKYC,
  confirmation: { successMessage: labels.confirmMessage },
});

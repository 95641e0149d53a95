/*
 * Configures the maintenance flow of a biller, from the form through the review to the
 * confirmation. One form object feeds the fields; sentOf turns it into the request, and the review
 * turns that request back into a form with formOf to build its rows. A missing ID marks a new
 * biller throughout, and that decides what is read at the start and which message ends the flow.
 */
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format } from "@/base-models/formatters";
import { Help } from "@/framework/elements/api/display/help";
import { type Option, optionsOf } from "@/framework/elements/api/display/options";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import type { Row } from "@/framework/elements/api/display/rows";
import { StoredPicture } from "@/framework/elements/api/display/stored-picture";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { countryName } from "@/framework/elements/api/places/postal-address";
import { nls } from "../biller-onboarding.texts";
import {
  type BillerForm,
  deleteBiller,
  fetchBillerDetails,
  fetchPaymentMethods,
  formOf,
  newBiller,
  oneBiller,
  saveBiller,
  sentOf,
} from "../model";
import { BillerFields } from "./biller-fields";

const { heading, labels, paymentTerms, messages } = nls;

interface Params {
  /** The biller to show. If it's missing, the form is for a new one. */
  billerId?: string;
}

/**
 * A newly chosen file wins over the stored picture and is shown by its name. Without a file, the
 * stored picture is shown by its ID, and without either the row has no picture to show.
 */
const picture = (label: string, id: string | null, [file]: readonly File[]): Row => ({
  label,
  value: file ? file.name : id && <StoredPicture id={id} name={label} />,
});

/**
 * Rows with options hold a code that the options put into words, such as PRESENTMENT_PAYMENT for
 * "Presentment and Payment". The methods may be missing, if their list couldn't be read. A label
 * without a maximum length, such as a new date, adds no text for it.
 */
const rowsOf = (biller: BillerForm, methods?: readonly Option[]): SectionedRows => [
  { heading: heading.billerdetails },
  { label: labels.billerName, value: biller.name },
  { label: labels.billerId, value: biller.id },
  { label: labels.billerType, value: biller.type, options: optionsOf(nls.types) },
  { label: labels.billerCategory, value: biller.categoryName },
  { label: labels.billerCurrency, value: biller.currency },
  { label: labels.billerStatus, value: biller.status, options: optionsOf(nls.statuses) },
  picture(labels.billerImage, biller.sampleBill, biller.sampleFile),
  picture(labels.billerLogo, biller.logo, biller.logoFile),
  { heading: heading.billerAddress },
  { label: labels.address1, value: [biller.address.line1, biller.address.line2, biller.address.line3] },
  { label: labels.city, value: biller.address.city },
  { label: labels.state, value: biller.address.state },
  { label: labels.country, value: biller.address.country && countryName(biller.address.country) },
  { label: labels.zipCode, value: biller.address.zipCode },
  { label: labels.billerLocation, value: biller.areaName },
  { heading: heading.specifications },
  ...biller.specifications.map(({ label, datatype, requirement, maxLength }) => ({
    label,
    value: [nls.datatypes[datatype], nls.requirement[requirement], maxLength && `${nls.billerSpecification.maxLength} ${maxLength}`],
  })),
  { heading: heading.paymentTerms },
  { label: paymentTerms.paymentAllowed, value: biller.allowed, options: optionsOf(nls.allowed) },
  { label: paymentTerms.paymentMethods, value: biller.methods, options: methods },
  { label: paymentTerms.accountNumber, value: biller.accountNumber },
  { label: paymentTerms.bufferDays, value: biller.autoPayBufferDays },
  { label: labels.validationType, value: biller.validationType, options: optionsOf(nls.validations) },
  { label: labels.validationUrl, value: biller.validationUrl },
];

/** Adds, shows, changes and deletes a biller, for the bank's staff. */
export default maintenance({
  headings: { CREATE: heading.billerCreateTransaction, EDIT: heading.billerUpdateTransaction, VIEW: heading.billerOnboarding },
  review: "review-biller",
  banner: messages.reviewDetails,
  // Without an ID nothing is read and the form starts from newBiller. With one, this returns a
  // function, so the call isn't made until that function is run.
  read: ({ billerId }: Params) => billerId && (() => fetchBillerDetails(billerId)),
  request: sentOf,
  // The assertion needs an ID in the parameters, so this suits a change and not a new biller, for
  // which nothing is stored yet.
  before: ({ billerId }) => fetchBillerDetails(billerId!),
  initialValues: newBiller,
  // The form's id becomes the billerId parameter of the endpoint.
  endpoint: ({ id: billerId }) => [oneBiller, { billerId }],
  isNew: ({ id }) => !id,
  // The request for a change carries no type, so the type comes from the request if it's there,
  // then from the biller at hand, and as a last resort from a new reading. A change of biller 303,
  // for example, is sent without a type and still shows one in the review.
  reviewData: async ({ billerId, type }, biller) => ({
    type: type ?? (biller ?? (await fetchBillerDetails(billerId!))).type,
    methods: await unlessFailed(fetchPaymentMethods),
  }),
  // The type comes after the spread so that it replaces whatever formOf made of a request without
  // one.
  rows: (sent, { type, methods }) => rowsOf({ ...formOf(sent), type }, methods),
  send: saveBiller,
  // The answer may have no biller, in which case there is no reference number. A new biller gets
  // no message from here, since spreading false adds nothing.
  confirmation: ({ biller }, _biller, { isNew }) => ({
    hostReferenceNumber: biller?.id,
    ...(!isNew && { successMessage: { AUTO_AUTH: messages.updated } }),
  }),
  actions: ({ id, name: billerName }) => [
    {
      label: heading.transactionDeleteName,
      final: true,
      question: format(labels.deleteBillerMsg, { billerName }),
      transactionName: heading.transactionDeleteName,
      messages: { AUTO_AUTH: messages.deleted },
      // Deleting needs a stored biller, hence the assertion that the ID is there.
      onClick: () => deleteBiller(id!),
    },
  ],
  // The form object itself is passed on, not a copy, because the fields write into it.
  fields: (biller) => (
    <Help topic="biller-create">
      <BillerFields biller={biller} />
    </Help>
  ),
});

/*
 * Prepares the review, the confirmation rows and the request for adding a biller and for changing
 * one that was added before. The entered details hold only IDs and flags stored as text, so
 * reviewData first looks up the matching names, and rows then combines both into what the customer
 * sees. Whether billerRegistrationId is set decides between the two cases throughout: the title,
 * the banner, the earlier state and the call that is sent.
 */
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { unlessLate } from "@/base-models/calls/unless-late";
import type { Answer } from "@/base-models/request";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import {
  type Bill,
  type BillerRegistration,
  fetchBillerRegistration,
  type RegisterBillerDetails,
  registerBiller,
  updateBiller,
} from "@/records/biller-registrations";
import { type Biller, fetchBiller, fetchBillerArea, fetchBillerCategory } from "@/records/billers";
import { areaText } from "./area-text";
import { relationshipRows } from "./identifiers";
import { nls } from "./register-biller.texts";
import { registrationOutcome, registrationRows } from "./remove-biller";
import { setUpRows } from "./setup";

const { heading, labels, messages } = nls;

/** The names for a registration, which itself only contains IDs. */
interface Named {
  biller: Biller;
  categoryName?: string;
  place?: string;
  /** The bill that is already presented. */
  bill?: Bill;
}

/**
 * Runs the lookups at the same time. The biller is indispensable, as its name and type shape the
 * rows, so a failure of fetchBiller rejects the whole review. The other results may be undefined,
 * which leaves their rows without a value. A new registration has no ID and therefore no bill to
 * look up.
 */
async function reviewData({ billerId, category, location, billerRegistrationId: id }: RegisterBillerDetails): Promise<Named> {
  const [biller, found, place, registration] = await Promise.all([
    fetchBiller(billerId),
    unlessLate(() => fetchBillerCategory(category.id)),
    unlessLate(() => fetchBillerArea(location.id).then(areaText)),
    id ? unlessFailed(() => fetchBillerRegistration(id)) : undefined,
  ]);
  return { biller, categoryName: found?.name, place, bill: registration?.ebill };
}

/**
 * The request holds these flags as text. Readers have to compare them with "true", because the
 * text "false" is itself truthy.
 */
const flag = (value: boolean) => (value ? "true" : "false");

/** Converts a registration to the form in which it's sent to the bank. */
export function detailsOf({ id, autopay, schedulePayment, category, ...registration }: BillerRegistration): RegisterBillerDetails {
  // The fields are picked by name, so anything else in the registration, such as its current bill,
  // stays out of the request. The category must be present, or reading its ID throws.
  const { billerId, billerNickName, customerName, location, relationshipDetails, autopayInstructions, billerType } = registration;
  return {
    billerRegistrationId: id,
    billerId,
    billerNickName,
    customerName,
    category: { id: category!.id },
    location,
    autopay: flag(autopay),
    schedulePayment: flag(schedulePayment),
    relationshipDetails,
    autopayInstructions,
    billerType,
  };
}

/**
 * Auto pay takes precedence over a schedule. With autopay "false" and schedulePayment "true",
 * setUpRows gets "schedulePayment"; if neither is "true", it gets false and adds no rows.
 */
const rows = (details: RegisterBillerDetails, { biller, categoryName, place, bill }: Named): SectionedRows => [
  { label: labels.billerCategory, value: categoryName },
  { label: labels.billerLocation, value: place },
  { label: labels.billerName, value: biller.name },
  { label: labels.billerType, value: nls.billerType[details.billerType] },
  { label: labels.billerNickname, value: details.billerNickName },
  { label: labels.customerName, value: details.customerName },
  ...relationshipRows(details.relationshipDetails, biller),
  ...setUpRows(
    details.autopayInstructions,
    details.autopay === "true" ? "autopay" : details.schedulePayment === "true" && "schedulePayment",
    bill,
  ),
];

/** The review and the request that new and changed registrations have in common. */
export const registrationReview = {
  ...registrationOutcome,
  // The title is also the key under which registrationOutcome finds the success message, so both
  // have to use the same headings.
  transactionName: (details: RegisterBillerDetails) => (details.billerRegistrationId ? heading.updteBiller : heading.addBiller),
  review: "review-register-biller",
  banner: (details: RegisterBillerDetails) => (details.billerRegistrationId ? messages.reviewUpdateMsg : messages.reviewMsg),
  reviewData,
  // Gives false for a new registration. Otherwise the stored registration is read and brought into
  // the same form as the entered details, so that rows can handle either.
  before: async ({ billerRegistrationId: id }: RegisterBillerDetails) => !!id && detailsOf(await fetchBillerRegistration(id)),
  rows,
  // registrationRows expects real booleans. Given the text "false", it would label the row as auto
  // pay.
  confirmRows: ({ billerNickName, autopay, schedulePayment }: RegisterBillerDetails, { biller, categoryName }: Named) =>
    registrationRows({ billerNickName, autopay: autopay === "true", schedulePayment: schedulePayment === "true" }, biller, categoryName),
  send: (details: RegisterBillerDetails): Promise<Answer> =>
    details.billerRegistrationId ? updateBiller(details) : registerBiller(details),
};

import type { Answer } from "@/framework/base-models/request";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import {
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
import { registrationOutcome } from "./remove-biller";
import { setUpRows } from "./setup";

const { heading, labels, messages } = nls;

/** What is reviewed: the request, with the names of what it only has the ids of. */
export interface RegistrationRequest {
  details: RegisterBillerDetails;
  biller: Biller;
  category?: string;
  location?: string;
  /** An approver may be asked whether a registration is to go. */
  deleted?: boolean;
}

/** A request that waits for an approver. One to delete a registration only names it. */
async function kept(stored: object): Promise<RegistrationRequest> {
  const sent = stored as Partial<RegisterBillerDetails>;
  const deleted = !sent.billerId;
  const details = deleted ? detailsOf(await fetchBillerRegistration(sent.billerRegistrationId!)) : (sent as RegisterBillerDetails);
  const [biller, category, area] = await Promise.all([
    fetchBiller(details.billerId),
    fetchBillerCategory(details.category.id),
    fetchBillerArea(details.location.id),
  ]);
  return { details, biller, category: category.name, location: areaText(area), deleted };
}

const flag = (value: boolean) => (value ? "true" : "false");

/** A registration as the bank takes it back. */
export function detailsOf({ id, autopay, schedulePayment, category, ...registration }: BillerRegistration): RegisterBillerDetails {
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

const nameOf = ({ details, deleted }: RegistrationRequest) =>
  deleted ? heading.deleteBiller : details.billerRegistrationId ? heading.updteBiller : heading.addBiller;

const rows = ({ details, biller, category, location, deleted }: RegistrationRequest): SectionedRows => [
  deleted && { heading: heading.deleteBiller },
  { label: labels.billerCategory, value: category },
  { label: labels.billerLocation, value: location },
  { label: labels.billerName, value: biller.name },
  { label: labels.billerType, value: nls.billerType[details.billerType] },
  { label: labels.billerNickname, value: details.billerNickName },
  { label: labels.customerName, value: details.customerName },
  ...relationshipRows(details.relationshipDetails, biller),
  ...setUpRows(
    details.autopayInstructions,
    details.autopay === "true" ? "autopay" : details.schedulePayment === "true" && "schedulePayment",
  ),
];

/** The review that new and changed registrations share, and its call. */
export const registrationReview = {
  ...registrationOutcome,
  transactionName: nameOf,
  review: "review-register-biller",
  banner: ({ details }: RegistrationRequest) => (details.billerRegistrationId ? messages.reviewUpdateMsg : messages.reviewMsg),
  kept,
  before: async ({ details, deleted, ...request }: RegistrationRequest) =>
    !!details.billerRegistrationId &&
    !deleted && { ...request, details: detailsOf(await fetchBillerRegistration(details.billerRegistrationId)) },
  rows,
  send: ({ details }: RegistrationRequest): Promise<Answer> =>
    details.billerRegistrationId ? updateBiller(details) : registerBiller(details),
};

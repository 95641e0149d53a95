/*
 * Makes the calls and the table columns for credit card registrations, standing instructions and
 * payments. The customers and the standing instructions each have a fetch and a download that send
 * the same dates to the same URL, so that the file matches the list. Pending registrations come
 * from the customers' URL too, but are selected by status, and validateCards patches that same
 * resource.
 */
import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import type { Column } from "@/framework/elements/api/display/columns";
import type { RegisteredCard } from "@/records/credit-cards";
import { nls } from "./registrations.texts";

const { creditcard: labels } = nls;

/** The period of the registrations that staff search for. */
export interface CardPaymentPeriod {
  /**
   * Both dates go into the query as they are, without being parsed or compared here.
   */
  fromDate: string;
  toDate: string;
}

const version = "cz/v1";
const customers = "creditCardRegistrations/customers";
const instructions = "creditCardRegistrations/standingInstructions";

/**
 * Takes the two dates out of the period, so that other members of the caller's object don't end up
 * in the query.
 */
export const fetchCustomers = ({ fromDate, toDate }: CardPaymentPeriod): Promise<readonly RegisteredCard[]> =>
  fetchList("registrations", { url: customers, query: { fromDate, toDate }, version });
export const downloadCustomers = ({ fromDate, toDate }: CardPaymentPeriod): Promise<void> =>
  baseService.downloadFile({ url: customers, query: { fromDate, toDate, media: "text/csv" }, version });

export const fetchInstructions = ({ fromDate, toDate }: CardPaymentPeriod): Promise<readonly RegisteredCard[]> =>
  fetchList("registrations", { url: instructions, query: { fromDate, toDate }, version });
export const downloadInstructions = ({ fromDate, toDate }: CardPaymentPeriod): Promise<void> =>
  baseService.downloadFile({ url: instructions, query: { fromDate, toDate, media: "text/csv" }, version });

/**
 * Sends no dates, so the request isn't limited to a period.
 */
export const fetchPending = (): Promise<readonly RegisteredCard[]> =>
  fetchList("registrations", { url: customers, query: { status: "PENDING" }, version });
/**
 * Sends all the ids in a single request, so there is one answer for the whole batch.
 */
export const validateCards = (registrationIds: string[]): Promise<Answer> =>
  baseService.patch({ url: customers, version, body: { registrationIds } });

export interface Payment {
  creditCard: Identifier;
  customerName: string;
  accountId: Identifier;
  amount: Amount;
  date: string;
  hostReference: string;
  /**
   * Must be a key of paymentStatuses, so that each status has a text. A new status needs its text
   * there first.
   */
  status: keyof typeof nls.paymentStatuses;
}

export const fetchPayments = (): Promise<readonly Payment[]> =>
  fetchList("payments", {
    url: "creditCardRegistrations/payments",
    version,
  });
export const downloadPayments = (): Promise<void> =>
  baseService.downloadFile({ url: "creditCardRegistrations/payments?media=text/csv", version });

/** The columns of registrations that staff have yet to validate. */
export const pendingColumns: Column<RegisteredCard>[] = [
  { key: "creditCard", label: labels.creditCardNumber },
  { key: "customerName", label: labels.customerName },
  { key: "registrationDate", label: labels.registrationDate },
  { key: "accountId", label: labels.accountNumber },
  { key: "maximumAmount", label: labels.maximumAmount },
];

/**
 * Unlike the pending columns, these include the date of deregistration and leave out the maximum
 * amount.
 */
export const customerColumns: Column<RegisteredCard>[] = [
  { key: "creditCard", label: labels.creditCardNumber },
  { key: "customerName", label: labels.customerName },
  { key: "registrationDate", label: labels.registrationDate },
  { key: "deregistrationDate", label: labels.deregistrationDate },
  { key: "accountId", label: labels.accountNumber },
];

import { type Answer, FailedCall, type Value } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import { fetchPayeeGroups } from "@/records/payees";
import type { ToldPayment } from "@/records/payments";
import type { MoneyRequest } from "@/records/upi";

/** A virtual payment address (VPA), by which one of the customer's accounts can be paid. */
export interface Vpa {
  id: string;
  accountId: Identifier;
}

export const fetchVpas = (): Promise<Vpa[]> => fetchList("virtualPaymentAddressDTOs", { url: "virtualPaymentAddresses" });

export const isAvailable = (vpaId: string): Promise<boolean> =>
  fetchRecord("available", { url: "virtualPaymentAddresses/{vpaId}/availability" }, { vpaId });

export const createVpa = (vpa: Vpa): Promise<Answer> =>
  baseService.add({ url: "virtualPaymentAddresses", dedupeKey: [vpa.accountId.value], body: vpa });
export const updateVpa = ({ id, accountId }: Vpa): Promise<Answer> =>
  baseService.update({ url: "virtualPaymentAddresses/{id}", body: { accountId } }, { id });
export const deleteVpa = (id: string): Promise<Answer> => baseService.remove({ url: "virtualPaymentAddresses/{id}" }, { id });

/** Returns the name of an address's holder, if the bank knows the address. */
export async function holderOf(vpaId: string): Promise<string | undefined> {
  try {
    return await fetchRecord("name", { url: "virtualPaymentAddresses/{vpaId}", showMessage: false }, { vpaId });
  } catch (error) {
    if (error instanceof FailedCall && error.status >= 400 && error.status < 500) return undefined;
    throw error;
  }
}

/** A saved beneficiary with a UPI address. */
export interface UpiPayee {
  id: string;
  name: string;
  vpaId: string;
  picture: (Identifier | undefined)[];
}

export const fetchUpiPayees = async (): Promise<UpiPayee[]> =>
  (await fetchPayeeGroups("VPA")).flatMap(({ name, contentId, listPayees }) =>
    (listPayees ?? []).map((payee) => ({
      id: payee.id,
      name: [...new Set([name, payee.nickName])].join(" - "), // not formatted for the screen, as it's also sent to the bank
      vpaId: payee.vpaId ?? "",
      picture: [payee.contentId, contentId],
    })),
  );

interface UpiOrder {
  debitVpaId: string;
  amount: Amount;
  payeeId?: string;
  vpaId?: string;
  accountNumber?: string;
  ifscCode?: string;
  bankName?: string;
  remarks?: string;
}

/** The receivers of prepared transfers, by the transfer's ID. The app needs them to notice if the same is sent again. */
const payees = new Map<string, Value>();

/** Prepares a transfer for its review. */
export async function prepareTransfer(order: UpiOrder): Promise<{ paymentId: string }> {
  const { paymentId }: { paymentId: string } = await baseService.add({
    url: "payments/transfers/upi",
    body: order,
    repeatable: true,
  });
  payees.set(paymentId, order.payeeId ?? order.vpaId ?? order.accountNumber);
  return { paymentId };
}

/** Returns a prepared transfer, with its receiver and the account that pays. */
export const fetchTransfer = ({ paymentId }: { paymentId: string }): Promise<ToldPayment> =>
  fetchRecord("payment", { url: "payments/transfers/upi/{paymentId}" }, { paymentId });

export const confirmTransfer = ({ paymentId }: { paymentId: string }): Promise<Answer> =>
  baseService.patch({ url: "payments/transfers/upi/{paymentId}", dedupeKey: [payees.get(paymentId)] }, { paymentId });

export interface PendingRequests {
  withMe?: MoneyRequest[];
  withPayer?: MoneyRequest[];
}

export const fetchRequests = (): Promise<PendingRequests> => baseService.fetch({ url: "payments/transfers/upi/requests" });
export const payRequest = (requestId: string): Promise<Answer> =>
  baseService.patch({ url: "payments/transfers/upi/requests/{requestId}", dedupeKey: [requestId] }, { requestId });
export const rejectRequest = (requestId: string): Promise<Answer> =>
  baseService.remove({ url: "payments/transfers/upi/requests/{requestId}" }, { requestId });

interface AskedMoney {
  creditVpaId: string;
  amount: Amount;
  expiryDate: string;
  remarks?: string;
}

export const askForMoney = (request: AskedMoney & { debitVpaId: string }): Promise<Answer> =>
  baseService.add({ url: "payments/transfers/upi/requests", dedupeKey: [request.debitVpaId], body: request });

export interface Share {
  name: string;
  vpaId: string;
  amount: Amount;
}

export const splitBill = (bill: AskedMoney & { userAmount: Amount; contributors: Share[] }): Promise<Answer> =>
  baseService.add({ url: "payments/transfers/upi/splitBills", body: bill });

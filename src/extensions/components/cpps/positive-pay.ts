import { addDays, addMonths, getDate } from "@/base-models/dates";
import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { ChequeRecord, SubmittedCheque } from "@/records/cheques";

const version = "cz/v1";

export const submitCheque = (cheque: SubmittedCheque): Promise<Answer<{ cheque?: ChequeRecord }>> =>
  baseService.add({ url: "cpps/cheques", version, dedupeKey: [cheque.accountId.value, cheque.chequeNumber], body: cheque });

export const fetchCheques = (fromDate: string, toDate: string): Promise<ChequeRecord[]> =>
  fetchList("cheques", {
    url: "cpps/cheques",
    query: { fromDate, toDate },
    version,
  });

export const oneCheque = { url: "cpps/cheques/{urn}", version } as const;

/** Finds a cheque by its reference number. Null if the bank returns 404. */
export async function findCheque(urn: string): Promise<ChequeRecord | null> {
  const found: ChequeRecord | undefined = await fetchRecord("cheque", { ...oneCheque, optional: 404 }, { urn });
  return found ?? null;
}

export const modifyCheque = (urn: string, cheque: SubmittedCheque): Promise<Answer> =>
  baseService.update({ ...oneCheque, body: cheque }, { urn });

export const deleteCheque = (urn: string): Promise<Answer> => baseService.remove(oneCheque, { urn });

const validFor = 3;

/**
 * Returns the earliest date of a cheque that is still valid. Cheques are valid for three months: one of 1 March until 1 June, one of 28
 * February until 28 May.
 */
export function earliest(): string {
  const today = getDate("ISO_DATE");
  const day = addMonths(today, -validFor);
  return addMonths(day, validFor) < today ? addDays(day) : day;
}

/*
 * Defines the criteria for finding cheques and turns them into a query to the bank. The inquiry
 * screen starts from one of the two sets of initial criteria, and the flow that stops cheques uses
 * `findCheques` too, to see whether a cheque exists.
 */
import { getDate } from "@/base-models/dates";
import { fetchOnlyList } from "@/base-models/service-base";
import type { IssuedCheque } from "@/records/cheques";

export interface ChequeSearch {
  searchBy: "Number" | "Range" | "Status";
  startChequeNumber: string;
  endChequeNumber: string;
  selectedStatusValue: string;
  fromDate: string;
  toDate: string;
}

export const newChequeSearch = (): ChequeSearch => ({
  searchBy: "Number",
  startChequeNumber: "",
  endChequeNumber: "",
  selectedStatusValue: "",
  fromDate: "",
  toDate: "",
});

/** Returns the criteria for cheques that were stopped since the beginning of last year. */
export function searchForStopped(): ChequeSearch {
  const toDate = getDate("ISO_DATE");
  // If today is 2024-05-17, the search starts at 2023-01-01.
  const fromDate = `${Number(toDate.slice(0, 4)) - 1}-01-01`;
  return { ...newChequeSearch(), searchBy: "Status", selectedStatusValue: "S", fromDate, toDate };
}

/** Reads an account's cheques, either by their numbers or by their status and date. */
export async function findCheques(accountId: string, search: ChequeSearch): Promise<IssuedCheque[]> {
  const byStatus = search.searchBy === "Status";
  // Sends just the criteria of the chosen type and blanks the others, as `search` may still hold
  // entries from another type. A single cheque 412107 is sent as both start and end.
  const query = {
    status: byStatus ? search.selectedStatusValue : "",
    startChequeNo: byStatus ? "" : search.startChequeNumber,
    endChequeNo: search.searchBy === "Range" ? search.endChequeNumber : byStatus ? "" : search.startChequeNumber,
    fromDate: byStatus ? search.fromDate : "",
    toDate: byStatus ? search.toDate : "",
  };
  const issuedCheques: IssuedCheque[] = await fetchOnlyList(
    { url: "accounts/demandDeposit/{accountId}/issuedCheques", query },
    { accountId },
  );
  return issuedCheques;
}

/*
 * Keeps the criteria and results of the cheque status inquiry. The screen's fields change
 * `search`, and `cheques` passes it to `findCheques` without the account object, whose number goes
 * separately. Opened for stopped cheques, the screen starts with complete criteria apart from the
 * account.
 */
import { observable, observableRef, toJS } from "mobx";
import { enumeration } from "@/base-models/calls/enumeration";
import { reading } from "@/base-models/calls/reading";
import type { Identifier } from "@/base-models/values";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { type ChequeSearch, findCheques, newChequeSearch, searchForStopped } from "./model";
import { nls } from "./texts";

interface Criteria extends ChequeSearch {
  account: Account | null;
}

interface Params {
  id?: Identifier;
  /** True if the screen starts with the stopped cheques. */
  stopped?: boolean;
}

export const chequeStatusInquiry = ({ params }: ComponentParams<Params>) =>
  viewModel({
    id: params.id,
    search: observable<Criteria>(
      { account: null, ...(params.stopped ? searchForStopped() : newChequeSearch()) },
      { account: observableRef },
    ),
    cheques: reading(({ account, ...search }: Criteria) => findCheques(account!.id.value, search)),
    statuses: reading(() => enumeration("chequeStatus")),

    // With the other criteria already filled in, choosing an account is enough to search.
    // `cheques` relies on an account being there, hence the check for null.
    accountChanged() {
      if (params.stopped && this.search.account) this.cheques.read(toJS(this.search));
    },
  });

/** The maximum number of cheques in a range. */
const longestRange = 10;

export const rangeFault = ({ startChequeNumber: from, endChequeNumber: to }: ChequeSearch): string | undefined => {
  // Counts both ends: 412105 to 412107 are 3 cheques. Reversed numbers give less than 1. Two empty
  // fields give 1 and thus no fault, as `required` deals with them.
  const span = Number(to) - Number(from) + 1;
  if (span < 1) return nls.messages.chequeNumber;
  return span > longestRange ? nls.messages.chequeRangeError : undefined;
};

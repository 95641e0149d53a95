import { observable, observableRef } from "mobx";
import type { Identifier } from "@/base-models/values";
import type { Account } from "@/records/accounts";
import type { Bank } from "@/records/banks";
import type { GoalPayout, GoalPayoutMode } from "@/records/goals";
import { nls } from "./maturity-details/texts";

const texts = nls.maturityDetails;

/** A goal's payout while it is being entered. */
export interface EnteredPayout {
  mode: GoalPayoutMode | "";
  own: Account | null;
  /** The customer's own account that is stored for the payout. It's selected until the user chooses another one. */
  ownId?: Identifier;
  account: string;
  branch: string;
  name: string;
  network: string;
  bankCode: string;
  bank: Bank | null;
}

const nothing: EnteredPayout = {
  mode: "",
  own: null,
  ownId: undefined,
  account: "",
  branch: "",
  name: "",
  network: "",
  bankCode: "",
  bank: null,
};

export const newPayout = (kept?: GoalPayout): EnteredPayout =>
  observable(
    {
      ...nothing,
      mode: kept?.mode ?? "",
      ownId: kept?.selfAccountId,
      account: kept?.accountId ?? "",
      branch: kept?.branch ?? "",
      name: kept?.accountName ?? "",
      network: kept?.network ?? "",
      bankCode: kept?.bankCode ?? "",
    },
    { own: observableRef, bank: observableRef },
  );

/** Changes the way in which the money is paid, and clears what was entered for the previous way. */
export const changeMode = (payout: EnteredPayout, mode: GoalPayoutMode): void => void Object.assign(payout, nothing, { mode });

/** Returns the payout as it's sent, with only the members that its mode needs. */
export function payoutOf({ mode, own, account, branch, name, network, bankCode, bank }: EnteredPayout): GoalPayout {
  if (mode === "Self") return { mode, selfAccountId: own!.id };
  if (mode === "Internal") return { mode, accountId: account, branch };
  return { mode: "Domestic", accountId: account, accountName: name, network, bankCode: bank?.code ?? bankCode };
}

export const modes = Object.entries(texts.modes).map(([value, label]) => ({ value, label }));

/*
 * Holds the state of a request for a call and sends it. The subject and product live in an
 * observable of their own, which the dependent lists and `submit` share, so a choice made in the
 * form is what gets sent. The branches are read as a whole and filtered here, so a new search
 * needs no further request. Once the bank has answered, `submit` opens the confirm screen with the
 * same values as rows.
 */
import { observable } from "mobx";
import { enumeration } from "@/base-models/calls/enumeration";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { localCurrency } from "@/base-models/money";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { confirmParams } from "@/framework/elements/api/confirm-screen/confirm-params";
import { optionsOf } from "@/framework/elements/api/display/options";
import { dependentOptions } from "@/framework/elements/api/fields/dependent-options";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { branchOptions, fetchPlacedBranches } from "@/records/branches";
import type { Branch } from "@/records/locations";
import { fetchOwnContacts } from "@/records/parties";
import { nls } from "./texts";

const { label: labels, subjects } = nls;

export type Subject = keyof typeof subjects;

interface CallRequest {
  subject: string;
  product: string;
  /**
   * Null unless the subject is a loan.
   */
  amount: number | null;
  date: string;
  timeSlot: string;
  branchCode: string;
}

const scheduleCall = (request: CallRequest): Promise<Answer> => baseService.add({ url: "callback", version: "cz/v1", body: request });

export const callBack = ({ dashboard }: ComponentParams) => {
  // A loan is preselected, so there is a subject to fetch products for from the start.
  const wanted = observable({ subject: "LOAN", product: "" });
  return viewModel({
    wanted,
    products: dependentOptions(wanted, {
      subject: () => optionsOf(subjects),
      // The address depends on the subject: INSURANCE, for example, reads
      // callback/INSURANCE/product.
      product: ({ subject }) => enumeration(`callback/${subject}/product`),
    }),
    contacts: reading(async () => unlessFailed(fetchOwnContacts)),
    slots: reading(() => enumeration("callback/slot")),
    branches: reading(() => fetchPlacedBranches()),
    amount: null as number | null,
    date: "",
    timeSlot: "",
    searchBy: "account" as "account" | "pin",
    account: null as Account | null,
    pin: "",
    branchCode: "",

    /** The branch of the chosen account, or the branches with the postal code. */
    get found() {
      // Within this getter, `wanted` is the filter and hides the observable of the same name.
      // While no account is chosen, the ID is compared with undefined, so no branch that has an ID
      // matches.
      const wanted = ({ id, branchAddress }: Branch) =>
        this.searchBy === "account" ? id === this.account?.branchCode : branchAddress?.postalAddress.zipCode === this.pin;
      // Stays undefined until the branches have been read, which differs from an empty list, where
      // the search found nothing.
      return this.branches.value && branchOptions(this.branches.value.filter(wanted));
    },
    searchChanged() {
      // Must run after the new search value is set, as it reads `found`. If a postal code has one
      // branch, that one is selected; with none or three, the choice is cleared, so a branch from
      // the previous search can't be sent.
      this.branchCode = this.found?.length === 1 ? this.found[0]!.value : "";
    },
    async submit() {
      const { subject, product } = this.wanted;
      const { amount, date, timeSlot, branchCode } = this;
      // The amount stays in the view model if the user switches subjects. Someone who enters 50000
      // for a loan and then picks an insurance sends null, and the row below has no amount either.
      const answer = await scheduleCall({ subject, product, amount: subject === "LOAN" ? amount : null, date, timeSlot, branchCode });
      const rows = [
        { label: subjects[subject as Subject], value: product, options: this.products.field("product").options.value },
        { label: labels.amount, value: subject === "LOAN" && { amount: amount!, currency: localCurrency() } },
        { label: nls.asked.date, value: date },
        { label: nls.asked.time, value: timeSlot, options: this.slots.value },
        { label: labels.selectBranch, value: branchCode, options: this.found },
      ];
      const confirmation = { pending: true }; // until the branch calls
      await dashboard.loadComponent("confirm-screen", confirmParams(answer, { transactionName: labels.cardHeading, confirmation }, rows));
    },
  });
};

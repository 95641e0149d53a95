import { observable, toJS } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import type { Answer } from "@/base-models/request";
import type { Identifier } from "@/base-models/values";
import { type Option, toSelectOption } from "@/framework/elements/api/display/options";
import { showComponentValidationErrors, ValidationTracker } from "@/framework/elements/api/fields/validation-tracker";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { type ChequeBookDetails, fetchBookSizes, fetchChequeBookType, newChequeBook, requestChequeBook } from "./model";
import { nls } from "./texts";

/** What differs between the layers. */
export interface Layer {
  /** The books to choose from for an account, each by its number of leaves or its own code. Without it there is only one. */
  leaves?(account: Account): Promise<readonly (Option & Partial<Pick<ChequeBookDetails, "bookCode" | "noOfChequeLeaves">>)[]>;
  send(details: ChequeBookDetails): Promise<Answer>;
  start?: () => Partial<ReturnType<typeof newChequeBook>>;
  /** The customer confirms to know where the book goes. */
  check?: boolean;
}

export const base: Layer = {
  async leaves() {
    const sizes = await fetchBookSizes();
    return sizes.map(({ code, description }) => ({
      value: code,
      label: format(nls.chequeBookRequest.chequeBookLeaveOption, { leavesCount: description }),
    }));
  },
  send: requestChequeBook,
};

export const chequeBookRequest =
  (layer: Layer) =>
  ({ dashboard, params }: ComponentParams<{ id?: Identifier }>) =>
    viewModel({
      id: params.id,
      chequeBookDetails: observable({ ...newChequeBook(), ...layer.start?.() }),
      account: null as Account | null,
      /** The sizes of book for the account. */
      leaves: reading(async (account: Account) => (await layer.leaves?.(account)) ?? []),
      withLeaves: !!layer.leaves,
      /** Which of them was chosen. */
      book: "",
      types: reading(fetchChequeBookType),
      /** The address that the customer has confirmed, where he is asked. */
      check: "",
      withCheck: !!layer.check,
      /** The box is asked about once everything else is in order. */
      box: new ValidationTracker(),

      selectAccount(account: Account | null) {
        this.account = account;
        this.book = "";
        this.leaves.clear();
        if (!account) return;
        Object.assign(this.chequeBookDetails, { accountId: account.id, currency: account.currencyCode });
        if (layer.leaves) this.leaves.read(account);
      },
      selectType(code: string) {
        const description = this.types.value?.find((type) => type.code === code)?.description ?? "";
        this.chequeBookDetails.chequeBookTypeList = [
          { stockCode: code, stockCurrency: this.chequeBookDetails.currency, stockDescription: description },
        ];
      },
      /** Where the bank tells books with a name from others, only those have one. */
      get isPersonalised(): boolean {
        return this.chequeBookDetails.chequeBookTypeList[0]!.stockCode === "P" || !this.types.value?.some(({ code }) => code === "P");
      },
      review() {
        if (!showComponentValidationErrors(this.box)) return;
        const { account, leaves } = this;
        const size = leaves.value?.find((one) => toSelectOption(one).value === this.book);
        const details = { ...toJS(this.chequeBookDetails), noOfChequeLeaves: size?.noOfChequeLeaves ?? this.book };
        if (!this.isPersonalised) details.personalizedTitle = "";
        const { addressTypeDescription: _, ...delivery } = details.chequeDeliveryDetailsDTO;
        const request: ChequeBookDetails = {
          ...details,
          bookCode: size?.bookCode,
          // The kind may have been chosen before the account.
          chequeBookTypeList: details.chequeBookTypeList.map((type) => ({ ...type, stockCurrency: type.stockCode && details.currency })),
          // The code is that of the branch that keeps the account; where the book goes, the address tells.
          chequeDeliveryDetailsDTO: { ...delivery, branchCode: account!.branchCode ?? "" },
        };
        dashboard.loadComponent("review-cheque-book-request", {
          // Of two books with as many leaves, the customer reads which one he has chosen.
          data: { ...details, noOfChequeLeaves: size?.bookCode ? toSelectOption(size).label : this.book, accountName: account!.partyName },
          send: () => layer.send(request),
        });
      },
    });

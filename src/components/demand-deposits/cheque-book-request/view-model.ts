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

/** The differences between the layers. */
export interface Layer {
  /**
   * Returns the cheque books for an account, which differ in their number of leaves or their code. Without this function, there is only
   * one.
   */
  leaves?(account: Account): Promise<readonly (Option & Partial<Pick<ChequeBookDetails, "bookCode" | "noOfChequeLeaves">>)[]>;
  send(details: ChequeBookDetails): Promise<Answer>;
  start?: () => Partial<ReturnType<typeof newChequeBook>>;
  /** True if the customer has to confirm where the cheque book is delivered. */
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
      /** The sizes of cheque books for the account. */
      leaves: reading(async (account: Account) => (await layer.leaves?.(account)) ?? []),
      withLeaves: !!layer.leaves,
      /** The chosen one of `leaves`. */
      book: "",
      types: reading(fetchChequeBookType),
      /** The address that the customer has confirmed, if the layer asks for that. */
      check: "",
      withCheck: !!layer.check,
      /** Validates the checkbox only after all other fields are valid. */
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
      /** True if the cheque book can have a name: it's of the personalised type, or the bank has no such type. */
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
          // The type may have been chosen before the account, whose currency wasn't known then.
          chequeBookTypeList: details.chequeBookTypeList.map((type) => ({ ...type, stockCurrency: type.stockCode && details.currency })),
          // `branchCode` is the branch that keeps the account. The address says where the book is delivered.
          chequeDeliveryDetailsDTO: { ...delivery, branchCode: account!.branchCode ?? "" },
        };
        dashboard.loadComponent("review-cheque-book-request", {
          // If two books have the same number of leaves, the label also contains the code of the chosen one.
          data: { ...details, noOfChequeLeaves: size?.bookCode ? toSelectOption(size).label : this.book, accountName: account!.partyName },
          send: () => layer.send(request),
        });
      },
    });
